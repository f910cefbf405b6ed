using Pemko.Game.DragDrop;

namespace Pemko.Game.Modes.Tracing.Colouring;

/// <summary>A white thing that waits for its colour.</summary>
public sealed class Colourable : Component
{
    const float PaintSeconds = .2f;

    /// <summary>White parts take the colour.</summary>
    public Picture Image { get; set; } = null!;

    /// <summary>The colour that belongs to it.</summary>
    public Color Wanted { get; set; }

    /// <summary>What it turns for a moment when another colour is tried. Among many pots a child would take red for a hint.</summary>
    public Color Refused { get; set; } = Color.Parse("#ff6d6d");

    public bool isFilled { get; private set; }

    public void Fill()
    {
        isFilled = true;
        Get<Button>()?.Enabled = false;
        Object.Add<Bystander>();
        Show(Wanted);
        Object.PunchScale(new(.16f), .5f, 4);
    }

    /// <summary>Nothing stays of this.</summary>
    public void Try() => Show(Wanted);

    public void Clean()
    {
        if (!isFilled) Show(Color.White);
    }

    /// <summary>Another colour belongs here.</summary>
    public void Refuse()
    {
        if (isFilled) return;
        Image.KillAnimations();
        Image.Tint = Refused;
        Image.AnimateColor(Color.White, .5f).Ease(Ease.QuadIn);
    }

    void Show(Color colour)
    {
        Image.KillAnimations();
        Image.AnimateColor(colour, PaintSeconds);
    }
}
