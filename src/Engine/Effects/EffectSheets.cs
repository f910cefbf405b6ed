using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Effects;

/// <summary>Keeps the pictures of effects as textures, in the sharpness that the window needs.</summary>
sealed class EffectSheets(World world) : IDisposable
{
    /// <summary>A window that is being pulled larger must not draw all pictures anew with every pixel.</summary>
    static readonly float[] scales = [.5f, .75f, 1, 1.5f, 2, 3, 4];

    readonly Dictionary<(EffectRecipe, float), Task<EffectSheet>> sheets = [];
    readonly Backstage backstage = world.Service<Backstage>();

    /// <summary>None while it is being drawn. Nobody misses the first moments of an effect, so the screen doesn't wait for it.</summary>
    public EffectSheet? Find(EffectRecipe recipe)
    {
        var sheet = Begin(recipe);
        if (backstage.IsPatient) Task.WaitAny(sheet);
        return sheet.IsCompleted ? sheet.GetAwaiter().GetResult() : null;
    }

    public Task<EffectSheet> Begin(EffectRecipe recipe)
    {
        int i = Array.FindIndex(scales, scale => scale >= world.View.PixelScale - .01f);
        float scale = scales[i < 0 ? ^1 : i];
        var pictures = world.Pictures;
        return sheets.TryGetValue((recipe, scale), out var sheet) ? sheet : sheets[(recipe, scale)] = backstage.Run(() => new EffectSheet(recipe, pictures, scale));
    }

    public void Dispose()
    {
        foreach (var sheet in sheets.Values)
            if (sheet.IsCompletedSuccessfully) sheet.Result.Dispose();
        sheets.Clear();
    }
}
