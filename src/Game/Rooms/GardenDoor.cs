using Pemko.Engine.StateMachines;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Rooms;

/// <summary>The door from Pemko's room into the toy garden. If that has yet to be fetched, a tap does so, and the door opens when it has come.</summary>
public sealed class GardenDoor : Component
{
    const string GardenScreen = "Screen-5";
    const float QuietAfter = 3;

    bool isAwaited;

    /// <summary>Tells that there is something new behind it, until the garden was visited once.</summary>
    public SceneObject AlertICon { get; set; } = null!;

    /// <summary>Light through which the child goes, and out of which it comes.</summary>
    public Light Whitetransition { get; set; } = null!;

    static Preferences Stored => World.Current.Preferences;

    public void OnClickToyGarden(SceneObject door) => this.AnswerPress(door, Open);

    protected override void OnEnabled()
    {
        AssetBundleDownloader.OnDownloadedAssetBundle += OnArrived;
        AlertICon.Active = StackManager.IsBuilt(GardenScreen) && Stored.GetInt("ISPemkoGardenOpen") == 0;
        Whitetransition.Shrink();
    }

    protected override void OnStarted() => CallAfter(QuietAfter, Prepare);

    protected override void OnDisabled() => AssetBundleDownloader.OnDownloadedAssetBundle -= OnArrived;

    /// <summary>So that the garden opens at once.</summary>
    void Prepare()
    {
        if (StackManager.IsBuilt(GardenScreen)) World.Prepare().Template($"Prefabs/UIScreens/{GardenScreen}");
    }

    void Open()
    {
        if (StackManager.IsBuilt(GardenScreen)) StartRoutine(Leave());
        else if (!isAwaited)
        {
            isAwaited = true;
            Object.Need<StateMachine>().Play("Progress");
            AssetBundleManager.Instance.LoadPemkoGardenBundle();
        }
    }

    void OnArrived(AssetInfo pack)
    {
        if (pack.Name != AssetBundleManager.assetNamePemkoGardenBundle || !isAwaited) return;
        isAwaited = false;
        Object.Need<StateMachine>().Play("ScaleAnimation");
        if (StackManager.IsBuilt(GardenScreen)) StartRoutine(Leave());
        else if (pack.Status != MyAssetBundleStatus.Downloaded) StackManager.Instance.SpawnUIScreen("NoInternetConnectionErrorPopup");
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
