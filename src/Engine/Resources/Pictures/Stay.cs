using Pemko.Engine.Time;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>The time that something spends on screen at one scale. What grows or shrinks right now isn't worth being drawn anew for each; what rests is.</summary>
/// <param name="begin">The frame in which it was first drawn at this scale.</param>
sealed class Stay(float scale, long begin)
{
    const int RestingFrames = 8;

    long last;

    public float Scale => scale;

    public bool IsOver(long frame) => last < frame - GameClock.FramesInPair;

    /// <summary>To be asked in each frame in which it is drawn.</summary>
    public bool Rests(long frame)
    {
        last = frame;
        return frame - begin >= RestingFrames;
    }
}
