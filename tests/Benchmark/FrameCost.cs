using System.Diagnostics;

namespace Pemko.Benchmark;

/// <summary>What a frame costs: milliseconds of a quick one, and bytes that have to be collected later.</summary>
readonly record struct FrameCost(double Milliseconds, double Bytes)
{
    internal static FrameCost Of(Action frame, int frames)
    {
        for (int i = 0; i < frames; i++) frame();       // until the compiler has done its best
        var times = new double[frames];
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < frames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            frame();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Array.Sort(times);       // others use the machine too, and they only ever add
        return new(times[frames / 4], (double)bytes / frames);
    }
}
