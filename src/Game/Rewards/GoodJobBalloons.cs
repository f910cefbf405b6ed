using System.Numerics;
using Pemko.Engine.StateMachines;
using Pemko.Game.Shell;

namespace Pemko.Game.Rewards;

/// <summary>Nine balloons of the party. Plain ones burst under a finger; those with a friend's face get loose, fly off and end in confetti.</summary>
public sealed class GoodJobBalloons : Component
{
    const int Count = 9, WithFace = 5;
    const float BetweenTwo = .15f, RiseSeconds = .7f, Below = -620;

    static readonly Vector2[] places = [new(-315, 72), new(-161, 47), new(-2, 43), new(156, 47), new(318, 70), new(-260, -109), new(-97, -140), new(73, -134), new(241, -109)];

    static readonly Dictionary<string, Color> colours = new()
    {
        ["blue"] = Color.Parse("#098df8"), ["red"] = Color.Parse("#ff0000"), ["green"] = Color.Parse("#00ff01"), ["pink"] = Color.Parse("#ff28d8"),
        ["yellow"] = Color.Parse("#ffda00"), ["purple"] = Color.Parse("#d12bff"), ["orange"] = Color.Parse("#ff8e0c"),
    };

    readonly List<SceneObject> balloons = [];

    /// <summary>Got loose, and will end in this order.</summary>
    readonly Queue<SceneObject> lstReleaseSequence = [];

    public List<string> lstCharacterImages { get; set; } = [];

    /// <summary>A tone for each balloon that comes up.</summary>
    public List<SoundClip> lstBalloonSpawn { get; set; } = [];
    public List<SoundClip> balloonpop { get; set; } = [];
    public SoundClip? BalloonRealeaseSound { get; set; }
    public SoundSource Source { get; set; } = null!;

    /// <summary>The child popped one.</summary>
    public event Action? Popped;

    /// <summary>They come up, one after the other, and can be popped as soon as they hang.</summary>
    public IEnumerator<Wait> MoveBalloonTop()
    {
        for (int i = 0; i < Count; i++)
        {
            var balloon = balloons[i];
            var place = balloon.AnchoredPosition;
            balloon.AnchoredPosition = new(place.X, Below);
            balloon.Active = true;
            balloon.AnimateAnchoredPosition(place, RiseSeconds).Ease(Ease.BackOut).OnComplete(() => balloon.Need<Button>().Interactable = true);
            if (i < lstBalloonSpawn.Count) Source.PlayOneShot(lstBalloonSpawn[i]);
            yield return Wait.Seconds(BetweenTwo);
        }
    }

    /// <summary>Those that are left pop by themselves.</summary>
    public IEnumerator<Wait> PopAll()
    {
        foreach (var balloon in balloons)
            if (Pop(balloon)) yield return Wait.Seconds(.1);
    }

    protected override void OnStarted()
    {
        var (pictures, faces, free) = (colours.Keys.ToList(), lstCharacterImages.ToList(), places.ToList());
        pictures.Shuffle();
        faces.Shuffle();
        free.Shuffle();
        for (int i = 0; i < Count; i++) Create(free[i], pictures[i % pictures.Count], i < WithFace ? faces[i % faces.Count] : null);
    }

    protected override void OnEnabled() => AnimationEventManager.OnAnimationEventFire.Hear(OnAnimationEvent);

    void Create(Vector2 place, string colour, string? face)
    {
        var balloon = World.Templates.Create("Prefabs/Rewards/GoodJobBalloon", Object, active: false);
        (balloon.Name, balloon.AnchoredPosition) = ($"Balloon_{balloons.Count + 1}", place);
        balloons.Add(balloon);
        balloon.Need<Picture>("ReleaseImage/Knot").Sprite = "balloons/knot/" + colour;
        balloon.Need<Picture>("ReleaseImage/Balloon").Sprite = "balloons/good-job/balloon_" + colour;
        balloon.Need("ReleaseImage/Icon").Active = face != null;
        if (face != null) balloon.Need<Picture>("ReleaseImage/Icon").Sprite = "balloons/good-job/" + face;
        balloon.Need<Button>().Clicked += () => PopByChild(balloon);
        balloon.Need<PressEvents>().Pressed += () => PopByChild(balloon);
    }

    void PopByChild(SceneObject balloon)
    {
        if (InputController.canInput && Pop(balloon)) Popped?.Invoke();
    }

    bool Pop(SceneObject balloon)
    {
        if (!balloon.Need<Button>().Interactable) return false;
        balloon.Need<Button>().Interactable = false;
        if (balloon.Need("ReleaseImage/Icon").Active) Release(balloon);
        else Burst(balloon);
        return true;
    }

    void Burst(SceneObject balloon)
    {
        var colour = colours[balloon.Need<Picture>("ReleaseImage/Balloon").SpriteName["balloon_".Length..]];
        balloon.Need("ReleaseImage").Active = false;
        World.Effects.Spawn("good job balloon", balloon).Tint = colour;
        PlayPop();
    }

    void Release(SceneObject balloon)
    {
        var place = balloon.AnchoredPosition;
        World.Effects.Spawn("good job release", balloon);
        lstReleaseSequence.Enqueue(balloon);
        balloon.MakeLast();
        balloon.Need<StateMachine>("ReleaseImage").Play($"Release {(place.Y > 0 ? 1 : 3) + (place.X > 0 ? 1 : 0)}");
        PlayPop();
        Source.PlayOneShot(BalloonRealeaseSound);
    }

    void OnAnimationEvent(string moment)
    {
        if (moment != "ReleaseBalloonEnd" || !lstReleaseSequence.TryDequeue(out var balloon)) return;
        World.Effects.Spawn("good job end", Object, Object.FromCanvas(balloon.Need("ReleaseImage").CanvasPosition));
        balloon.Need("ReleaseImage").Active = false;
        PlayPop();
    }

    void PlayPop() => Source.PlayOneShot(World.Random.AnyOf(balloonpop));
}
