using System.Numerics;

namespace Pemko.Engine.Skeletons;

/// <summary>Turning, looking and nodding shift the parts of head and body a little, as if they were round.</summary>
sealed class Shifts
{
    readonly (int Bone, Vector2 Ahead, Vector2 Back)[] shifts;

    /// <param name="mirrors">To the other side each bone takes the numbers of its partner, mirrored.</param>
    public Shifts(Rig rig, Dictionary<string, Vector2> shifts, bool mirrors) => this.shifts =
        [.. from bone in Enumerable.Range(0, rig.Bones.Length)
            let name = rig.Bones[bone].Name
            let ahead = shifts.GetValueOrDefault(name)
            let other = shifts.GetValueOrDefault(Mirroring.Other(name))
            let back = mirrors ? new Vector2(-other.X, other.Y) : -ahead
            where ahead != default || back != default
            select (bone, ahead, back)];

    public void Add(Vector2[] joints, float amount)
    {
        if (amount == 0) return;
        foreach (var (bone, ahead, back) in shifts) joints[bone] += amount > 0 ? ahead * amount : back * -amount;
    }
}
