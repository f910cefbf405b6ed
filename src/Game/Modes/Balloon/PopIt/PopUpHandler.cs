using System.Numerics;
using Pemko.Game.Family;
using Pemko.Game.ModeHost;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Balloon.PopIt;

/// <summary>
/// A rubber board full of bubbles to press. When all are flat it turns over, and they stand up again, for as long as the child likes; it leaves with Next.
/// </summary>
public sealed class PopUpHandler : Component, IPrepares, IPointerDown
{
    const string NextBoard = "board_counterValue";
    const float FlipSeconds = .4f, Ripple = .012f;
    const int LeastBuzz = 10, MostBuzz = 100, EnoughForNext = 80;

    /// <summary>Seconds until the hand presses a bubble for a child who doesn't, and until one who has no wish to press them all may go on.</summary>
    const float UntilHint = 6, UntilWayOut = 20;

    static readonly string[] boardNames = ["Box-Board", "IceCream-Board", "Unicorn-Board", "Teddy-Board"];

    readonly List<Bubble> Bubbles = [];

    SceneObject Board = null!;
    int valuevib = LeastBuzz;
    bool isnextButton;

    /// <summary>-1: it shows its back, which looks the same in a mirror.</summary>
    int side = 1;

    /// <summary>The middle of the board.</summary>
    public SceneObject Place { get; set; } = null!;

    public HandAnimation ClickHint { get; set; } = null!;
    public SoundSource audioSource { get; set; } = null!;

    /// <summary>The first one is heard at every bubble.</summary>
    public List<SoundClip> audioClips { get; set; } = [];
    public SoundClip? FlipSound { get; set; }

    /// <summary>Of the rubber, where nothing stands up.</summary>
    public SoundClip? RubberSound { get; set; }

    /// <summary>Says how many milliseconds a bubble buzzes, where a template wants to know.</summary>
    public Label? hapticValue { get; set; }

    /// <summary>Those that still stand.</summary>
    public int BubbleCount => Bubbles.Count(bubble => bubble.IsStanding);

    string BoardName => boardNames[Math.Clamp(World.Preferences.GetInt(NextBoard), 0, boardNames.Length - 1)];

    void IPrepares.Prepare(Preparation ahead)
    {
        ahead.Picture("pop-it/" + BoardName).Effect("butterColorStars1");
        foreach (var colour in Bubble.Colours) ahead.Picture($"pop-it/{colour}-on").Picture($"pop-it/{colour}-off");
    }

    // For templates to bind: the board after this one and the one before it, a longer and a shorter buzz.
    public void onnextclick() => CallAfter(.1f, () => Turn(1));
    public void onpreviousclick() => CallAfter(.1f, () => Turn(-1));
    public void increase() => Buzz(valuevib + 10);
    public void decrease() => Buzz(valuevib - 10);

    /// <summary>A flat bubble, or the rubber between two: children press these, too.</summary>
    public void OnPointerDown(PointerData pointer)
    {
        if (!InputController.canInput || BubbleCount == 0 || pointer.Hit?.Get<Bubble>() != null) return;
        audioSource.PlayOneShot(RubberSound);
        CallAnimation();
    }

    protected override void OnCreated()
    {
        Build(BoardName);
        Buzz(valuevib);
    }

    protected override void OnStarted()
    {
        BackgroundMusicController.Instance.startGamePlayMusic(.5f);
        BackgroundMusicController.Instance.PlayAssetBundleSound("pop it", BackgroundMusicController.SoundType.vocal);
        if (FamilySwitch.Hints.IsOn) CallAfter(UntilHint, ShowHint);
        CallAfter(UntilWayOut, OfferNext);
    }

    /// <summary>The next visit brings the next board.</summary>
    protected override void OnDisabled() => World.Preferences.SetInt(NextBoard, (Array.IndexOf(boardNames, Board.Name) + 1) % boardNames.Length);

    internal void popIt(Bubble bubble)
    {
        CancelCall(ShowHint);
        ClickHint.Object.Active = false;
        bubble.Flatten();
        audioSource.PlayOneShot(audioClips[0]);
        World.Effects.Spawn("butterColorStars1", bubble.Object);
        VibationController.Instance.Vibrate(valuevib);
        int left = BubbleCount;
        if (!isnextButton && (Bubbles.Count - left) * 100 / Bubbles.Count >= EnoughForNext) OfferNext();
        if (left == 0) LevelCompletion();
        else CallAnimation();
    }

    void Build(string name)
    {
        Board = new(name, Place) { Tag = "Board" };
        var picture = Board.Add<Picture>();
        (picture.Sprite, picture.PivotsOnJoint) = ("pop-it/" + name, true);
        foreach (var place in World.Resources.Json<Dictionary<string, BubblePlace[]>>("DataFiles/PopItBoards")?[name] ?? []) AddBubble(place);
        gameOver();
    }

    void Turn(int by)
    {
        if (boardNames.ElementAtOrDefault(Array.IndexOf(boardNames, Board.Name) + by) is not { } name) return;
        Board.Destroy();
        Bubbles.Clear();
        side = 1;
        Build(name);
    }

    void Buzz(int milliseconds)
    {
        valuevib = Math.Clamp(milliseconds, LeastBuzz, MostBuzz);
        hapticValue?.Text = $"Haptic Value: {valuevib}";
    }

    void ShowHint() => ClickHint.Show(Bubbles[Bubbles.Count / 2].Object, null);

    void AddBubble(BubblePlace place)
    {
        var o = new SceneObject(place.Name, Board) { Tag = "Bubble", AnchoredPosition = place.At };
        var bubble = o.Add<Bubble>();
        bubble.Board = this;
        Bubbles.Add(bubble);
    }

    /// <summary>Where Next doesn't show from the start, most of the bubbles bring it, or time.</summary>
    void OfferNext()
    {
        isnextButton = true;
        if (!FamilySwitch.Skipping.IsOn) GameplayUI.Instance?.OfferNext();
    }

    /// <summary>The rubber gives way a little.</summary>
    void CallAnimation()
    {
        Board.KillAnimations();
        var shape = new Vector2(side, 1);
        Board.Sequence().Then(Board.AnimateScale(shape * .985f, .15f).Ease(Ease.SineIn)).Then(Board.AnimateScale(shape, .2f).Ease(Ease.Linear));
    }

    void LevelCompletion()
    {
        side = -side;
        audioSource.PlayOneShot(FlipSound);
        Board.KillAnimations();
        Board.AnimateScale(new Vector2(side, 1), FlipSeconds).Ease(Ease.Linear).OnComplete(gameOver);
    }

    void gameOver()
    {
        for (int i = 0; i < Bubbles.Count; i++) Bubbles[i].Rise(i * Ripple);
    }
}
