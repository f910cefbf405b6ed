using Pemko.Engine.Resources.Data;
using static Pemko.Workshop.Places.TemplateText;

namespace Pemko.Workshop.Film;

/// <summary>Values over time, as templates write them. Shots count from the upper left corner of the stage, y downwards; templates from its middle, upwards.</summary>
static class FilmCurve
{
    public static float Across(float x) => x - 568;

    public static float Up(float y) => 320 - y;

    public static string Write(DataNode keys, Func<float, float>? convert = null) =>
        $"\"{string.Join(' ', keys.Items.Select(key => $"{Number(key.Items[0].Number)},{Number((convert ?? Same)(key.Items[1].Number))}{(key.Items.Length > 2 ? $",{key.Items[2].Text}" : "")}"))}\"";

    static float Same(float value) => value;
}
