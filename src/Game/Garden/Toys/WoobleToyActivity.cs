using System.Numerics;
using Pemko.Engine.StateMachines;

namespace Pemko.Game.Garden.Toys;

/// <summary>It never falls over. He kicks it, next time he punches it, and while he still laughs it swings back at him.</summary>
public sealed class WoobleToyActivity : Toy
{
    sealed record Blow(string Motion, string Clip, float Lands, Vector2 At);

    static readonly Blow
        kick = new("Kick", "Toy_Garden/Woobly_Toy/Pe_Kick_Left", .2f, new(-40, 20)),
        punch = new("Punch", "Toy_Garden/Woobly_Toy/Pe_punch_Left", .15f, new(-50, 0));

    /// <summary>Where it hits him, and where he sees stars: from his middle.</summary>
    static readonly Vector2 Cheek = new(50, 40), OverHead = new(0, 115);

    readonly List<Effect> effects = [];
    Blow blow = punch;

    public override Status Activity { get; set; } = Status.WoobleToyActivity;

    StateMachine Wobbling => field ??= Object.Need<StateMachine>();

    protected override void OnCreated() => blow = EarlierStarts % 2 == 1 ? kick : punch;

    protected override IEnumerable<string> Ride()
    {
        yield return "Toy_Garden/Pe_Hanging_R";
        blow = blow == kick ? punch : kick;
        Wobbling.Play(blow.Motion);
        yield return blow.Clip;
        yield return "Toy_Garden/Woobly_Toy/Pe_Laugh_Left";
        yield return JumpOff("Toy_Garden/Happy_Jumping", .3f, -characterActivityOffSet);
    }

    protected internal override void OnMoment(string name)
    {
        base.OnMoment(name);
        if (name == "Punch") CallAfter(blow.Lands, Land);
        else if (name == "Pemko_Dizzy_Effect") HitBack();
    }

    protected override void Restore()
    {
        CancelCall(Land);
        foreach (var effect in effects) World.Effects.Return(effect);
        effects.Clear();
        if (Wobbling.State == "Idle") return;
        Wobbling.PlayAtOnce("Rest");
        Wobbling.Play("Idle");
    }

    void Land() => Show("Punch_Hit", Object, blow.At);

    void HitBack()
    {
        Friend.Say("Punch_Wobble_toy");
        Show("Punch_Hit", Friend.Object, Cheek);
        Show("PemkoDizziness", Friend.Object, OverHead);
        Friend.Object.AnimateAnchoredX(-30, .2f);
        Friend.Object.AnimateAnchoredX(-15, .5f).Delay(.2f);
    }

    void Show(string effect, SceneObject on, Vector2 at) => effects.Add(World.Effects.Spawn(effect, on, at));
}
