namespace Pemko.Game.Characters;

/// <summary>To the next activity he walks, flies, runs or rides, each in turn. The landscape passes; he stays where he is.</summary>
public sealed partial class LionSpineAnimationController
{
    const int Steps = 8;

    /// <summary>Seconds after his landing; then he takes it off.</summary>
    const float UntilFanStands = .5f;

    static readonly ValueCurve walking = Pace(.06f, .1f), flying = Pace(.3f, .4f), running = Pace(.1f, .36f), skating = Pace(.1f, .5f);

    /// <summary>His feet have left the place.</summary>
    bool isOnTheWay;

    /// <summary>1 to 4: how he goes next.</summary>
    public int LionTransationCount { get; private set; }

    /// <summary>Seconds that the landscape takes to pass.</summary>
    public float LionTransationTime => LionTransationCount == 1 ? 4.5f : 2.5f;

    /// <summary>How it passes, from 0 to 1: as fast as his feet, his wings or his wheels carry him.</summary>
    public ValueCurve LionTransationPace => LionTransationCount switch { 2 => flying, 3 => running, 4 => skating, _ => walking };

    public void UpdateLionTransitionAnimationId() => LionTransationCount = LionTransationCount % 4 + 1;

    /// <summary>He stops dancing and sets off. When this is over the landscape begins to move.</summary>
    public IEnumerator<Wait> LionTransation()
    {
        if (!IsSeen) yield break;
        isOnTheWay = false;
        Do(AnimationState.Transacrion, GetReady().Concat(Travel()));
        yield return Wait.Until(() => isOnTheWay || AnimationState != AnimationState.Transacrion);
    }

    /// <summary>The dust under his feet when he stops.</summary>
    public void SkidParticle() => World.Effects.Spawn("dust_skid", Object).ReturnAfter(2);

    /// <summary>He ends his dance, or comes back from where he was.</summary>
    IEnumerable<string> GetReady()
    {
        if (IsAway)
        {
            StepIn();
            yield return "Screen_Entry";
        }
        else if (Dance.Of(Skeleton.Current) is { } dance) yield return dance.Reverse;
    }

    /// <summary>Steady, but for the parts of the time in which he gathers speed and slows down.</summary>
    static ValueCurve Pace(float start, float stop)
    {
        float speed = 1 / (1 - (start + stop) / 2);
        return new(new(0, 0), new(start, speed * start / 2, Ease.QuadIn), new(1 - stop, 1 - speed * stop / 2, Ease.Linear), new(1, 1, Ease.QuadOut));
    }

    IEnumerable<string> Travel()
    {
        var way = LionTransationCount switch { 2 => Fly(), 3 => Run(), 4 => Skate(), _ => Walk() };
        foreach (var animation in way) yield return animation;
        AnimationState = AnimationState.Normal;
    }

    IEnumerable<string> Walk()
    {
        isOnTheWay = true;
        yield return "N/Pe_N_Fun_Walk_P";
        (Source.Clip, Source.Loop) = (Jump_Walk, true);
        Source.Play();
        try
        {
            for (int i = 0; i < Steps; i++) yield return "N/Pe_N_Fun_Walk";
            yield return "N/Pe_N_Fun_Walk_R";
        }
        finally { Source.Stop(); }
    }

    IEnumerable<string> Fly()
    {
        Sound(FanInOutSound);
        (Source.Clip, Source.Loop) = (FanSound, true);
        Source.Play();
        try
        {
            yield return "Fan_On_Head_Step_1";
            isOnTheWay = true;
            Call(VoiceWhileHelicopter, .12f);
            yield return "Fan_On_Head_Step_2";
            CallAfter(UntilFanStands, StopFan);
            yield return "Fan_On_Head_Step_3";
        }
        finally
        {
            CancelCall(StopFan);
            StopFan();
        }
    }

    void StopFan() => Source.Stop();

    IEnumerable<string> Run()
    {
        Sound(LionRun1, .1f);
        Sound(SkidSound, 1.6f);
        CallAfter(1.58f, SkidParticle);
        isOnTheWay = true;
        yield return "Running_Animation";
    }

    IEnumerable<string> Skate()
    {
        yield return "Skateboard_1";
        isOnTheWay = true;
        Sound(SkateBoardSound);
        yield return "Skateboard_2";
        yield return "Skateboard_2";
        yield return "Skateboard_3";
    }
}
