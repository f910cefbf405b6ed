using Pemko.Engine.Drawing;
using Pemko.Engine.Skeletons;

namespace Pemko.Engine.Scene;

public sealed partial class SceneObject
{
    /// <summary>
    /// Only visits its parent: an effect, the frame around a selected control, a picture that flies by. Layouts pass over it, and copies of the parent come
    /// without it.
    /// </summary>
    public bool IsGuest { get; set; }

    /// <summary>
    /// Another object like this one, as a template would make it that had seen this one now: the same tree, all that a template can set at its present value,
    /// and what pointed inside points into the copy. What the template wired is wired again. What code did stays with the original: its handlers, routines,
    /// delayed calls and animations, and whatever a component keeps for itself. The copy's components begin their own life and do that anew.
    /// Of something that is only to be looked at take <see cref="CopyLook"/>.
    /// </summary>
    /// <param name="newParent">None: beside this one.</param>
    public SceneObject Copy(SceneObject? newParent = null) => Copy(newParent, new(static _ => true), static (_, copier) => copier.CopyWiring());

    /// <summary>
    /// A picture of this object that moves and lives, for what is dragged, flies or shows the way: it appears over the original, as large as that, and takes
    /// neither touches nor keys. Only what is seen goes along, no behaviour. It is a guest where it lies.
    /// </summary>
    public SceneObject CopyLook(SceneObject? newParent = null) => Copy(newParent, new(IsSeen), (copy, _) =>
    {
        var size = Size;
        (copy.AnchorMin, copy.AnchorMax, copy.SizeDelta, copy.IsGuest) = (Middle, Middle, size, true);
        copy.Place(ToCanvas);
        copy.GetOrAdd<Group>().TakesTouches = false;
        foreach (var canvas in copy.GetInChildren<SubCanvas>(includeHidden: true)) canvas.OwnOrder = false;        // lies where it is put
    });

    static bool IsSeen(Component component) => component is Graphic or Group or IMask or SubCanvas or SkeletonAttachment;

    SceneObject Copy(SceneObject? newParent, Copier copier, Action<SceneObject, Copier> finish) => World.Build(() =>
    {
        var copy = CopyTree(newParent ?? parent!, copier);
        copier.CopyValues();
        finish(copy, copier);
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
            if (child is { IsEnding: false, IsGuest: false }) child.CopyTree(copy, copier);
        return copy;
    }
}
