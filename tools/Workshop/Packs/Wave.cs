using System.Text;
using Pemko.Engine.Sound;

namespace Pemko.Workshop.Packs;

/// <summary>A sound as plain samples of 16 bits, the channels taking turns, and the file of it that every program reads.</summary>
sealed record Wave(int Channels, int Rate, short[] Samples)
{
    const int HeadBytes = 44, FormatBytes = 16, BytesOfSample = 2, ChannelsAt = 22, RateAt = 24;

    public double Seconds => Samples.Length / (double)(Rate * Channels);

    public static Wave Of(SoundClip clip)
    {
        using var samples = clip.Open();
        var (all, part) = (new List<short>(), new float[4096]);
        for (int count; (count = samples.Read(part)) > 0;)
            foreach (float sample in part.AsSpan(0, count)) all.Add((short)Math.Clamp(sample * short.MaxValue, short.MinValue, short.MaxValue));
        return new(samples.Channels, samples.Rate, [.. all]);
    }

    public byte[] Write()
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file, Encoding.ASCII);
        int bytes = Samples.Length * BytesOfSample;
        writer.Write("RIFF"u8);
        writer.Write(HeadBytes - 8 + bytes);
        writer.Write("WAVEfmt "u8);
        writer.Write(FormatBytes);
        writer.Write((short)1);         // plain samples
        writer.Write((short)Channels);
        writer.Write(Rate);
        writer.Write(Rate * Channels * BytesOfSample);
        writer.Write((short)(Channels * BytesOfSample));
        writer.Write((short)(8 * BytesOfSample));
        writer.Write("data"u8);
        writer.Write(bytes);
        foreach (short sample in Samples) writer.Write(sample);
        return file.ToArray();
    }

    /// <summary>None when the file is something else.</summary>
    public static Wave? Read(byte[] file)
    {
        if (file.Length < HeadBytes || !file.AsSpan().StartsWith("RIFF"u8)) return null;
        var wave = new Wave(BitConverter.ToInt16(file, ChannelsAt), BitConverter.ToInt32(file, RateAt), new short[(file.Length - HeadBytes) / BytesOfSample]);
        Buffer.BlockCopy(file, HeadBytes, wave.Samples, 0, wave.Samples.Length * BytesOfSample);
        return wave;
    }
}
