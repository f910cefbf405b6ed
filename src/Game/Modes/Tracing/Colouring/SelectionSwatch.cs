namespace Pemko.Game.Modes.Tracing.Colouring;

/// <summary>A pot of colour.</summary>
public sealed class SelectionSwatch : Component
{
    public Picture Image { get; set; } = null!;
    public SceneObject Ring { get; set; } = null!;

    public Color swatchColor { get; private set; }

    public bool selected { get => Ring.Active; set => Ring.Active = value; }

    public void Initialize(Color colour, string picture)
    {
        (swatchColor, Image.Sprite) = (colour, picture);
        Object.Name = "Swatch_" + Image.SpriteName;
    }
}
