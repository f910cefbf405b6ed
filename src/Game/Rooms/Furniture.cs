using System.Numerics;
using Pemko.Game.Shell;

namespace Pemko.Game.Rooms;

/// <summary>What stands in Pemko's own room. A child that has been there a few times finds all of it on the other side, at every other start of the game.</summary>
public sealed class Furniture : Component
{
    const string Visits = "PemkoRoomVisits", MayMove = "PemkoRoomSwitch";
    const int FirstVisit = 5;

    /// <summary>The room isn't the same on both sides: this far to the right it goes from wall to wall again.</summary>
    const float Shift = 13;

    /// <summary>What has its place all the same: the walls, and the monkey, at which he points.</summary>
    public List<SceneObject> Stays { get; set; } = [];

    /// <summary>What would hang under the way out or before something else, and where there is room for it then.</summary>
    public List<SceneObject> Hung { get; set; } = [];
    public List<Vector2> Places { get; set; } = [];

    /// <summary>Comes from the door to the garden.</summary>
    public SceneObject Whitetransition { get; set; } = null!;

    static Preferences Stored => World.Current.Preferences;

    protected override void OnCreated()
    {
        var flags = ConstantData.Instance;
        if (!flags.isPemkoRoomSwitchanimation)          // the first visit settles it: nothing moves while the child is in the garden
            (flags.isPemkoRoomSwitchanimation, flags._SwitchPositionPemkoRoom) = (true, Stored.GetInt(MayMove) == 1 && World.Random.Next(2) == 0);
        CountVisit();
        if (!flags._SwitchPositionPemkoRoom) return;
        foreach (var thing in Stays.Append(Object)) thing.Scale = thing.Scale with { X = -thing.Scale.X };
        foreach (var thing in Stays.Append(Whitetransition)) thing.AnchoredPosition = thing.AnchoredPosition with { X = Shift - thing.AnchoredPosition.X };
        foreach (var (thing, place) in Hung.Zip(Places)) thing.AnchoredPosition = place with { X = Shift - place.X };
        Object.AnchoredPosition = Object.AnchoredPosition with { X = Shift };
    }

    static void CountVisit()
    {
        int visits = Stored.GetInt(Visits) + 1;
        Stored.SetInt(Visits, visits);
        if (visits == FirstVisit) Stored.SetInt(MayMove, 1);
    }
}
