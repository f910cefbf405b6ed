using System.Text.Encodings.Web;
using System.Text.Json;

namespace Pemko.Game.Catalogue.Files;

/// <summary>Lists of records as an object with the one member "Items".</summary>
public static class JsonHelper
{
    static readonly JsonSerializerOptions indented = new() { WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string ToJson<T>(IReadOnlyList<T> array, bool prettyPrint = true) => JsonSerializer.Serialize(new Wrapper<T> { Items = [.. array] }, indented);

    /// <summary>Throws when the text is something else.</summary>
    public static T[] FromJson<T>(string json) => JsonSerializer.Deserialize<Wrapper<T>>(json)?.Items ?? throw new JsonException("it holds no \"Items\"");

    sealed class Wrapper<T>
    {
        public T[]? Items { get; set; }
    }
}
