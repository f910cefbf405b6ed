using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Effects;

/// <summary>Keeps the pictures of effects as textures, in the sharpness that the window needs.</summary>
sealed class EffectSheets(World world) : IDisposable
{
    /// <summary>A window that is being pulled larger must not draw all pictures anew with every pixel.</summary>
    static readonly float[] scales = [.5f, .75f, 1, 1.5f, 2, 3, 4];

    readonly Dictionary<(EffectRecipe, float, GRRecordingContext?), EffectSheet> sheets = [];

    public EffectSheet Find(EffectRecipe recipe, GRRecordingContext? gpu)
    {
        int i = Array.FindIndex(scales, scale => scale >= world.View.PixelScale - .01f);
        var key = (recipe, scales[i < 0 ? ^1 : i], gpu);
        return sheets.TryGetValue(key, out var sheet) ? sheet : sheets[key] = new(recipe, world.Pictures, key.Item2, gpu);
    }

    public void Dispose()
    {
        foreach (var sheet in sheets.Values) sheet.Dispose();
        sheets.Clear();
    }
}
