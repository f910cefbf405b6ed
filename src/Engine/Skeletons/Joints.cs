using System.Numerics;

namespace Pemko.Engine.Skeletons;

/// <summary>Works out where every bone of a pose lies, in units of the character: 0,0 is the ground between the feet, y down.</summary>
sealed class Joints
{
    readonly Rig rig;
    readonly Matrix3x2[] places;
    readonly Vector2[] joints;      // of the bones in their parents, with the shifts of turning and looking
    readonly float[] reaching;      // what the arms add to reach the character's own face

    public Joints(Rig rig)
    {
        this.rig = rig;
        places = new Matrix3x2[rig.Bones.Length];
        joints = new Vector2[rig.Bones.Length];
        reaching = new float[rig.Bones.Length];
    }

    public ref readonly Matrix3x2 this[int bone] => ref places[bone];

    public void Place(Pose pose)
    {
        var bones = rig.Bones;
        for (int i = 0; i < bones.Length; i++) joints[i] = bones[i].Joint;
        for (int i = 0; i < rig.Views.Length; i++) rig.Views[i].Add(joints, pose.OfBody(i));
        if (rig.Limbs is { Lower: not 0 } limbs)
            foreach (ref readonly var arm in limbs.Arms.AsSpan()) ArmReach.Find(rig, pose, arm, reaching);

        for (int i = 0; i < bones.Length; i++)
            if (bones[i].Role == BoneRole.Upright) PlaceUpright(i, pose);
            else if (bones[i].Role != BoneRole.Leg || rig.Limbs == null) PlaceHanging(i, pose);         // an egg has feet without legs
    }

    void PlaceHanging(int i, Pose pose)
    {
        var bone = rig.Bones[i];
        var shift = new Vector2(pose.Of(i, Channel.X), pose.Of(i, Channel.Y));
        if (bone.Role == BoneRole.Hips) shift *= rig.Limbs?.Size ?? 1;
        places[i] = Local(bone.Rotation + pose.Of(i, Channel.Rotation) + reaching[i], pose, i, joints[i] + shift) * Parent(bone);
        if (bone.Role == BoneRole.Thigh) PlaceLeg(i, pose);
    }

    void PlaceUpright(int i, Pose pose)
    {
        var bone = rig.Bones[i];
        var place = Vector2.Transform(bone.Joint, Parent(bone)) + new Vector2(pose.Of(i, Channel.X), pose.Of(i, Channel.Y));
        places[i] = Local(bone.Rotation + pose.Of(i, Channel.Rotation), pose, i, place);
    }

    /// <summary>The foot stands where the pose says; thigh and shin reach from the hip to it, and the knee gives way.</summary>
    void PlaceLeg(int thigh, Pose pose)
    {
        var limbs = rig.Limbs!;
        int side = limbs.Legs[0].Upper == thigh ? 0 : 1;
        ref readonly var leg = ref limbs.Legs[side];
        ref readonly var root = ref places[0];
        Matrix3x2.Invert(root, out var toRoot);
        var hip = Vector2.Transform(places[thigh].Translation, toRoot);
        float shift = joints[thigh].X - rig.Bones[thigh].Joint.X + pose.Of(thigh, Channel.X);
        var ankle = limbs.Ankles[side] + new Vector2(shift, 0) + new Vector2(pose.Of(leg.End, Channel.X), pose.Of(leg.End, Channel.Y)) * limbs.Size;
        var knee = Knee(hip, ankle, leg, pose.OfBody(Channel.KneeLeft + side) + (side == 0 ? -.45f : .45f));

        places[thigh] = Stretched(hip, knee, leg.UpperLength) * root;
        places[leg.Lower] = Stretched(knee, ankle, leg.LowerLength) * root;
        places[leg.End] = Local(pose.Of(leg.End, Channel.Rotation), pose, leg.End, ankle) * root;
    }

    /// <param name="sideways">The knee points to us in the main, so only a part of its bend is seen: 1 to the right, -1 to the left.</param>
    static Vector2 Knee(Vector2 hip, Vector2 ankle, in Limbs.Chain leg, float sideways)
    {
        float upper = leg.UpperLength, lower = leg.LowerLength, far = Math.Max(1, Vector2.Distance(hip, ankle));
        bool straight = far >= upper + lower;
        float along = straight ? far * upper / (upper + lower) : (upper * upper - lower * lower + far * far) / (2 * far);
        float bend = straight ? 0 : MathF.Sqrt(Math.Max(0, upper * upper - along * along)) * Math.Clamp(sideways, -1, 1);
        var way = (ankle - hip) / far;
        return hip + way * along + new Vector2(way.Y, -way.X) * bend;
    }

    /// <summary>A bone that lies from one point to another, whatever its own length.</summary>
    static Matrix3x2 Stretched(Vector2 from, Vector2 to, float length)
    {
        var way = to - from;
        float far = Math.Max(.01f, way.Length());
        var (x, y) = (way / far, way / length);
        return new(x.Y, -x.X, y.X, y.Y, from.X, from.Y);
    }

    static Matrix3x2 Local(float degrees, Pose pose, int bone, Vector2 place)
    {
        float width = pose.Of(bone, Channel.ScaleX), height = pose.Of(bone, Channel.ScaleY);
        if (degrees == 0) return new(width, 0, 0, height, place.X, place.Y);
        var (sin, cos) = MathF.SinCos(degrees * (MathF.PI / 180));
        return new(cos * width, sin * width, -sin * height, cos * height, place.X, place.Y);
    }

    Matrix3x2 Parent(Bone bone) => bone.Parent < 0 ? Matrix3x2.Identity : places[bone.Parent];
}
