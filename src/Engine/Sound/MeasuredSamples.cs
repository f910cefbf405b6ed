namespace Pemko.Engine.Sound;

/// <summary>Notes how loud a clip is while somebody reads it.</summary>
sealed class MeasuredSamples(ISamples samples, LoudnessCurve loudness) : ISamples
{
    public int Rate => samples.Rate;
    public int Channels => samples.Channels;

    public int Read(Span<float> into)
    {
        int count = samples.Read(into);
        loudness.Add(into[..count], Rate * Channels);
        return count;
    }

    public void Dispose() => samples.Dispose();
}
