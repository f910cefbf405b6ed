using Pemko.Game.Characters.Lent;
using Pemko.Game.Home;
using Pemko.Game.Shell;

namespace Pemko.Game.Play;

/// <summary>The picture book that closes over the screen while it changes, and opens on the new one. Each time another friend looks out of its cover.</summary>
public sealed class Book_Animation : LiveInstance<Book_Animation>
{
    const float CloseSeconds = .6f, RestSeconds = .5f, OpenSeconds = .7f;

    /// <summary>Halfway the free edge of the cover stands this much nearer to us, and lies this deep in the shade.</summary>
    const float Nearer = .14f, Shade = .4f;

    /// <summary>Seconds that a child may wait until the cover and its balloons are drawn.</summary>
    const float MostWait = .3f;

    /// <summary>On short ways Pemko comes and plays on the cover only when the book stays closed for longer than this.</summary>
    const float LongWait = .6f;

    /// <summary>When he has come he plays for at least this long.</summary>
    const float ShowSeconds = 2;

    const string Balloons = "book_closes";

    static readonly string[] friends = ["face-pemko", "face-zuli", "face-korvo", "face-qavo", "face-baby"];

    int turn;
    double showBegan;

    public SoundClip? clip_close { get; set; }
    public SoundClip? clip_Open { get; set; }

    /// <summary>Hinged at the left edge of the screen.</summary>
    public SceneObject Cover { get; set; } = null!;
    public Graphic Dark { get; set; } = null!;
    public SceneObject Ring { get; set; } = null!;
    public Picture Face { get; set; } = null!;

    /// <summary>Where he plays.</summary>
    public SceneObject LoadingShow { get; set; } = null!;

    /// <summary>From the moment it begins to close until it is open again.</summary>
    public bool isBookAnimationCalled { get; private set; }

    /// <summary>Over when the book has lain closed for a moment, and nothing of the screen is to be seen any more.</summary>
    /// <param name="withPemko">First he plays on its cover, as on every way from home and back.</param>
    /// <param name="behindIt">Done as soon as the cover lies flat.</param>
    public Wait Close(bool withPemko = false, Action? behindIt = null) => Wait.For(StartRoutine(Closing(withPemko, behindIt)));

    public Wait Open() => Wait.For(StartRoutine(Opening()));

    IEnumerator<Wait> Closing(bool withPemko, Action? behindIt)
    {
        isBookAnimationCalled = true;
        Face.Sprite = "ui/" + friends[(PreferedLangugaeController.Instance.EarlierStarts + turn++) % friends.Length];
        var ahead = World.Prepare(Cover).Effect(Balloons);
        double soon = World.Clock.Now + MostWait;
        yield return Wait.Until(() => ahead.IsReady || World.Clock.Now >= soon);
        AudioManager.Instance.audioSource?.PlayOneShot(clip_close);
        Cover.Active = true;
        Turn(0);
        Object.Animate(0, 1, CloseSeconds, Turn).Ease(Ease.CubicIn);
        if (!withPemko) World.Effects.Spawn(Balloons, Object).ReturnAfter(4);
        yield return Wait.Seconds(CloseSeconds);
        behindIt?.Invoke();
        if (withPemko) CCLoadingAnim();
        else Ring.PunchScale(new(.12f), .5f, 6);
        yield return Wait.Seconds(LoadingShow.Active ? ShowSeconds : RestSeconds);
        if (!withPemko) CallAfter(LongWait, CCLoadingAnim);
    }

    void CCLoadingAnim()
    {
        if (MainScreen_Pemko.Instance is not { } host) return;
        showBegan = World.Clock.Now;
        host.LoadingScreen = LoadingShow;
        host.OnLoadingScreen();
    }

    IEnumerator<Wait> Opening()
    {
        CancelCall(CCLoadingAnim);
        if (LoadingShow.Active) yield return Wait.Until(() => World.Clock.Now >= showBegan + ShowSeconds);
        AudioManager.Instance.audioSource?.PlayOneShot(clip_Open);
        Object.Animate(1, 0, OpenSeconds, Turn).Ease(Ease.CubicInOut);
        yield return Wait.Seconds(OpenSeconds);
        MainScreen_Pemko.Instance?.CloseActiveScreen();
        Cover.Active = false;
        isBookAnimationCalled = false;
    }

    /// <summary>0: the cover stands on its edge; 1: it lies flat on the screen.</summary>
    void Turn(float part)
    {
        var (up, flat) = MathF.SinCos((1 - part) * MathF.PI / 2);
        Cover.Scale = new(flat, 1 + Nearer * up);
        Dark.Opacity = Shade * up;
    }
}
