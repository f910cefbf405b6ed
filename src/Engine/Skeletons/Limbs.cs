using System.Numerics;

namespace Pemko.Engine.Skeletons;

/// <summary>Arms and legs of one that walks on two: which bones they are, and how its body differs from the one the clips are made for.</summary>
sealed class Limbs
{
    /// <summary>A limb from the body outwards.</summary>
    public readonly record struct Chain(int Upper, int Lower, int End, float UpperLength, float LowerLength);

    public Limbs(Rig rig, UsualBody usual)
    {
        Arms = [Find("arm-upper", "arm-lower", "hand", "l"), Find("arm-upper", "arm-lower", "hand", "r")];
        Legs = [Find("leg-upper", "leg-lower", "foot", "l"), Find("leg-upper", "leg-lower", "foot", "r")];
        Ankles = [.. Legs.Select(leg => rig.Rest(leg.End))];
        Size = -rig.Rest(rig.FindBone("hips")).Y / usual.Hips;
        Lower = rig.Rest(rig.FindBone("face")).Y - rig.Rest(Arms[1].Upper).Y + usual.Face;

        Chain Find(string upper, string lower, string end, string side)
        {
            int a = rig.FindBone($"{upper}-{side}"), b = rig.FindBone($"{lower}-{side}");
            return new(a, b, rig.FindBone($"{end}-{side}"), rig.Bones[a].Length, rig.Bones[b].Length);
        }
    }

    /// <summary>Left, right.</summary>
    public Chain[] Arms { get; }
    public Chain[] Legs { get; }
    public Vector2[] Ankles { get; }

    /// <summary>Height of the hips beside the usual: shifts of hips and feet are multiplied by it.</summary>
    public float Size { get; }

    /// <summary>How much lower the face lies over the shoulders than usual.</summary>
    public float Lower { get; }
}
