using System.Numerics;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Skeletons;

/// <summary>Keeps its object on a bone: a letter on the board, a balloon in a hand. Drawn where the object stands in the tree.</summary>
public sealed class SkeletonAttachment : Component
{
    /// <summary>None: the nearest one above.</summary>
    public Skeleton? Skeleton { get; set; }

    public string Bone { get; set; } = "";

    /// <summary>From the joint, in units of the character, y upwards.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>Off: follows the place of the bone, but stands upright.</summary>
    public bool Turns { get; set; } = true;

    protected override void OnEnabled() => World.Service<SkeletonSteps>().Add(this);

    protected override void OnDisabled() => World.Service<SkeletonSteps>().Remove(this);

    internal void Follow()
    {
        Skeleton ??= Object.GetInParents<Skeleton>();
        if (!Skeleton.Exists() || Skeleton.PlaceOf(Bone) is not { } place) return;
        place = Matrix3x2.CreateTranslation(Offset) * place;
        if (Turns) Object.Place(place);
        else Object.CanvasPosition = place.Translation;
    }
}
