using System.Numerics;
using Pemko.Engine.StateMachines;
using Pemko.Game.Garden;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Rooms;

/// <summary>The door from Pemko's room into the toy garden. If that has yet to be fetched, a tap does so, and the door opens when it has come.</summary>
public sealed class GardenDoor : Component
{
    const string GardenScreen = "Screen-5";
    const float Grown = 50, GrowTime = .3f, ShrinkTime = .5f, QuietAfter = 3;

    bool isAwaited;

    /// <summary>Tells that there is something new behind it, until the garden was visited once.</summary>
    public SceneObject AlertICon { get; set; } = null!;

    /// <summary>Light from outside, into which the child goes.</summary>
    public SceneObject Whitetransition { get; set; } = null!;

    static Preferences Stored => World.Current.Preferences;

    public void OnClickToyGarden(SceneObject door) => this.AnswerPress(door, Open);

    protected override void OnEnabled()
    {
        AssetBundleDownloader.OnDownloadedAssetBundle += OnArrived;
        AlertICon.Active = StackManager.IsBuilt(GardenScreen) && Stored.GetInt("ISPemkoGardenOpen") == 0;
        if (BackGroundMoving.Instance != null) ComeIn();
    }

    protected override void OnStarted() => CallAfter(QuietAfter, Prepare);

    protected override void OnDisabled() => AssetBundleDownloader.OnDownloadedAssetBundle -= OnArrived;

    /// <summary>From the garden, whose light stays behind.</summary>
    void ComeIn()
    {
        (Whitetransition.Active, Whitetransition.Scale) = (true, new(Grown));
        Whitetransition.AnimateScale(0, ShrinkTime).OnComplete(() => Whitetransition.Active = false);
    }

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
        (Whitetransition.Active, Whitetransition.Scale) = (true, Vector2.One);
        Whitetransition.AnimateScale(Grown, GrowTime).Ease(Ease.Linear);
        yield return Wait.Seconds(GrowTime);
        if (StackManager.Instance.SpawnUIScreen(GardenScreen) is { } garden)
        {
            garden.Name = "NewActivityCC";
            StackManager.Instance.Remove(PemkoRoomRewamp.Instance!.Object);
        }
        else Whitetransition.Active = false;
    }
}
