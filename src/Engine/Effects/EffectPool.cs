using System.Numerics;
using Pemko.Engine.Motion;
using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Effects;

/// <summary>
/// Lends out effects by name: <c>pool.Spawn("confetti", on: board)</c>. They come back when they are over or when told to, and are lent out again. One
/// that dies with the board on which it lies is simply not there any more.
/// </summary>
public sealed class EffectPool : IDisposable
{
    readonly Task<EffectBook> book;
    readonly EffectSheets sheets;
    readonly Dictionary<string, Queue<Effect>> resting = [];

    internal EffectPool(World world)
    {
        book = world.Service<Backstage>().Run(() => new EffectBook(world));
        sheets = new(world);
        Root = new("Effects", world.Root, active: false) { KeepsAlive = true };
    }

    /// <summary>Where effects rest, unseen.</summary>
    public SceneObject Root { get; }

    /// <summary>All effects that can be spawned.</summary>
    public IEnumerable<string> Names => book.Result.Names;

    /// <summary>Confetti never takes a number from the game's own random source, so that a seed repeats a game whatever flies in it.</summary>
    internal Random Chance { get; } = new(1);

    internal Quads Quads { get; } = new();

    /// <summary>Begins an effect in the middle of an object and as large as that, or at a place seen from there.</summary>
    public Effect Spawn(string name, SceneObject? on = null, Vector2 at = default)
    {
        var effect = Take(name);
        var o = effect.Object;
        o.Name = name;
        o.SetParent(on, keepPlace: false);
        o.Stretch();
        (o.Pivot, o.AnchoredPosition, o.Scale, o.Rotation) = (new(.5f), at, Vector2.One, 0);
        (effect.Tint, effect.Enabled, o.Active) = (Drawing.Color.White, true, true);
        return effect;
    }

    /// <summary>Takes an effect back at once. One that is back already, or gone, stays as it is.</summary>
    public void Return(Effect? effect)
    {
        if (!effect.Exists() || effect.Object.Parent == Root || effect.Recipe == null || effect.Lender != this) return;
        effect.CancelCall(effect.Return);
        effect.Object.KillAnimations();
        effect.Object.Active = false;
        effect.Object.SetParent(Root, keepPlace: false);
        RestingOf(effect.Recipe).Enqueue(effect);
    }

    public void Dispose() => sheets.Dispose();

    internal EffectRecipe? Find(string name) => book.Result.Find(name);

    internal EffectSheet? SheetFor(EffectRecipe recipe) => sheets.Find(recipe);

    /// <summary>Draws the pictures of an effect before it is needed, and tells whether that is done.</summary>
    internal bool IsReady(string name) => book.IsCompleted && (Find(name) is not { } recipe || sheets.Begin(recipe).IsCompleted);

    Effect Take(string name)
    {
        var queue = RestingOf(name);
        while (queue.TryDequeue(out var resting))
            if (resting.Exists()) return resting;
        var effect = new SceneObject(name, Root, active: false) { IsGuest = true }.Add<Effect>();
        (effect.Recipe, effect.Lender, effect.IsClipped) = (name, this, false);       // sparks fly beyond what they lie on
        return effect;
    }

    Queue<Effect> RestingOf(string name) => resting.TryGetValue(name, out var queue) ? queue : resting[name] = new();
}
