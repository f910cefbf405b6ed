using static Pemko.Workshop.Places.TemplateText;

namespace Pemko.Workshop.Places;

/// <summary>
/// A template for each room, and one for the bar below them. Pemko's own comes last in the strip, since it brings the walls on both sides. In a room "Friends" is the place for characters: few things stand before them.
/// </summary>
sealed class RoomTemplates(Place place)
{
    const string Pack = "pemkoroomrewamp", Bar = "own/PemkoRoomBottompanel", BarButtons = "own/buttons";
    const float Middle = 320, BeforeFriends = 530;

    static readonly DrawnPictures pictures = new(Pack);

    readonly ThingTemplate things = new(pictures, isPassed: false);

    public MadeFiles[] Make()
    {
        var templates = MadeFiles.InPack(Pack, "Prefabs", "drawn");
        foreach (var room in place.Rooms!.Keys) Room(room).Save(templates, room);
        BottomBar().Save(templates, "bar");
        return [templates, PlacesCommand.Motions(Pack, place)];
    }

    TemplateText Room(string room)
    {
        var text = new TemplateText("A room; its 0,0 is the middle of the stage.");
        text.Line(0, $"{room} size=1136x640");
        Layer(text, "Background", room + "/background", 0);
        if (room == "own")
        {
            Layer(text, "LeftWall", "family/wall", place.Rooms![room]["from"]!.Number);
            Layer(text, "RightWall", "friends/wall", place.Rooms[room]["to"]!.Number);
        }
        var here = place.Things.Where(thing => thing.Key.StartsWith(room + "/", StringComparison.Ordinal) && !IsOnBar(thing.Value)).ToLookup(thing => thing.Value.Y > BeforeFriends);
        foreach (var (name, thing) in here[false]) Write(text, name, thing);
        text.Line(1, "Friends stretch");
        foreach (var (name, thing) in here[true]) Write(text, name, thing);
        return text;
    }

    TemplateText BottomBar()
    {
        var text = new TemplateText("What slides away when Pemko walks.");
        var bar = place.Things[Bar];
        text.Line(0, $"PemkoRoomBottompanel anchor=bottom pivot=0.5,0{Size(Outline.Of(bar, pictures).Size)}");
        things.Write(text, 1, "Bar", bar, " anchor=bottom");
        foreach (var (name, thing) in place.Things.Where(thing => IsOnBar(thing.Value) && thing.Key != Bar))
        {
            if (name != BarButtons) things.Write(text, 1, name, thing, $" anchor=bottom{At(thing.X, thing.Y - bar.Y)}");
            else foreach (var button in thing.Parts) things.Write(text, 1, thing, button with { Y = thing.Y + button.Y - bar.Y }, " anchor=bottom");
        }
        return text;
    }

    void Write(TemplateText text, string name, Thing thing) => things.Write(text, 1, name, thing, At(thing.X, thing.Y - Middle));

    static void Layer(TemplateText text, string name, string picture, float x)
    {
        text.Line(1, $"{name}{At(x, -Middle)} pivot=joint");
        text.Line(2, $"+ Picture Sprite={Pack}/{picture} TakesTouches=no");
    }

    static bool IsOnBar(Thing thing) => thing.Y >= 574;
}
