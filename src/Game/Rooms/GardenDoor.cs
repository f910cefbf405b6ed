using Pemko.Engine.StateMachines;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Rooms;

/// <summary>
/// The door from Pemko's room into the toy garden. The garden may still have to come: the room asks for it quietly, and where that wasn't possible a tap does,
/// after which the door opens by itself.
/// </summary>
public sealed class GardenDoor : Component
{
    const string GardenScreen = "Screen-5";
    const float QuietAfter = 3;

    bool isComing, isAwaited;

    /// <summary>Tells that there is something new behind it, until the garden was visited once.</summary>
    public SceneObject AlertICon { get; set; } = null!;

    /// <summary>The garden has yet to be fetched. While it comes, a wheel turns in its place.</summary>
    public SceneObject DowloadICon { get; set; } = null!;

    /// <summary>Light through which the child goes, and out of which it comes.</summary>
    public Light Whitetransition { get; set; } = null!;

    static bool IsThere => StackManager.IsBuilt(GardenScreen);

    static bool WasVisited => Stored.GetInt("ISPemkoGardenOpen") == 1;

    static Preferences Stored => World.Current.Preferences;

    public void OnClickToyGarden(SceneObject door) => this.AnswerPress(door, Open);

    protected override void OnEnabled()
    {
        AssetBundleDownloader.OnDownloadedAssetBundle.Hear(OnArrived);
        Whitetransition.Shrink();
        if (!IsThere && AssetBundleManager.MayFetchGarden) Fetch();
        ShowIcons();
    }

    protected override void OnStarted() => CallAfter(QuietAfter, Prepare);

    /// <summary>So that the garden opens at once.</summary>
    void Prepare()
    {
        if (IsThere) World.Prepare().Template($"Prefabs/UIScreens/{GardenScreen}");
    }

    void Open()
    {
        if (IsThere) StartRoutine(Leave());
        else if (isComing) return;
        else if (AssetBundleManager.MayFetchGarden)
        {
            isAwaited = true;
            Fetch();
            ShowIcons();
        }
        else StackManager.Instance.SpawnUIScreen(InternetConnectionController.Instance.IsInternetAvailable() ? "NewCCSpaceError" : "NewCCInternetError");
    }

    void Fetch()
    {
        isComing = true;
        AssetBundleManager.Instance.LoadPemkoGardenBundle();
    }

    void ShowIcons()
    {
        AlertICon.Active = IsThere && !WasVisited;
        DowloadICon.Active = !IsThere && !WasVisited && !isComing;
        Object.Need<StateMachine>().Play(isComing && !WasVisited ? "Progress" : "Rest");
    }

    void OnArrived(AssetInfo pack)
    {
        if (pack.Name != AssetBundleManager.assetNamePemkoGardenBundle) return;
        bool opens = isAwaited && IsThere;
        isComing = isAwaited = false;
        ShowIcons();
        if (opens) StartRoutine(Leave());
        else Prepare();
    }

    IEnumerator<Wait> Leave()
    {
        using var rest = InputController.Instance.Hold();
        Stored.SetInt("ISPemkoGardenOpen", 1);
        yield return Wait.For(StartRoutine(Whitetransition.Grow()));
        if (StackManager.Instance.SpawnUIScreen(GardenScreen) is { } garden)
        {
            garden.Name = "NewActivityCC";
            StackManager.Instance.Remove(PemkoRoomRewamp.Instance!.Object);
        }
        else Whitetransition.Shrink();
    }
}
