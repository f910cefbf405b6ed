using Pemko.Engine.Resources.Pictures;
using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Skeletons;

/// <summary>The pictures of a rig, drawn once for each size at which the character stands on screen.</summary>
sealed class RigArt(Rig rig, Func<string, Stream?> open, World world) : IDisposable
{
    /// <summary>Drawn larger than this, an atlas that was made for a smaller one is seen as such even in motion.</summary>
    const float MostBlur = 1.7f;

    const int MostUnusedFrames = 1800;

    /// <summary>The same for one that was made for another size of the window.</summary>
    const int MostOutdatedFrames = 120;

    readonly SKPicture?[] drawings = new SKPicture?[rig.Pictures.Length];
    readonly List<RigAtlas> atlases = [];
    readonly List<Stay> waiting = [];       // sizes that characters have without an atlas for them
    readonly Backstage backstage = world.Service<Backstage>();
    RigAtlas? next;     // is being drawn
    bool isDrawn;
    long frame;         // only those in which one is drawn: a slow machine doesn't draw all

    /// <summary>Most characters come to stand at this size or a larger one.</summary>
    float Usual => Step(world.View.PixelScale * rig.Scale * .7f);

    /// <param name="pixelScale">Device pixels a unit of the character.</param>
    /// <returns>None as long as the character isn't drawn.</returns>
    public RigAtlas? At(float pixelScale, GRRecordingContext? gpu)
    {
        float wanted = Step(pixelScale);
        var atlas = Nearest(wanted, gpu);
        if (atlas == null) atlas = Make(Math.Max(wanted, Usual), isMissed: true);
        else if (atlas.Scale != wanted && (backstage.IsPatient || wanted > atlas.Scale * MostBlur || Rests(wanted))) atlas = Make(wanted, backstage.IsPatient) ?? atlas;
        atlas?.See(gpu);
        if (atlas?.Scale != wanted) world.Pictures.Drafts++;        // it will be sharper
        isDrawn = true;
        return atlas;
    }

    /// <summary>Draws the character before it is needed, and tells whether it is there.</summary>
    public bool IsReadyAt(float pixelScale)
    {
        float wanted = Step(pixelScale);
        return atlases.Exists(one => one.Scale >= wanted) || Make(Math.Max(wanted, Usual), isMissed: false) != null;
    }

    public void EndFrame()
    {
        if (isDrawn) frame++;
        isDrawn = false;
        if (waiting.Count > 0) waiting.RemoveAll(one => one.IsOver(frame));
        for (int i = atlases.Count - 1; i >= 0; i--)
        {
            atlases[i].EndFrame();
            if (atlases[i].UnusedFrames < (atlases[i].WindowScale == world.View.PixelScale ? MostUnusedFrames : MostOutdatedFrames)) continue;
            atlases[i].Dispose();
            atlases.RemoveAt(i);
        }
    }

    /// <summary>Sizes a few hundredths apart share an atlas; it is never smaller than what is seen.</summary>
    static float Step(float scale) => MathF.Pow(2, MathF.Ceiling(MathF.Log2(Math.Max(scale, .05f)) * 8 - .01f) / 8);

    bool Rests(float wanted)
    {
        var stay = waiting.Find(one => one.Scale == wanted);
        if (stay == null) waiting.Add(stay = new(wanted, frame));
        return stay.Rests(frame);
    }

    RigAtlas? Nearest(float wanted, GRRecordingContext? gpu)
    {
        RigAtlas? best = null;
        foreach (var atlas in atlases)
            if ((atlas.Gpu == gpu || !atlas.IsSeen) && (best == null || Difference(atlas) < Difference(best))) best = atlas;
        return best;

        float Difference(RigAtlas atlas) => atlas.Scale < wanted ? wanted / atlas.Scale * 1.3f : atlas.Scale / wanted;
    }

    /// <returns>None while it is being drawn.</returns>
    RigAtlas? Make(float scale, bool isMissed)
    {
        if (next == null || next.Scale != scale && backstage.IsPatient) next = new(rig, Drawing, scale, backstage) { WindowScale = world.View.PixelScale };
        if (next is not { } made || !made.IsDrawn(isMissed)) return null;
        atlases.Add(made);
        next = null;
        return made;
    }

    /// <summary>Called by several threads at once, each for other pictures.</summary>
    SKPicture Drawing(int picture) => drawings[picture] ??= Read(rig.Pictures[picture].File);

    /// <summary>A thing that can't be read must not make the character vanish.</summary>
    SKPicture Read(string file)
    {
        try
        {
            using var stream = open(file) ?? throw new FileNotFoundException("it is missing");
            return SvgReader.Read(stream);
        }
        catch (Exception error) when (error is IOException or FormatException or System.Xml.XmlException)
        {
            world.Log.ErrorOnce($"The picture \"{file}\" of \"{rig.Name}\" can't be drawn: {error.Message}");
            using var empty = new SKPictureRecorder();
            empty.BeginRecording(SKRect.Create(1, 1));
            return empty.EndRecording();
        }
    }

    public void Dispose()
    {
        foreach (var atlas in atlases) atlas.Dispose();
        foreach (var drawing in drawings) drawing?.Dispose();
        atlases.Clear();
    }
}
