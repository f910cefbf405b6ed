using System.Numerics;
using System.Text.Json;

namespace Pemko.Engine.Skeletons;

/// <summary>Reading of optional members, for files that leave out what is usual.</summary>
static class JsonParts
{
    public static JsonElement Child(this JsonElement e, string name) => e.ValueKind == JsonValueKind.Object && e.TryGetProperty(name, out var child) ? child : default;

    public static float Number(this JsonElement e, string name, float otherwise = 0) => e.Child(name) is { ValueKind: JsonValueKind.Number } v ? v.GetSingle() : otherwise;

    public static string? Text(this JsonElement e, string name) => e.Child(name) is { ValueKind: JsonValueKind.String } v ? v.GetString() : null;

    public static bool IsTrue(this JsonElement e, string name) => e.Child(name).ValueKind == JsonValueKind.True;

    public static IEnumerable<JsonElement> Items(this JsonElement e, string name) => e.Child(name) is { ValueKind: JsonValueKind.Array } v ? v.EnumerateArray() : [];

    public static IEnumerable<JsonProperty> Members(this JsonElement e, string name) => e.Child(name) is { ValueKind: JsonValueKind.Object } v ? v.EnumerateObject() : [];

    public static Vector2 Point(this JsonElement e) => new(e[0].GetSingle(), e[1].GetSingle());
}
