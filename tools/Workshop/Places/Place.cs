using Pemko.Engine.Resources.Data;

namespace Pemko.Workshop.Places;

/// <summary>
/// What the rooms or the garden are made of, as the art tells it. All numbers are units of the stage, and y grows downwards from its upper edge; x counts from
/// the middle of a room, and from the left end of the garden.
/// </summary>
/// <param name="Rooms">Where each lies in the strip, and its background.</param>
/// <param name="Lines">The grounds on which friends stand, from back to front.</param>
sealed record Place(
    Dictionary<string, Thing> Things, Dictionary<string, DataNode>? Rooms = null, float[]? Size = null, Dictionary<string, float>? Lines = null)
{
    public static Place Read(string name)
    {
        var file = Path.Combine(Project.Root, "tools/Workshop/art/places", name + ".json");
        return DataFile.Read(file, File.ReadAllText(file)).As<Place>();
    }
}

/// <param name="Shadow">Middle and half sizes of an oval on the ground.</param>
/// <param name="Always">The motion that it makes as long as nobody does anything to it.</param>
/// <param name="Answers">A child taps it.</param>
/// <param name="IsToy">Friends play with it, so it has a template of its own.</param>
/// <param name="IsFlat">Friends walk over it.</param>
/// <param name="IsFar">It lies behind all others, wherever its foot is.</param>
/// <param name="About">For people.</param>
sealed record Thing(
    float X, float Y, Part[] Parts, float Scale = 1, float[]? Shadow = null, Dictionary<string, Motion>? Motions = null,
    bool Hidden = false, string? Always = null, bool Answers = false, bool IsToy = false, bool IsFlat = false, bool IsFar = false, string? About = null);

/// <param name="Name">The object's.</param>
/// <param name="Picture">None: a place for a friend, or for what the game puts there, between the parts that are drawn before and after it.</param>
/// <param name="On">The part with which it moves and from whose joint its place counts.</param>
/// <param name="R">Degrees clockwise.</param>
/// <param name="Size">Of such a place; it begins at its upper left corner.</param>
sealed record Part(
    string Name, float X, float Y, string? Picture = null, float R = 0, float S = 1, string? On = null, bool Hidden = false, bool Flip = false, bool Answers = false, float[]? Size = null);

/// <param name="Tracks">"head.r" turns the part, "head.o" fades it, "head" alone shows other pictures: "" none, "usual" its own.</param>
sealed record Motion(float Length, Dictionary<string, DataNode> Tracks, bool Loop = false, DataNode[]? Events = null);
