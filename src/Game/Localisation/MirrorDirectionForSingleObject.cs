using System.Numerics;

namespace Pemko.Game.Localisation;

/// <summary>Turns a picture round, and puts it elsewhere if asked.</summary>
public sealed class MirrorDirectionForSingleObject : Mirrored
{
    Vector2 place;
    bool turned;

    /// <summary>Where it stands when mirrored; 0,0 for where it is.</summary>
    public Vector2 PositionUpdate { get; set; }

    protected override void Mirror(bool rightToLeft)
    {
        if (rightToLeft) (place, turned) = (Object.AnchoredPosition, Object.Scale.X > 0);
        if (turned) Object.Scale *= new Vector2(-1, 1);
        if (PositionUpdate != Vector2.Zero) Object.AnchoredPosition = rightToLeft ? PositionUpdate : place;
    }
}
