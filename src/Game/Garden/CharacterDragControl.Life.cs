namespace Pemko.Game.Garden;

public sealed partial class CharacterDragControl
{
    /// <summary>Where he turns: before the house, and before the drawing board, so that nobody walks through a painting.</summary>
    const float WalksFrom = 500, WalksUntil = 810;

    /// <summary>He also turns this far before the edge of what the child sees: friends don't walk away from it.</summary>
    const float TurnsBefore = 240;

    /// <summary>They have at least this much room, also beside a child who paints.</summary>
    const float LeastWalk = 400;

    static readonly Gait
        strollLeft = new(Status.IdleWalkingLeft, 1, "Common/Walk/Pe_Idle_To_Walk_Left", "Common/Walk/Pe_Walk_Left", "Common/Walk/Pe_Walk_Left_R"),
        strollRight = new(Status.IdleWalkingRight, -1, "Common/Walk/Pe_Idle_To_Walk_Right", "Common/Walk/Pe_Walk_Right", "Common/Walk/Pe_Walk_Right_R"),
        skipLeft = new(Status.HappyIdleWalkingLeft, 2, "Common/Happy_Walk/Pe_Idle_To_Happy_Walk_Left", "Common/Happy_Walk/Pe_Happy_Walk_Left", "Common/Happy_Walk/Pe_Happy_Walk_Left_R"),
        skipRight = new(Status.HappyIdleWalkingRight, -2, "Common/Happy_Walk/Pe_Idle_To_Happy_Walk_Right", "Common/Happy_Walk/Pe_Happy_Walk_Right", "Common/Happy_Walk/Pe_Happy_Walk_Right_R");

    /// <summary>Seconds after which Pemko notices that both stand at one place, and goes on.</summary>
    const float Courtesy = 3;

    /// <summary>World units a second that Pemko adds when he walks towards his house.</summary>
    const float Homewards = .2f;

    double since;
    float speed;

    /// <summary>Seconds for which he stands, and then walks.</summary>
    public float IdleTime { get; set; } = 15;

    /// <summary>His next walk is a merry one. They take turns.</summary>
    public bool isHappyWalking { get; set; }

    double Now => World.Clock.Now;

    IEnumerable<string> Live()
    {
        bool hasGreeted = IsZuli && CurrentStatus == Status.Intro;
        (CurrentStatus, since) = (Status.Idle, Now + (hasGreeted ? IdleTime : 0));       // her first walk begins late
        while (true)
        {
            for (int i = 0; i < 4; i++) yield return "Idle";
            yield return "Idle_EB";
            if (!Other.IsSpeaking) Say("Hello4");
            yield return "Front_Hi";
            yield return "Pe_Brave";
            yield return "Idle_New";
        }
    }

    /// <summary>Up and down before the child; if that looks elsewhere, he comes. Left and right in the names are his own.</summary>
    IEnumerable<string> Walk()
    {
        bool isLeft = Place.X < Garden.ViewStart + Garden.ViewWidth / 2, isMerry = isHappyWalking;
        isHappyWalking = !isHappyWalking;
        double end = Now + IdleTime;
        try
        {
            while (Now < end)
            {
                var gait = isMerry ? isLeft ? skipLeft : skipRight : isLeft ? strollLeft : strollRight;
                CurrentStatus = gait.Status;
                yield return gait.Begin;
                speed = (gait.Speed - (isLeft || IsZuli ? 0 : Homewards)) * Unit;
                do yield return gait.Step;
                while (Now < end && !IsAtEnd(isLeft));
                speed = 0;
                yield return gait.End;
                isLeft = !isLeft;
            }
        }
        finally { speed = 0; }
        if (IsInTheWay || IsHidden)
            foreach (var clip in StepAside()) yield return clip;
    }

    bool IsAtEnd(bool isLeft)
    {
        float last = Garden.Content.Size.X - WalksUntil;
        return isLeft
            ? Place.X > MathF.Min(last, Garden.ViewStart + Garden.ViewWidth - TurnsBefore)
            : Place.X < Math.Clamp(Garden.ViewStart + TurnsBefore, WalksFrom, last - LeastWalk);
    }

    protected override void OnFrame()
    {
        if (speed != 0) Object.AnchoredPosition += new System.Numerics.Vector2(speed * World.Clock.Delta, 0);
        if (CurrentStatus == Status.Idle && Now - since >= (IsZuli || !IsInTheWay ? IdleTime : Courtesy) && (IsZuli || GardenEntry.IsCarryingKnown)) Do(Walk());
        ShowArrows();
        if (IsCarried) Carry();
        else if (isFlying) Fly();
    }

    sealed record Gait(Status Status, float Speed, string Begin, string Step, string End);
}
