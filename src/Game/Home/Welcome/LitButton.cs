using Pemko.Game.Shell;

namespace Pemko.Game.Home.Welcome;

/// <summary>Stands on a button of the home screen and shows its picture, above all that is dimmed. What hangs beside it goes to the side that has room.</summary>
public sealed class LitButton : Component
{
    SceneObject? shown;

    /// <summary>The button's name on the home screen.</summary>
    public string Lights { get; set; } = "";

    public Picture Face { get; set; } = null!;

    /// <summary>Placed for a button at the left.</summary>
    public SceneObject Bubble { get; set; } = null!;

    protected override void OnEnabled()
    {
        shown = MainScreen.Instance?.Object.Find("SafeArea/" + Lights);
        if (shown?.GetInChildren<Picture>(includeHidden: true).FirstOrDefault() is not { } picture) return;
        (Face.Sprite, Face.Object.SizeDelta) = (picture.Sprite, shown.Size * 1.1f);
        OnFrame();
        var place = Bubble.AnchoredPosition;
        Bubble.AnchoredPosition = place with { X = MathF.Abs(place.X) * (shown.CanvasMiddle.X < 0 ? 1 : -1) };
    }

    /// <summary>Does what the button itself does, once nothing covers it any more.</summary>
    public void Press(SceneObject face) => this.AnswerPress(face, () =>
    {
        Object.GetInParents<ChangeLanguageHelp>()?.Close();
        shown?.Get<Button>()?.Submit();
    }, rest: .3f);

    /// <summary>The window may change its size, and its page slides.</summary>
    protected override void OnFrame()
    {
        if (shown.Exists()) Object.CanvasPosition = shown.CanvasMiddle + Object.Parent!.AnchoredPosition;
    }
}
