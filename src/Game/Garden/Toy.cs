using System.Numerics;
using Pemko.Engine.StateMachines;
using Pemko.Game.Home;

namespace Pemko.Game.Garden;

/// <summary>
/// Something to play with. It stands on a toy's template, beside a <see cref="Engine.Physics.Box"/>: there a friend can be put. What happens then is
/// <see cref="Ride"/>, which names one clip of his after the other and does in between what belongs to them. A child may take him away at any moment: the ride ends
/// where it is, and <see cref="Restore"/> makes the toy whole again. Whatever else a ride borrows stands in a <c>using</c>.
/// </summary>
public abstract class Toy : Component, ILook
{
    const float InvitingSeconds = .6f;

    CharacterDragControl? friend;
    double invitesSince, invitesUntil;

    /// <summary>How large he is on it.</summary>
    public float _pemkoActivityScale { get; set; } = 1;

    /// <summary>How far beside it he leaps off: Pemko to the left, Zuli to the right.</summary>
    public int characterActivityOffSet { get; set; } = 100;

    /// <summary>This much is seen of the ground to its left, beyond the usual: there he takes his run-up, or comes down.</summary>
    public int RoomLeft { get; set; }

    /// <summary>Where he sits or stands, drawn between the parts before and after it.</summary>
    public SceneObject Seat { get; set; } = null!;

    /// <summary>By how much it grows while a friend is held over it.</summary>
    public float Growth { get; set; } = .05f;

    /// <summary>What is heard when a child taps it: a name in the table of the garden's sounds.</summary>
    public string Sound { get; set; } = "MushRoom";

    /// <summary>What it does when a child taps it, and when a friend has leapt off it.</summary>
    public string Motion { get; set; } = "";

    public bool IsActivityFree => friend == null;

    /// <summary>The garden scrolls until all of it is seen. Off: it sees to that itself.</summary>
    public virtual bool ComesIntoView => true;

    public float Zoom => World.Clock.Now >= invitesUntil ? 1 : 1 + Growth / 2 * (1 - (float)Math.Cos((World.Clock.Now - invitesSince) * Math.Tau / InvitingSeconds));

    public abstract Status Activity { get; set; }

    /// <summary>Who plays with it.</summary>
    protected CharacterDragControl Friend => friend!;

    protected static BackGroundMoving Garden => BackGroundMoving.Instance!;

    protected static AudioControlNewCC Sounds => AudioControlNewCC.Instance!;

    protected static int EarlierStarts => PreferedLangugaeController.Instance.EarlierStarts;

    protected abstract IEnumerable<string> Ride();

    /// <summary>A moment of his clip: a hop, a word, a blow. By itself he says what the table of sounds has under its name.</summary>
    protected internal virtual void OnMoment(string name) => Friend.Say(name);

    /// <summary>The toy as it is when nobody plays. Called at the end of each ride, however that came.</summary>
    protected virtual void Restore() { }

    /// <summary>Where he begins.</summary>
    /// <param name="side">From where he was dropped: below 0 from the left.</param>
    protected virtual SceneObject SeatFor(float side) => Seat;

    /// <summary>He goes where that goes. A ride begins on the <see cref="Seat"/>.</summary>
    /// <param name="at">From its joint.</param>
    protected void Put(SceneObject on, Vector2 at = default) => Friend.SitOn(on, at, _pemkoActivityScale);

    /// <summary>Onto the ground before the toy. A ride that ends without it leaves him where he stands.</summary>
    /// <param name="delay">Seconds of the clip until his feet leave the toy.</param>
    /// <param name="way">To the right; none: to his own side of the toy.</param>
    protected string JumpOff(string clip = "Toy_Garden/Happy_Jumping_Half_2", float delay = .1f, float? way = null)
    {
        Friend.LeapTo(Garden.GroundBelow(Garden.PlaceOf(Object)), way ?? (Friend.IsZuli ? characterActivityOffSet : -characterActivityOffSet), delay);
        return clip;
    }

    /// <summary>His next clip begins now, wherever this one is.</summary>
    protected void GoOn() => Friend.GoOn();

    /// <summary>Its own <see cref="Motion"/>, once.</summary>
    protected void Move()
    {
        if (Motion != "") Object.Need<StateMachine>().Play(Motion);
    }

    /// <summary>Something that was hidden while he played comes back.</summary>
    /// <param name="size">Its own scale.</param>
    protected void BringBack(SceneObject part, string? effect = null, float size = 1)
    {
        if (effect != null) World.Effects.Spawn(effect, part.Parent, part.AnchoredPosition);
        Friend.Say("Ball_Appear_1");
        part.KillAnimations();
        (part.Active, part.Scale) = (true, Vector2.Zero);
        part.AnimateScale(size, .3f).Ease(Ease.BackOut);
    }

    /// <summary>A child tapped it.</summary>
    internal virtual void Answer()
    {
        (invitesSince, invitesUntil) = (World.Clock.Now, World.Clock.Now + InvitingSeconds);
        Sounds.Play(Sounds.Known(Sound));
        if (IsActivityFree) Move();
    }

    /// <summary>A child tapped whoever plays on it.</summary>
    internal virtual void AnswerFriend() => Answer();

    internal void Invite(bool yes)
    {
        double now = World.Clock.Now;
        if (yes) (invitesSince, invitesUntil) = (now, double.MaxValue);
        else invitesUntil = invitesSince + Math.Ceiling((now - invitesSince) / InvitingSeconds) * InvitingSeconds;
    }

    internal IEnumerable<string> Play(CharacterDragControl player)
    {
        (friend, player.CurrentStatus) = (player, Activity);
        try
        {
            var hand = player.Object.CanvasPosition;
            Put(SeatFor(player.Place.X - Garden.PlaceOf(Object).X));
            player.DropFrom(hand);
            foreach (var clip in Ride()) yield return clip;
            if (player.Object.IsBelow(Object)) player.LeapTo(Garden.GroundBelow(Garden.PlaceOf(Object)), 0, 0);
        }
        finally
        {
            if (!Object.IsLeaving) Restore();
            friend = null;
        }
    }
}
