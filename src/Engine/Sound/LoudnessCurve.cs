namespace Pemko.Engine.Sound;

/// <summary>How loud a clip is at each moment, noted while it is decoded: mouths move by it, and the output leaves head room.</summary>
sealed class LoudnessCurve(double seconds)
{
    const int WindowsPerSecond = 50, WindowsAhead = 3;

    /// <summary>Speech is on average a tenth of what fits into a sample; a shout should open the mouth wide.</summary>
    const float FullVoice = 0.25f;

    const float UsualPeak = 0.6f;

    readonly (float Mean, float Peak)[] windows = new (float, float)[(int)(seconds * WindowsPerSecond) + 1];
    int window, count;
    float squares, peak;

    public bool IsComplete { get; private set; }

    public float LoudnessAt(double time) => Math.Min(1, windows[IndexOf(time)].Mean / FullVoice);

    /// <summary>The highest sample of the next moments; what is not decoded yet is taken for a lively effect.</summary>
    public float PeakFrom(double time)
    {
        int first = IndexOf(time), last = Math.Min(first + WindowsAhead, windows.Length);
        float highest = !IsComplete && last > window ? UsualPeak : 0;
        for (int i = first; i < last; i++) highest = Math.Max(highest, windows[i].Peak);
        return highest;
    }

    /// <summary>Takes the next piece; an empty one ends the curve.</summary>
    public void Add(ReadOnlySpan<float> samples, int samplesPerSecond)
    {
        if (IsComplete) return;
        int size = samplesPerSecond / WindowsPerSecond;
        foreach (float sample in samples)
        {
            squares += sample * sample;
            peak = Math.Max(peak, Math.Abs(sample));
            if (++count == size) Close();
        }
        if (!samples.IsEmpty) return;
        if (count > 0) Close();
        IsComplete = true;
    }

    int IndexOf(double time) => Math.Clamp((int)(time * WindowsPerSecond), 0, windows.Length - 1);

    void Close()
    {
        if (window < windows.Length) windows[window++] = (MathF.Sqrt(squares / count), peak);
        (count, squares, peak) = (0, 0, 0);
    }
}
