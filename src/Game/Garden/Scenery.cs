using System.Numerics;
using Pemko.Engine.StateMachines;
using Pemko.Game.Shell;

namespace Pemko.Game.Garden;

/// <summary>Toys, trees, bushes and all that stands about answer when they are tapped. Several share a name, so one handler on the whole garden serves them.</summary>
public sealed class Scenery : Component, IPointerClick
{
    sealed record Answer(string Motion, string Sound, params string[] Effects)
    {
        public bool Clicks { get; init; }
    }

    static readonly Dictionary<string, Answer> answers = new()
    {
        ["FrontTree"] = new("ScaleAnimation", "FrontTree", "Tree_Shaking_Leaf_1"),
        ["BackTree"] = new("ScaleAnimation", "BackTree", "Tree_Shaking_Leaf_2", "Tree_Shaking_Leaf_3"),
        ["Bushes"] = new("ScaleAnimation", "Bushes", "Bushes_Shaking"),
        ["MushRoom"] = new("ScaleAnimation", "MushRoom"),
        ["Flower"] = new("ScaleAnimation", "MushRoom"),
        ["Leaves"] = new("ScaleAnimation", "Bushes"),
        ["BirdHouse"] = new("BirdHouse", "BirdHouse") { Clicks = true },
        ["Music_Toy1"] = new("Music_Toy1", "music-toy-0"),
        ["Music_Toy2"] = new("Music_Toy2", "music-toy-1"),
        ["Music_Toy3"] = new("Music_Toy3", "music-toy-2"),
        ["Music_Toy4"] = new("Music_Toy4", "music-toy-3"),
        ["House"] = new("ScaleAnimation", "House"),
        ["Castle"] = new("ScaleAnimation", "Castle", "conffitee_Blast"),
        ["Tent"] = new("ScaleAnimation", "Tent", "conffitee_Blast"),
        ["Pavilion"] = new("ScaleAnimation", "Pavilion", "music"),
        ["Rainbow"] = new("ScaleAnimation", "Rainbow", "Sticker_Tap_Star1"),
    };

    const string Windmill = "Windmill", FlowerPot = "FlowerPot";
    const float Gust = 6, GustSeconds = 2.5f;

    /// <summary>Further taps on the flower pot do nothing for a while, and none disturbs its butterfly, which comes out after the bounce.</summary>
    const float PotRest = 1.3f, AfterBounce = .3f, Flight = 3.1f;

    double potTapped = double.NegativeInfinity, butterflyBack;

    public void OnPointerClick(PointerData pointer)
    {
        if (ThingAt(pointer.Hit) is not { } thing) return;
        if (thing.Get<Toy>() is { } toy) toy.Answer();
        else if (thing.Name == Windmill) Turn(thing.Need<StateMachine>());
        else if (thing.Name == FlowerPot) Press(thing);
        else Give(answers[thing.Name], thing);
    }

    protected override void OnEnabled() => World.Pointers.Pressing.Hear(GiveWay);

    /// <summary>The answer comes with the lift, since the finger may want to scroll; but it is felt at once. Keys of the piano and the like answer to the press itself.</summary>
    void GiveWay(PointerData pointer)
    {
        if (pointer.Hit is not { } hit || !hit.IsBelow(Object) || ThingAt(hit) is not { } thing) return;
        for (var part = hit; part != thing.Parent; part = part!.Parent)
            if (part!.Get<IPointerDown>() is not (null or Movable)) return;
        thing.GetOrAdd<GivesWay>().Press(pointer);
    }

    /// <summary>The nearest one that answers, from what was hit upwards. A friend who plays on a toy has answered for it.</summary>
    SceneObject? ThingAt(SceneObject? hit)
    {
        for (var thing = hit; thing != null && thing != Object && thing.Get<CharacterDragControl>() == null; thing = thing.Parent)
            if (thing.Name is Windmill or FlowerPot || answers.ContainsKey(thing.Name) || thing.Get<Toy>() != null) return thing;
        return null;
    }

    void Give(Answer answer, SceneObject thing)
    {
        if (answer.Clicks) AudioManager.Instance.PlayButtonClickSound();
        thing.Get<StateMachine>()?.Play(answer.Motion);
        AudioControlNewCC.Instance?.Play(answer.Sound);
        if (answer.Effects.Length > 0) World.Effects.Spawn(World.Random.AnyOf(answer.Effects), thing, new Vector2(0, thing.Size.Y / 5));
    }

    void Press(SceneObject pot)
    {
        double now = World.Clock.Now;
        if (now - potTapped < PotRest) return;
        potTapped = now;
        AudioManager.Instance.PlayButtonClickSound();
        GameUIController.Instance.Object_Scale_Animation(pot);
        if (now < butterflyBack) return;
        butterflyBack = now + Flight;
        GameUIController.Instance.Popup_Open_Delay(pot, AfterBounce, _ => pot.Need<StateMachine>().Play("ButterFly_Touch"));
    }

    /// <summary>A gust of wind, which dies down slowly.</summary>
    void Turn(StateMachine mill)
    {
        mill.KillAnimations();
        mill.Speed = Gust;
        mill.Animate(m => m.Speed, (m, speed) => m.Speed = speed, 1, GustSeconds);
        AudioControlNewCC.Instance?.Play("Windmill");
    }
}
