namespace Pemko.Game.Outreach.Film;

/// <summary>Moves one thing of the film. What has no curve stays as the template has it.</summary>
public sealed class FilmTrack : Component
{
    /// <summary>From the anchor.</summary>
    public ValueCurve? X { get; set; }
    public ValueCurve? Y { get; set; }

    /// <summary>Degrees counter-clockwise.</summary>
    public ValueCurve? Turn { get; set; }
    public ValueCurve? Scale { get; set; }
    public ValueCurve? Opacity { get; set; }
    public ValueCurve? Height { get; set; }

    /// <summary>Seconds after which it begins anew; 0: never.</summary>
    public float Repeat { get; set; }

    internal void Show(float time)
    {
        if (Repeat > 0) time %= Repeat;
        var place = Object.AnchoredPosition;
        if (X != null || Y != null) Object.AnchoredPosition = new(X?.At(time) ?? place.X, Y?.At(time) ?? place.Y);
        if (Turn != null) Object.Rotation = Turn.At(time);
        if (Scale != null) Object.Scale = new(Scale.At(time));
        if (Opacity != null) Object.Need<Graphic>().Tint = Color.White.WithAlpha(Opacity.At(time));
        if (Height != null) Object.Size = Object.Size with { Y = Height.At(time) };
    }
}
