using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>How its textures come and go.</summary>
public sealed partial class PictureAsset
{
    /// <summary>A texture that is being drawn, and the frame in which that began.</summary>
    sealed record Draft(float Scale, Task<SKImage> Image, long Begun);

    /// <summary>What it takes, also what is drawn ahead and wasn't shown yet.</summary>
    internal long Bytes => Renditions.Sum(rendition => rendition.Bytes) + (draft is { Image.IsCompletedSuccessfully: true } done ? done.Image.Result.Info.BytesSize64 : 0);

    /// <param name="isMissed">The picture on screen waits for it.</param>
    /// <returns>None while it is being drawn.</returns>
    Rendition? Draw(float scale, GRRecordingContext? gpu, bool isMissed)
    {
        if (isMissed && draft is { } other && other.Scale != scale && library.Backstage.IsPatient)
        {
            library.Backstage.Has(other.Image);
            TakeDraft(gpu);
        }
        var begun = Begin(scale);
        if (isMissed) library.Backstage.Has(begun.Image);
        return TakeDraft(gpu);
    }

    Draft Begin(float scale) => draft ??= new(scale, library.Backstage.Run(() => Source.Draw(scale)), library.Frame);

    Rendition? TakeDraft(GRRecordingContext? gpu)
    {
        if (draft is not { Image.IsCompleted: true } done) return null;
        draft = null;
        var rendition = Rendition.Of(Finish(done.Image), done.Scale, gpu);
        rendition.LastUsed = library.Frame;
        Renditions.Add(rendition);
        library.HasGrown = true;
        return rendition;
    }

    /// <summary>A file that has gone or broken since it was first read leaves an empty place.</summary>
    SKImage Finish(Task<SKImage> image)
    {
        try { return image.GetAwaiter().GetResult(); }
        catch (Exception error)
        {
            library.TellDamaged(Name, error);
            return PictureTexture.Empty();
        }
    }

    /// <summary>The window may never have its old size again. What is shown now and then keeps the texture that it had last, unless it is one of many.</summary>
    internal void DropOldSizes(long before)
    {
        long latest = 0;
        foreach (var one in Renditions) latest = Math.Max(latest, one.LastUsed);
        long kept = library.IsOneOfMany(Name) ? before : Math.Min(before, latest);
        for (int i = Renditions.Count - 1; i >= 0; i--)
        {
            if (Renditions[i].LastUsed >= kept) continue;
            Renditions[i].Dispose();
            Renditions.RemoveAt(i);
        }
        if (latest >= before) return;
        source = null;
        if (draft is { Image.IsCompletedSuccessfully: true } && draft.Begun < before) TakeDraft(null)!.LastUsed = 0;
    }

    internal void Dispose()
    {
        foreach (var rendition in Renditions) rendition.Dispose();
    }
}
