using System.Numerics;

namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>The cone is dipped into a colour, which rises in it.</summary>
public sealed class ColourStep : IceCreamStep
{
    const float Fits = 112, RiseSeconds = .7f;

    SceneObject? taken;
    string cone = "";

    public ConeStep Chosen { get; set; } = null!;

    /// <summary>The new colour over the old one.</summary>
    public Picture Paint { get; set; } = null!;

    IEnumerable<SceneObject> Colours => Object.GetInChildren<Button>().Select(button => button.Object);

    public override void Open()
    {
        cone = Chosen.Cone!.Need<Picture>().Sprite!;
        base.Open();
        foreach (var colour in Colours) Show(colour);
    }

    public void OnConeColorButtonClick(SceneObject button)
    {
        if (Host.AcceptsTouch && button != taken) StartRoutine(Dip(button));
    }

    /// <summary>Each button is the chosen cone in another colour.</summary>
    void Show(SceneObject button)
    {
        var (edge, image) = (button.Need<Picture>("Look/Edge"), button.Need<Picture>("Look/Image"));
        (edge.Sprite, image.Sprite) = ($"{cone}_white", $"{cone}_{button.Name[^1]}");
        var size = image.Object.Size;
        float scale = Fits / MathF.Max(size.X, size.Y);
        var look = image.Object.Parent!;
        (look.Scale, look.AnchoredPosition) = (new(scale), (image.Object.Pivot - new Vector2(.5f)) * size * scale);
    }

    IEnumerator<Wait> Dip(SceneObject button)
    {
        using var rest = Host.Rest();
        Host.DisableHelp();
        taken?.AnimateScale(1, .3f).Ease(Ease.BackOut);
        taken = button;
        button.AnimateScale(0, .3f).Ease(Ease.BackIn);
        Host.Play(Clip);
        var dipped = Chosen.Cone!.Need<Picture>();
        (Paint.Sprite, Paint.FillAmount) = (button.Need<Picture>("Look/Image").Sprite, 0);
        Paint.Object.MakeLast();
        Paint.AnimateFill(1, RiseSeconds).Ease(Ease.SineInOut);
        yield return Wait.Seconds(RiseSeconds);
        dipped.Sprite = Paint.Sprite;
        Paint.FillAmount = 0;
        dipped.Object.PunchScale(new(.08f, -.08f), .45f, 5);
        Board.Sparkle(dipped.Object);
        Board.Praise();
        Board.Complete();
    }
}
