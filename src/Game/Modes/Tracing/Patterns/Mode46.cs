using Pemko.Game.Characters;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Tracing.Patterns;

/// <summary>A way from balloon to balloon is shown on the left, and the child draws it again on the right. Three of them make an activity.</summary>
public sealed partial class Mode46 : Mode
{
    const string PlayCount = "Mode46PlayCount";
    const int Patterns = 3, GamesWithFour = 2;
    const float SegmentSeconds = .5f, BetweenHops = .25f;

    /// <summary>At most this many at the end.</summary>
    const int Hops = 8;

    static readonly Color drawn = Color.Parse("#ffc93c"), right = Color.Parse("#00ff00"), wrong = Color.Parse("#ff0000");

    /// <summary>The balloons of the present pattern, in their order.</summary>
    internal (int X, int Y)[] _currentSelectedPath = [];

    int size;
    bool isSolved;

    /// <summary>The grid on which the pattern is shown, and the one to draw on.</summary>
    public BalloonGrid _gridOfGeneratedPattern { get; set; } = null!;
    public BalloonGrid _gridOfUserPattern { get; set; } = null!;
    public LineDraw Drawing { get; set; } = null!;

    /// <summary>One for each pattern.</summary>
    public List<Picture> _dots { get; set; } = [];

    [ResourceName("Texture")]
    public List<string> _ballonImages { get; set; } = [];

    public SoundSource _audioSource { get; set; } = null!;
    public List<SoundClip> _balloonDragSounds { get; set; } = [];
    public SoundClip? _balloonIn { get; set; }
    public SoundClip? _balloonPopOut { get; set; }
    public SoundClip? _patternComplete { get; set; }
    public SoundClip? _wrongPattern { get; set; }

    /// <summary>Number of the pattern, from 1.</summary>
    public int _generatedPatternCount { get; private set; }

    public override void SetUp()
    {
        var stored = World.Preferences;
        int played = stored.GetInt(PlayCount);
        stored.SetInt(PlayCount, played + 1);
        stored.SetInt("isHideNewTag_46", 1);
        size = played < GamesWithFour ? 2 : 3;
        Demonstration = new(this, _handHelp, Demonstrate, () => HelpLine.Points = [], isOptional: true);
        StartRoutine(StartGame());
    }

    public override void PlayInstructionSound() => Host.Speak("Complete the pattern", isInstruction: true);

    IEnumerator<Wait> StartGame()
    {
        yield return Wait.Seconds(1);
        while (_generatedPatternCount++ < Patterns)
        {
            yield return Wait.For(StartRoutine(FillBalloonOnGrids()));
            yield return Wait.For(StartRoutine(DrawGeneratedPaths()));
            yield return Wait.For(StartRoutine(_gridOfUserPattern.Enter(() => Play(_balloonIn))));
            (isSolved, Drawing._blockDrawing) = (false, false);
            Demonstration!.Arm();
            yield return Wait.Until(() => isSolved);
            yield return Wait.For(StartRoutine(ClearData()));
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>Both grids show the same balloon at the same place, and none twice.</summary>
    IEnumerator<Wait> FillBalloonOnGrids()
    {
        _ballonImages.Shuffle();
        _gridOfGeneratedPattern.Fill(size, _ballonImages);
        _gridOfUserPattern.Fill(size, _ballonImages);
        _gridOfGeneratedPattern.Line.Tint = _gridOfUserPattern.Line.Tint = drawn;
        _currentSelectedPath = ChoosePattern();
        yield return Wait.Seconds(.5);
        yield return Wait.For(StartRoutine(_gridOfGeneratedPattern.Enter(() => Play(_balloonIn))));
    }

    (int X, int Y)[] ChoosePattern()
    {
        var paths = new PathGenerate(size);
        while (true)
        {
            var (start, end) = (AnyCell(), AnyCell());
            if (start != end && paths.SelectUniqueVertexPaths(start, end, World.Random.Next(size, size + 2)) is { } pattern) return pattern;
        }
    }

    (int X, int Y) AnyCell() => (World.Random.Next(size), World.Random.Next(size));

    IEnumerator<Wait> DrawGeneratedPaths()
    {
        yield return Wait.Seconds(.5);
        var grid = _gridOfGeneratedPattern;
        grid[_currentSelectedPath[0]].PlayAnimation("Balloon_Normal_Scale");
        for (int i = 1; i < _currentSelectedPath.Length; i++)
        {
            var to = grid[_currentSelectedPath[i]];
            grid.Grow(grid.Line, grid[_currentSelectedPath[i - 1]], to, SegmentSeconds);
            yield return Wait.Seconds(SegmentSeconds);
            Reach(to, i);
            yield return Wait.Seconds(1 - SegmentSeconds);
        }
        yield return Wait.Seconds(1);
    }

    /// <summary>A line that is shown has come to its balloon.</summary>
    void Reach(PatternBalloon balloon, int line)
    {
        balloon.PlayAnimation("Balloon_Normal_Scale");
        Play(_balloonDragSounds[line]);
    }

    internal void OnJoined() => Play(_balloonDragSounds[Math.Min(Drawing.Chain.Count, _balloonDragSounds.Count) - 1]);

    /// <summary>The finger has lifted.</summary>
    internal void OnFinished()
    {
        bool isRight = Drawing.ComparePaths(_currentSelectedPath);
        if (isRight) Demonstration!.ArmAfterAnswer();
        else Demonstration!.ArmAfterTry();
        StartRoutine(isRight ? Right() : Wrong());
    }

    IEnumerator<Wait> Right()
    {
        if (_generatedPatternCount == Patterns) Host.SetCorrectCount(Patterns, null);
        foreach (var line in new[] { _gridOfGeneratedPattern.Line, _gridOfUserPattern.Line }) Colour(line, right);
        yield return Wait.Seconds(.5);
        if (_generatedPatternCount == Patterns) yield return Wait.For(StartRoutine(Sing()));
        (_gridOfGeneratedPattern.Line.Points, _gridOfUserPattern.Line.Points) = ([], []);
        CallAfter(.5f, () => Play(_patternComplete));
        foreach (var balloon in Drawing.Chain)
        {
            balloon.PlayAnimation("PopExit_After_Scale");
            World.Effects.Spawn("balloon_Pop1", balloon.Object);
            Play(_balloonPopOut);
            yield return Wait.Seconds(.1);
        }
        Demonstration!.Hide();
        ShowDot(_dots[_generatedPatternCount - 1]);
        if (_generatedPatternCount == Patterns)
        {
            GamePlaySounds.Instance.PlayMotivationSound(0);
            foreach (int side in new[] { -1, 1 }) World.Effects.Spawn("conffitee_Blast", Object, new(side * 480, -260));
        }
        else
        {
            World.Effects.Spawn("conffitee_Blast", Object);
            LionSpineAnimationController.Instance?.RightMatchAnimationWithoutCharacter();
        }
        isSolved = true;
    }

    /// <summary>The last way is a little tune, and the balloons of both sheets hop to it.</summary>
    IEnumerator<Wait> Sing()
    {
        for (int i = 0; i < Hops / _currentSelectedPath.Length * _currentSelectedPath.Length; i++)
        {
            int note = i % _currentSelectedPath.Length;
            Reach(_gridOfGeneratedPattern[_currentSelectedPath[note]], note);
            _gridOfUserPattern[_currentSelectedPath[note]].PlayAnimation("Balloon_Normal_Scale");
            yield return Wait.Seconds(BetweenHops);
        }
    }

    /// <summary>The same pattern stays, and the child tries again as often as it likes.</summary>
    IEnumerator<Wait> Wrong()
    {
        Colour(_gridOfUserPattern.Line, wrong);
        if (Drawing.Chain.Count > 1) yield return Wait.Seconds(.5);
        Play(_wrongPattern);
        foreach (var balloon in Drawing.Chain) balloon.PlayAnimation("Wrong_After_Scale");
        _gridOfUserPattern.Line.Points = [];
        _gridOfUserPattern.Line.KillAnimations();
        _gridOfUserPattern.Line.Tint = drawn;
        Drawing._blockDrawing = false;
    }

    IEnumerator<Wait> ClearData()
    {
        yield return Wait.Seconds(.3);
        StartRoutine(_gridOfUserPattern.Leave());
        yield return Wait.For(StartRoutine(_gridOfGeneratedPattern.Leave()));
    }

    static void Colour(Curve line, Color colour) => line.AnimateColor(colour, .25f);

    static void ShowDot(Picture dot)
    {
        dot.Sprite = "patterns/dot-on";
        dot.Object.PunchScale(new(.5f), .5f, 4);
    }

    void Play(SoundClip? clip) => _audioSource.PlayOneShot(clip);
}
