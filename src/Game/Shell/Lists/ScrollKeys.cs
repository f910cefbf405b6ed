using Pemko.Game.Shell.Keys;

namespace Pemko.Game.Shell.Lists;

/// <summary>On a text that scrolls: there is nothing in it to select, so the keys turn it like a wheel.</summary>
public sealed class ScrollKeys : Component
{
    /// <summary>The page is there to be read: the space bar turns it, too, and its way out waits for Enter.</summary>
    public bool IsWholePage { get; set; }

    internal bool TakesBlank => IsWholePage && World.Selection.Selected?.Object.Get<ClosesScreen>() != null;

    protected override void OnEnabled() => World.Input.Typed.Hear(Scroll);

    void Scroll(InputEvent input)
    {
        if (!KeyboardNavigationController.isKeyBoardNavigation) return;
        float notches = input.Key switch { Key.Up => 1, Key.Down => -1, Key.PageUp => 4, Key.PageDown => -4, Key.Space when TakesBlank => -4, _ => 0 };
        if (input.Kind == InputKind.KeyDown && notches != 0) Object.GetInParents<ScrollView>()?.OnWheel(new(0, notches));
    }
}
