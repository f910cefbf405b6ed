using System.Numerics;

namespace Pemko.Engine.Layout;

/// <summary>Keeps the proportions of its object.</summary>
public sealed class AspectKeeper : Arrangement
{
    /// <summary>Width to height.</summary>
    public float Aspect { get; set => Set(ref field, value); } = 1;

    public AspectMode Mode { get; set => Set(ref field, value); }

    private protected override void Arrange()
    {
        if (Aspect <= 0) return;
        var size = Object.Size;
        Resize(Object, Mode switch
        {
            AspectMode.HeightFollows => new(size.X, size.X / Aspect),
            AspectMode.WidthFollows => new(size.Y * Aspect, size.Y),
            _ => InParent(Object.Parent!.Size),
        });
    }

    Vector2 InParent(Vector2 room) => room.X / room.Y > Aspect == (Mode == AspectMode.FitsParent) ? new(room.Y * Aspect, room.Y) : new(room.X, room.X / Aspect);
}

public enum AspectMode
{
    HeightFollows,
    WidthFollows,

    /// <summary>As large as the parent holds.</summary>
    FitsParent,

    /// <summary>As small as covers the parent.</summary>
    CoversParent,
}
