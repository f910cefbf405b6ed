namespace Pemko.Game.Modes.Tracing.Colouring;

/// <summary>A pot of colour.</summary>
public sealed class SelectionSwatch : Pot
{
    public Picture Image { get; set; } = null!;
    public SceneObject Ring { get; set; } = null!;

    public Color swatchColor { get; private set; }

    public bool selected { get => Ring.Active; set => Ring.Active = value; }

    protected override Color Colour => swatchColor;

    ColouringBoard Board => Object.GetInParents<ColouringBoard>()!;

    public void Initialize(Color colour, string picture)
    {
        (swatchColor, Image.Sprite) = (colour, picture);
        Object.Name = "Swatch_" + Image.SpriteName;
    }

    protected override void Take() => Board.Take(this);

    protected override void Bring(SceneObject? target)
    {
        if (target?.GetInParents<Colourable>() is { } thing) Board.Paint(thing, this);
    }
}
