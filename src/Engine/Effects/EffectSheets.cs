using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Effects;

/// <summary>Keeps the pictures of effects as textures, in the sharpness that the window needs, for as long as they fly now and then.</summary>
sealed class EffectSheets : IDisposable
{
    const double SecondsKept = 60, SecondsOutdatedKept = 2;

    sealed record Kept(Task<EffectSheet> Sheet)
    {
        public double LastUsed { get; set; }
    }

    /// <summary>A window that is being pulled larger must not draw all pictures anew with every pixel.</summary>
    static readonly float[] scales = [.5f, .75f, 1, 1.5f, 2, 3, 4];

    readonly World world;
    readonly Dictionary<(EffectRecipe Recipe, float Scale), Kept> sheets = [];
    readonly Backstage backstage;

    public EffectSheets(World world)
    {
        (this.world, backstage) = (world, world.Service<Backstage>());
        world.AddStep(FramePhase.FrameEnd, DropUnused);
    }

    float Scale => scales[Array.FindIndex(scales, scale => scale >= world.View.PixelScale - .01f) is >= 0 and var found ? found : ^1];

    /// <summary>None while it is being drawn. Nobody misses the first moments of an effect, so the screen doesn't wait for it.</summary>
    public EffectSheet? Find(EffectRecipe recipe)
    {
        var sheet = Begin(recipe);
        if (backstage.IsPatient) Task.WaitAny(sheet);
        return sheet.IsCompleted ? sheet.GetAwaiter().GetResult() : null;
    }

    public Task<EffectSheet> Begin(EffectRecipe recipe)
    {
        var (scale, pictures) = (Scale, world.Pictures);
        if (!sheets.TryGetValue((recipe, scale), out var kept)) sheets[(recipe, scale)] = kept = new(backstage.Run(() => new EffectSheet(recipe, pictures, scale)));
        kept.LastUsed = world.Clock.Now;
        return kept.Sheet;
    }

    void DropUnused()
    {
        foreach (var (key, kept) in sheets)
        {
            if (!kept.Sheet.IsCompleted || world.Clock.Now - kept.LastUsed < (key.Scale == Scale ? SecondsKept : SecondsOutdatedKept)) continue;
            sheets.Remove(key);
            if (kept.Sheet.IsCompletedSuccessfully) kept.Sheet.Result.Dispose();
        }
    }

    public void Dispose()
    {
        foreach (var kept in sheets.Values)
            if (kept.Sheet.IsCompletedSuccessfully) kept.Sheet.Result.Dispose();
        sheets.Clear();
    }
}
