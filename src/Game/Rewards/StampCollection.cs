using Pemko.Engine.StateMachines;
using Pemko.Game.Characters;
using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Rewards;

/// <summary>Three stamps stand on the child's board. The one that it taps prints itself there, and the others go.</summary>
public sealed class StampCollection : RewardScreen
{
    const int OnBoard = 9;
    const float UntilPrompt = 1, UntilHint = 1.6f;

    /// <summary>When the falling stamp meets the paper, and when it has left it.</summary>
    const float Meets = .22f, Leaves = .4f;

    readonly HashSet<int> ListOfDisplayedStamp = [];
    readonly List<SceneObject> ListOfStampObject = [];
    Effect? StampParticles;
    SceneObject? touched;
    bool IsStempCollect;

    /// <summary>Its children are the places, by whose names the stamps are kept.</summary>
    public SceneObject StampParent { get; set; } = null!;

    public HandAnimation StampHelp { get; set; } = null!;
    public SoundSource Source { get; set; } = null!;
    public SoundClip? Comes { get; set; }
    public SoundClip? Touched { get; set; }
    public SoundClip? StampSound { get; set; }
    public SoundClip? StickerDropSound { get; set; }

    static MultiUserController Children => MultiUserController.Instance;

    static LionSpineAnimationController? Pemko => LionSpineAnimationController.Instance;

    public override string Invitation => LocaleManager.InEnglish ? "Select your favorite stamp" : "Pick a stamp";

    public override void StartShow() => StartRoutine(Offer());

    public override IEnumerator<Wait> Leave()
    {
        StampHelp.Object.Active = false;
        return base.Leave();
    }

    /// <summary>A finger lies on one of them: that one it will be, wherever the finger goes, unless a newer one lies on another.</summary>
    public void Touch(SceneObject panel)
    {
        if (IsStempCollect || touched == panel || !InputController.canInput) return;
        touched?.AnimateScale(1, .12f);
        touched = panel;
        Source.PlayOneShot(Touched);
        panel.AnimateScale(1.08f, .12f);
    }

    public void Take(SceneObject panel)
    {
        if (IsStempCollect || touched != panel) return;
        IsStempCollect = true;
        StampHelp.Object.Active = false;
        Children.OnWriteStampData(panel.Need<Picture>("stamp/top").SpriteName, panel.Parent!.Name);
        Children.Remember("isStampHelp", "1");
        World.Preferences.SetInt("IsStampAdded", 1);
        StartRoutine(Print(panel));
    }

    /// <summary>With keys. The click of a finger comes here, too: then it is chosen already, or another finger has a newer one.</summary>
    public void Choose(SceneObject panel)
    {
        if (touched != null) return;
        Touch(panel);
        Take(panel);
    }

    protected override void OnStarted()
    {
        foreach (var (number, place) in Children.Won("Stamp").Take(OnBoard)) ShowOnBoard(number, place);
    }

    void ShowOnBoard(int number, string placeName)
    {
        if (StampParent.Find(placeName) is not { } place || !IsFree(place) || !StampDraw.IsStamp(number)) return;
        ListOfDisplayedStamp.Add(number);
        ShowPrint(place, $"{number}");
        StampParticles ??= World.Effects.Spawn("stamp_shine", place);
    }

    static bool IsFree(SceneObject place) => !place.Need("StampImage").Active;

    static void ShowPrint(SceneObject place, string stamp)
    {
        place.Need<Picture>("StampImage").Sprite = "stamps/print/" + stamp;
        place.Need("StampImage").Active = true;
    }

    IEnumerator<Wait> Offer()
    {
        if (GameplayUI.Instance is { IsLionInGameplayBoard: false }) Pemko?.JumInScreenLionForStampCollection();
        var free = StampParent.Children.Where(IsFree).ToList();
        free.Shuffle();
        foreach (var (place, number) in free.Zip(new StampDraw(World, ListOfDisplayedStamp, [.. Children.Won("Stamp").Select(static stamp => stamp.Number)]).Draw(3)))
        {
            Put(number, place);
            yield return Wait.Seconds(.2);
        }
        OfferWayOut();
        yield return Wait.Seconds(UntilPrompt);
        if (!IsStempCollect) Prompt();
        yield return Wait.Seconds(UntilHint);
        if (!IsStempCollect && Children.GetCurrentChildValueInt("isStampHelp") == 0) StampHelp.Show(ListOfStampObject[^1], null);
    }

    void Put(int number, SceneObject place)
    {
        var panel = World.Templates.Create("Prefabs/Rewards/Stamp", place);
        panel.Name = $"MainPanel{ListOfStampObject.Count + 1}";
        panel.Need<Picture>("stamp/top").Sprite = $"stamps/top/{number}";
        panel.Need<Button>().Clicked += () => Choose(panel);
        panel.Need<PressEvents>().Pressed += () => Touch(panel);
        panel.Need<PressEvents>().Lifted += () => Take(panel);
        ListOfStampObject.Add(panel);
        panel.Scale = default;
        panel.AnimateScale(1, .45f).Ease(Ease.BackOut);
        Source.PlayOneShot(Comes);
    }

    void Prompt()
    {
        Pemko?.StartRoutine(Pemko.ShowingAlphabats(0));
        BackgroundMusicController.Instance.PlayAssetBundleSound(Invitation, BackgroundMusicController.SoundType.vocal, .2f);
    }

    IEnumerator<Wait> Print(SceneObject panel)
    {
        using var rest = InputController.Instance.Hold();
        var place = panel.Parent!;
        panel.Need<StateMachine>("stamp").Trigger("stamp_click");
        yield return Wait.Seconds(Meets);
        Source.PlayOneShot(StampSound);
        World.Effects.Spawn("stamp_click_effect_" + panel.Name switch { "MainPanel2" => "blue", "MainPanel3" => "pink", _ => "orange" }, place);
        World.Effects.Return(StampParticles);
        yield return Wait.Seconds(Leaves - Meets);
        ShowPrint(place, panel.Need<Picture>("stamp/top").SpriteName);
        Pemko?.StickerCollect();
        Rabbit_Gameplay.Instance?.ZuliSeeBoardGo();
        yield return Wait.Seconds(.25);
        foreach (var stamp in ListOfStampObject) Fall(stamp);
        yield return Wait.Seconds(.2);
        Source.PlayOneShot(StickerDropSound);
        yield return Wait.Seconds(.5);
        World.Effects.Spawn("stamp_shine", place);
        yield return Wait.Seconds(.5);
        GoOnLater();
    }

    /// <summary>A little up, as if it took a breath, and down out of the picture.</summary>
    static void Fall(SceneObject stamp)
    {
        stamp.Add<SubCanvas>().Order = 2;
        stamp.AnimateScale(1.25f, .35f).Ease(Ease.QuadOut);
        stamp.Sequence().Then(stamp.AnimateLocalY(15, .35f).Ease(Ease.QuadOut)).Then(stamp.AnimateLocalY(-900, .5f).Ease(Ease.QuadIn))
            .OnComplete(() => stamp.Active = false);
    }
}
