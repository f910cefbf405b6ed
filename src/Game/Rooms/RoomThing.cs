using Pemko.Engine.StateMachines;
using Pemko.Game.Shell;

namespace Pemko.Game.Rooms;

/// <summary>A thing in a room that answers a finger. What it does and how that sounds stands in the template; several ways take turns.</summary>
public sealed class RoomThing : Component
{
    double restsUntil;
    int turn;

    /// <summary>States of its state machine.</summary>
    public List<string> States { get; set; } = [];
    public List<SoundClip> Sounds { get; set; } = [];

    /// <summary>Any of the sounds instead of the next one.</summary>
    public bool Mixed { get; set; }

    /// <summary>What Pemko tells of each picture that shows when it is tapped; empty: nothing.</summary>
    public List<string> Memories { get; set; } = [];

    /// <summary>Seconds until it answers again.</summary>
    public float Rest { get; set; } = 1;

    /// <summary>Whoever is speaking in the room leaves off.</summary>
    public bool IsNoticed { get; set; } = true;

    /// <summary>Seconds after its sound in which they go on looking at it.</summary>
    public float Afterwards { get; set; } = 2;

    /// <summary>Things that do it together with this one.</summary>
    public List<RoomThing> Together { get; set; } = [];

    static SoundSource Source => PemkoRoomRewamp.Instance!.src_audio;

    protected override void OnCreated() => Object.GetOrAdd<Button>().Clicked += Tap;

    internal void Tap()
    {
        if (!InputController.canInput || World.Clock.Now < restsUntil) return;
        var memory = Memories.Count > 0 ? Memories[turn % Memories.Count] : "";
        float seconds = Together.Append(this).Max(thing => thing.Move()) + Afterwards;
        if (IsNoticed) Object.GetInParents<SideRoom>()?.Look(seconds, memory);
    }

    /// <returns>how long it sounds</returns>
    float Move()
    {
        restsUntil = World.Clock.Now + Rest;
        if (States.Count > 0) Object.Need<StateMachine>().Play(States[turn % States.Count]);
        var sound = Mixed ? World.Random.AnyOf(Sounds) : Sounds[turn % Sounds.Count];
        Source.PlayOneShot(sound);
        turn++;
        return sound.Length;
    }
}
