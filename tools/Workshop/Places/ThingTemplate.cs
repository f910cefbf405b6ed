using static Pemko.Workshop.Places.TemplateText;

namespace Pemko.Workshop.Places;

/// <summary>Writes a thing as an object with its shadow, its parts from back to front, and places for friends between them.</summary>
/// <param name="isPassed">Fingers pass through it, but for what answers them.</param>
sealed class ThingTemplate(DrawnPictures pictures, bool isPassed)
{
    /// <param name="name">As the art has it: "own/Teddy", "FrontTree 2".</param>
    /// <param name="at">Where it lies, if that is told here.</param>
    public void Write(TemplateText text, int depth, string name, Thing thing, string at = "")
    {
        var outline = Outline.Of(thing, pictures);
        var settings = Size(outline.Size) + (outline.Anchor == "middle" ? "" : $" pivot={outline.Pivot}") + (thing.Scale == 1 ? "" : $" scale={Number(thing.Scale)}");
        text.Line(depth, Quoted(ObjectName(name)) + at + settings + (thing.Hidden ? " hidden" : ""));
        if (thing.Motions != null) text.Line(depth + 1, $"+ StateMachine Clips={pictures.Pack}/{name.Replace(" ", "")}");
        if (isPassed && (thing.Answers || thing.IsToy)) text.Line(depth + 1, "+ TouchArea");
        var anchor = outline.Anchor == "middle" ? "" : $" anchor={outline.Anchor}";
        if (thing.Shadow is [var x, var y, var halfWidth, var halfHeight])
        {
            text.Line(depth + 1, $"Shadow{anchor}{At(x, y)} size={Number(halfWidth * 2)}x{Number(halfHeight * 2)}");
            text.Line(depth + 2, "+ Shape IsEllipse=yes Tint=#3f282021 TakesTouches=no");
        }
        foreach (var part in thing.Parts.Where(part => part.On == null)) Write(text, depth + 1, thing, part, anchor);
    }

    /// <summary>Several things share a name; the art tells them apart by the room before it or a number behind it.</summary>
    public static string ObjectName(string name) => name[(name.LastIndexOf('/') + 1)..].Split(' ')[0];

    public void Write(TemplateText text, int depth, Thing thing, Part part, string anchor)
    {
        if (part.Picture == null)
        {
            text.Line(depth, part.Name + anchor + At(part.X, part.Y) + (part.Size is [var width, var height] ? $" size={Number(width)}x{Number(height)} pivot=0,1" : ""));
            return;
        }
        var drawn = pictures[part.Picture];
        text.Line(depth, Quoted(part.Name) + anchor + $"{At(part.X, part.Y)} pivot={(drawn.Pivot is [0, 0] ? "0,1" : "joint")}"
            + (part.S == 1 && !part.Flip ? "" : part.Flip ? $" scale={Number(-part.S)},{Number(part.S)}" : $" scale={Number(part.S)}")
            + (part.R == 0 ? "" : $" turn={Number(-part.R)}") + (part.Hidden ? " hidden" : ""));
        text.Line(depth + 1, $"+ Picture Sprite={Quoted($"{pictures.Pack}/{part.Picture}")}{(isPassed && !part.Answers ? " TakesTouches=no" : "")}");
        var joint = $" anchor={JointOf(drawn)}";
        foreach (var child in thing.Parts.Where(child => child.On == part.Name)) Write(text, depth + 1, thing, child, joint);
    }

    static string JointOf(Drawn drawn)
    {
        var (x, y) = (Number(drawn.Pivot[0] / drawn.Size[0]), Number(1 - drawn.Pivot[1] / drawn.Size[1]));
        return $"{x},{y},{x},{y}";
    }
}
