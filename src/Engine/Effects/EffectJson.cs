using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pemko.Engine.Effects;

/// <summary>How the files of effects write their values: one number or text where a list is allowed, [x, y] for places.</summary>
static class EffectJson
{
    public static readonly JsonSerializerOptions Options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters =
        {
            Numbers(n => n),
            Numbers(n => n.Length <= 2 ? new Between(n[0], n[^1]) : throw new JsonException("one number or [from, to] belongs here")),
            Numbers(n => n.Length == 2 ? new Vector2(n[0], n[1]) : throw new JsonException("[x, y] belongs here")),
            new TextConverter(),
            new AreaConverter(),
        },
    };

    static NumberConverter<T> Numbers<T>(Func<float[], T> make) => new(make);

    static float[] ReadNumbers(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.StartArray) return [reader.GetSingle()];
        var numbers = new List<float>();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) numbers.Add(reader.GetSingle());
        return numbers.Count > 0 ? [.. numbers] : throw new JsonException("an empty list");
    }

    sealed class NumberConverter<T>(Func<float[], T> make) : Reading<T>
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => make(ReadNumbers(ref reader));
    }

    sealed class TextConverter : Reading<string[]>
    {
        public override string[] Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.StartArray) return [reader.GetString()!];
            var texts = new List<string>();
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) texts.Add(reader.GetString()!);
            return texts.Count > 0 ? [.. texts] : throw new JsonException("an empty list");
        }
    }

    sealed class AreaConverter : Reading<EffectArea>
    {
        public override EffectArea Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType == JsonTokenType.String)
                return reader.GetString() switch { "all" => new(0, IsAll: true), "edge" => new(0, IsEdge: true), var other => throw new JsonException($"\"{other}\" is no area") };
            var numbers = ReadNumbers(ref reader);
            return numbers.Length == 1 ? new(numbers[0]) : new(0, new(numbers[0], numbers[1]));
        }
    }

    /// <summary>Nobody writes effects.</summary>
    abstract class Reading<T> : JsonConverter<T>
    {
        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
