using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Balloon.PopIt;

/// <summary>Stands up until a finger presses it or slides over it.</summary>
public sealed class Bubble : Component, IPointerEnter
{
    const float Pressed = .82f, PressSeconds = .06f, SpringSeconds = .25f;

    /// <summary>The words in the names of bubbles, and in those of their pictures.</summary>
    internal static readonly string[] Colours = ["Green", "Blue", "Red", "Yellow", "Orange", "Violet"];

    public PopUpHandler Board { get; internal set; } = null!;

    public bool IsStanding { get; private set; }

    Picture Image => field ??= Object.GetOrAdd<Picture>();

    string Colour => field ??= Colours.First(colour => Object.Name.Contains(colour, StringComparison.Ordinal));

    public void OnPointerEnter(PointerData pointer)
    {
        if (IsStanding && InputController.canInput) Board.popIt(this);
    }

    /// <summary>It stands up again.</summary>
    /// <param name="delay">Seconds until it is seen to spring; it can be pressed at once.</param>
    internal void Rise(float delay)
    {
        Show(true);
        Object.KillAnimations();
        Object.Scale = new(Pressed);
        Object.AnimateScale(1, SpringSeconds).Delay(delay).Ease(Ease.BackOut);
    }

    internal void Flatten()
    {
        Show(false);
        Object.KillAnimations();
        Object.Sequence().Then(Object.AnimateScale(Pressed, PressSeconds)).Then(Object.AnimateScale(1, SpringSeconds).Ease(Ease.BackOut));
    }

    void Show(bool standing)
    {
        IsStanding = Image.TakesTouches = standing;
        Image.Sprite = $"pop-it/{Colour}-{(standing ? "on" : "off")}";
    }
}
