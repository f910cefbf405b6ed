using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Effects;

/// <summary>
/// Small pictures that fly: confetti, stars, dust. It begins whenever it is shown. Its rectangle is what "all" and "edge" in its file mean; the tint
/// colours the parts that have no colour of their own. It never takes touches.
/// </summary>
public sealed partial class Effect : Graphic
{
    struct Stream
    {
        public Crowd Crowd;
        public double Since;
        public Vector2 Origin;
        public int Sent;
    }

    readonly List<Stream> streams = [];
    readonly List<Speck> specks = [];
    EffectRecipe? recipe;
    EffectPool? pool;
    double time;
    Vector2 lastPlace;

    public Effect() => TakesTouches = false;

    /// <summary>The name of the effect in the files of the folder "Effects".</summary>
    public string? Recipe
    {
        get;
        set
        {
            (field, recipe) = (value, null);
            if (IsRunning) Play();
        }
    }

    /// <summary>Nothing flies any more and nothing will.</summary>
    public bool IsOver => streams.Count == 0 && specks.Count == 0;

    /// <summary>The pool that wants it back when it is over.</summary>
    internal EffectPool? Lender { get; set; }

    EffectPool Pool => pool ??= World.Effects;

    /// <summary>Begins from the start. The first pictures fly in the next frame, so that colour, size and place can be set before.</summary>
    public void Play()
    {
        specks.Clear();
        streams.Clear();
        time = 0;
        lastPlace = Object.CanvasPosition;
        recipe ??= Recipe == null ? null : Pool.Find(Recipe);
        if (recipe != null) Begin(recipe.Crowds, 0, Vector2.Zero);
    }

    /// <summary>Sends nothing new; what is in the air flies on.</summary>
    public void Stop() => streams.Clear();

    /// <summary>What it followed has arrived: it stays behind on something else, and its last pictures fly on there.</summary>
    public void StayOn(SceneObject other)
    {
        Object.SetParent(other, keepPlace: true);
        Stop();
    }

    /// <summary>Back to the pool from which it came.</summary>
    public void Return() => Lender?.Return(this);

    public void ReturnAfter(float seconds) => CallAnew(seconds, Return);

    protected override void OnEnabled() => Play();

    protected override void OnFrame()
    {
        time += World.Clock.Delta;
        EndSpecks();
        Send();
        if (IsOver) Return();
    }

    void Begin(Crowd[] crowds, double since, Vector2 origin)
    {
        foreach (var crowd in crowds) streams.Add(new() { Crowd = crowd, Since = since + crowd.Part.Delay, Origin = origin });
    }

    /// <summary>Keeps the order of those that fly on, or they would change places in front of each other.</summary>
    void EndSpecks()
    {
        int kept = 0;
        for (int i = 0; i < specks.Count; i++)
        {
            var speck = specks[i];
            if (time - speck.Born < speck.Life) specks[kept++] = speck;
            else if (speck.Crowd.Then.Length > 0) Begin(speck.Crowd.Then, speck.Born + speck.Life, EndOf(speck));
        }
        specks.RemoveRange(kept, specks.Count - kept);
    }

    Vector2 EndOf(in Speck speck) => speck.Crowd.Part.Stays ? Object.FromCanvas(speck.At(speck.Life)) : speck.At(speck.Life);

    void Send()
    {
        var (place, delta) = (Object.CanvasPosition, World.Clock.Delta);
        for (int i = 0; i < streams.Count; i++)
        {
            var stream = streams[i];
            var part = stream.Crowd.Part;
            while (stream.Sent < part.Count && stream.Since + part.Over * stream.Sent / part.Count is var born && born <= time)
            {
                var speck = stream.Crowd.Launch(stream.Sent++, born, stream.Origin, Object.Size, Tint, Pool.Chance);
                if (part.Stays) Leave(ref speck, time > born ? (lastPlace - place) * (float)((time - born) / delta) : Vector2.Zero);
                specks.Add(speck);
            }
            if (stream.Sent == part.Count && part.Every > 0) (stream.Since, stream.Sent) = (stream.Since + part.Every, 0);
            streams[i] = stream;
        }
        streams.RemoveAll(static s => s.Sent == s.Crowd.Part.Count);
        lastPlace = place;
    }

    /// <summary>Lets a speck count from the middle of the screen, so that it stays behind when the effect moves on.</summary>
    /// <param name="back">How far the effect was from here when the speck began.</param>
    void Leave(ref Speck speck, Vector2 back)
    {
        var toCanvas = Object.ToCanvas;
        speck.Start = Vector2.Transform(speck.Start, toCanvas) + back;
        speck.Velocity = Vector2.TransformNormal(speck.Velocity, toCanvas);
        speck.Size *= MathF.Sqrt(MathF.Abs(toCanvas.GetDeterminant()));
    }
}
