using System.Numerics;

namespace Pemko.Game.Outreach.Film;

/// <summary>One shot of the film, on the object that the camera moves. What is seen in it is made shortly before, and goes when it is over.</summary>
public sealed class FilmShot : Component
{
    /// <summary>How far the landscapes go on beyond the sides of the stage.</summary>
    const float Beyond = 200;

    static readonly Vector2 stage = new(1136, 640);

    SceneObject? set;
    Preparation? ready;
    FilmTrack[] tracks = [];
    FilmActor[] actors = [];
    long movedIn;       // a pair of frames

    /// <summary>The template of all that is in it.</summary>
    public string Set { get; set; } = "";

    public float Length { get; set; }

    /// <summary>What the narrator says, and from which second on.</summary>
    public SoundClip? Words { get; set; }
    public float Speaks { get; set; }

    /// <summary>The point in the middle of the picture, from the middle of the stage.</summary>
    public ValueCurve X { get; set; } = null!;
    public ValueCurve Y { get; set; } = null!;
    public ValueCurve Zoom { get; set; } = null!;

    internal bool IsMoving
    {
        set
        {
            foreach (var actor in actors) actor.IsMoving = value;
        }
    }

    internal Preparation Build()
    {
        if (ready != null) return ready;
        set = World.Templates.Create(Set, Object, active: false);
        tracks = [.. set.GetInChildren<FilmTrack>(includeHidden: true)];
        actors = [.. set.GetInChildren<FilmActor>(includeHidden: true)];
        return ready = World.Prepare().Tree(set);
    }

    internal void Strike()
    {
        if (set.Exists()) set.Destroy();
        (set, ready, tracks, actors) = (null, null, [], []);
    }

    internal void Show(float time, bool anew)
    {
        Build();
        set!.Active = true;
        Point(new(X.At(time), Y.At(time)), Zoom.At(time));
        foreach (var track in tracks) track.Show(time);
        foreach (var actor in actors) actor.Show(time, anew);
    }

    /// <summary>The camera mostly creeps by a small part of a pixel. Then it moves in every second frame, since all that it sees must be drawn anew.</summary>
    void Point(Vector2 middle, float zoom)
    {
        var room = Vector2.Max(Vector2.Zero, (stage + new Vector2(2 * Beyond, 0) - Object.Parent!.Size / zoom) / 2);
        var place = -zoom * Vector2.Clamp(middle, -room, room);
        var way = Vector2.Abs(place - Object.AnchoredPosition) + MathF.Abs(zoom - Object.Scale.X) * stage;
        if (World.Clock.FramePair == movedIn && MathF.Max(way.X, way.Y) * World.View.PixelScale < 1) return;
        (Object.Scale, Object.AnchoredPosition, movedIn) = (new(zoom), place, World.Clock.FramePair);
    }
}
