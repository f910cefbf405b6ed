namespace Pemko.Engine.Layout;

public enum AspectMode
{
    HeightFollows,
    WidthFollows,

    /// <summary>As large as the parent holds.</summary>
    FitsParent,

    /// <summary>As small as covers the parent.</summary>
    CoversParent,
}
