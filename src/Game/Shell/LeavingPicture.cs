namespace Pemko.Game.Shell;

/// <summary>What is still seen of a popup that has closed. Until it is out of sight no touch or key reaches what lies behind it.</summary>
sealed class LeavingPicture : Component
{
    /// <summary>The next page has begun to show by then.</summary>
    const float BeforeFading = .12f;

    const float Below = -1500;

    IDisposable? rest;

    internal static void Of(SceneObject panel, Graphic? shade, bool fades = false)
    {
        var leaving = new SceneObject("Leaving", StackManager.Instance.UICanvas);
        leaving.Stretch();
        leaving.Add<Layer>();
        leaving.Add<TouchArea>();
        leaving.Add<LeavingPicture>();
        shade?.Object.CopyLook(leaving).Need<Graphic>().AnimateOpacity(0, WindowTransition.FadeSeconds);
        var picture = panel.CopyLook(leaving);
        var going = fades ? picture.Need<Group>().AnimateOpacity(0, WindowTransition.FadeSeconds).Delay(BeforeFading) : picture.AnimateLocalY(Below, WindowTransition.FadeSeconds);
        going.Ease(Ease.Linear).OnComplete(leaving.Destroy);
    }

    protected override void OnEnabled() => rest = InputController.Instance.Hold(nameof(LeavingPicture));

    protected override void OnDisabled() => rest?.Dispose();
}
