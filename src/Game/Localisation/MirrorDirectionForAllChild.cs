using System.Numerics;

namespace Pemko.Game.Localisation;

/// <summary>Turns round the order of the object's children, each of which still looks its own way.</summary>
public sealed class MirrorDirectionForAllChild : Mirrored
{
    protected override void Mirror(bool rightToLeft)
    {
        foreach (var turned in Object.Children.Prepend(Object)) turned.Scale *= new Vector2(-1, 1);
    }
}
