namespace Pemko.Engine.Scene;

public sealed partial class SceneObject
{
    /// <summary>A copy of this object and all below it, with the present state of its components; what pointed inside points into the copy.</summary>
    public SceneObject Copy(SceneObject? newParent = null) => World.Build(() =>
    {
        var copier = new Copier();
        var copy = CopyTree(newParent ?? parent!, copier);
        copier.CopyComponents();
        return copy;
    });

    SceneObject CopyTree(SceneObject newParent, Copier copier)
    {
        var copy = new SceneObject(Name, newParent, active)
        {
            Tag = Tag, Depth = Depth, anchorMin = anchorMin, anchorMax = anchorMax, pivot = pivot,
            anchoredPosition = anchoredPosition, sizeDelta = sizeDelta, scale = scale, rotation = rotation,
        };
        copier.Add(this, copy);
        foreach (var child in children)
            if (!child.IsEnding) child.CopyTree(copy, copier);
        return copy;
    }
}
