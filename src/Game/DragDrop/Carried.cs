using System.Numerics;

namespace Pemko.Game.DragDrop;

/// <summary>
/// What hangs on the finger while a piece is dragged: a picture of the piece, a little larger, that swings along with each movement over a soft shadow.
/// </summary>
public sealed class Carried : Component
{
    internal const float Larger = 1.12f, HomeSeconds = .18f;

    const float GrowSeconds = .15f, GrowMuchSeconds = .3f, CatchUp = 18, MostTilt = 14, TiltBySpeed = .014f, TiltFollows = 9;

    Vector2 finger, behind, before;
    float grown;

    public SceneObject Shadow { get; set; } = null!;

    /// <summary>What is seen. None in the template: a picture of the piece.</summary>
    public SceneObject Look { get; set; } = null!;

    /// <param name="larger">than it lies there</param>
    internal void Take(SceneObject piece, Vector2 canvasPoint, float larger = Larger)
    {
        piece.Get<Group>()?.KillAnimations();       // it may still be on its way home
        Object.CanvasPosition = piece.CanvasMiddle;
        if (Look == null)
        {
            Look = piece.CopyLook(Object);
            Look.Need<Group>().Opacity = 1;
        }
        var size = Look.Size * Look.Scale * larger;
        Look.AnimateScale(Look.Scale * larger, larger > Larger ? GrowMuchSeconds : GrowSeconds).Ease(Ease.BackOut);
        Shadow.Size = new Vector2(.8f, .18f) * size;
        Shadow.AnchoredPosition = new(0, -size.Y * .55f);
        (finger, behind, before, grown) = (canvasPoint, Object.CanvasPosition - canvasPoint, canvasPoint, ScaleOf(piece) * larger);
    }

    internal void Follow(Vector2 canvasPoint)
    {
        finger = canvasPoint;
        Object.CanvasPosition = finger + behind;
    }

    /// <summary>It was let go beside its place. The piece can be taken again already, but isn't seen twice: it appears while this arrives.</summary>
    internal void GlideHome(SceneObject piece)
    {
        Enabled = false;
        Look.AnimateRotation(0, HomeSeconds);
        Object.AnimateScale(ScaleOf(piece) / grown, HomeSeconds);
        Object.AnimateOpacity(0, HomeSeconds).Ease(Ease.ExpoIn);
        Object.AnimateCanvasPosition(piece.CanvasMiddle, HomeSeconds).Ease(Ease.QuadOut).OnComplete(Object.Destroy);
        var group = piece.Need<Group>();
        group.Opacity = 0;
        group.AnimateOpacity(1, HomeSeconds).Ease(Ease.QuadIn);
    }

    /// <summary>On the canvas: a piece that was taken while it popped up has grown meanwhile.</summary>
    static float ScaleOf(SceneObject piece) => new Vector2(piece.ToCanvas.M11, piece.ToCanvas.M12).Length();

    /// <summary>The piece was not touched in its middle: it slides under the finger instead of jumping there.</summary>
    protected override void OnFrame()
    {
        float delta = (float)World.Clock.Delta;
        behind *= MathF.Exp(-CatchUp * delta);
        Object.CanvasPosition = finger + behind;
        float speed = delta > 0 ? (finger.X - before.X) / delta : 0;
        before = finger;
        float tilt = Math.Clamp(-speed * TiltBySpeed, -MostTilt, MostTilt);
        Look.Rotation += (tilt - Look.Rotation) * (1 - MathF.Exp(-TiltFollows * delta));
    }
}
