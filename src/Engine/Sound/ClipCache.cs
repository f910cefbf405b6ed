namespace Pemko.Engine.Sound;

/// <summary>Keeps short clips decoded, so that a click sounds at once and costs nothing the second time. Those unheard for longest go first.</summary>
public sealed class ClipCache(int capacity = 6_000_000)
{
    const float ShortClip = 3;

    readonly Dictionary<SoundClip, Entry> entries = [];
    long uses;
    int total;

    /// <param name="from">Seconds into the clip.</param>
    public ISamples Open(SoundClip clip, double from = 0)
    {
        if (clip.Length > ShortClip) return clip.Open(from);
        if (!entries.TryGetValue(clip, out var entry))
        {
            entries[clip] = entry = Decode(clip);
            total += entry.Samples.Length;
        }
        entry.LastUse = ++uses;
        while (total > capacity && entries.Count > 1) ForgetOldest();
        return new Reader(entry, from);
    }

    static Entry Decode(SoundClip clip)
    {
        using var samples = clip.Open();
        var all = new float[(int)(clip.Length * samples.Rate + 1) * samples.Channels];
        int count = 0;
        while (samples.Read(all.AsSpan(count)) is > 0 and var more) count += more;
        return new(all[..count], samples.Rate, samples.Channels);
    }

    void ForgetOldest()
    {
        var oldest = entries.MinBy(e => e.Value.LastUse);
        entries.Remove(oldest.Key);
        total -= oldest.Value.Samples.Length;
    }

    sealed record Entry(float[] Samples, int Rate, int Channels)
    {
        public long LastUse { get; set; }
    }

    sealed class Reader(Entry entry, double from) : ISamples
    {
        int at = Math.Min((int)(from * entry.Rate) * entry.Channels, entry.Samples.Length);

        public int Rate => entry.Rate;
        public int Channels => entry.Channels;

        public int Read(Span<float> into)
        {
            int count = Math.Min(into.Length, entry.Samples.Length - at);
            entry.Samples.AsSpan(at, count).CopyTo(into);
            at += count;
            return count;
        }

        public void Dispose() { }
    }
}
