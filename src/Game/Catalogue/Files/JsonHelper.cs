using System.Buffers;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using Pemko.Game.Family;

namespace Pemko.Game.Catalogue.Files;

/// <summary>
/// Lists of records as an object with the one member "Items". They are stored in the middle of play, so the first time is quick too, and nothing is left to
/// be cleaned up.
/// </summary>
public static partial class JsonHelper
{
    static readonly JsonWriterOptions form = new() { Indented = true, IndentSize = 0, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    [ThreadStatic] static ArrayBufferWriter<byte>? buffer;

    public static byte[] ToJson<T>(List<T> records)
    {
        buffer ??= new(1 << 17);
        buffer.ResetWrittenCount();
        using (var json = new Utf8JsonWriter(buffer, form)) JsonSerializer.Serialize(json, new Records<T> { Items = records }, typeof(Records<T>), Stored.Default);
        return buffer.WrittenSpan.ToArray();
    }

    /// <summary>Throws when the file holds something else.</summary>
    public static List<T> FromJson<T>(ReadOnlySpan<byte> file)
    {
        var records = (JsonSerializer.Deserialize(file, typeof(Records<T>), Stored.Default) as Records<T>)?.Items ?? throw new JsonException("it holds no \"Items\"");
        return records.TrueForAll(record => record is not (null or Modedetails_master { IsSound: false })) ? records : throw new JsonException("a record can't be true");
    }

    internal sealed class Records<T>
    {
        public List<T>? Items { get; set; }
    }

    [JsonSourceGenerationOptions(RespectNullableAnnotations = true)]
    [JsonSerializable(typeof(Records<ReportCardData>), TypeInfoPropertyName = "Reports")]
    [JsonSerializable(typeof(Records<Modedetails_master>), TypeInfoPropertyName = "Progress")]
    [JsonSerializable(typeof(Records<ImgaeDetails_1>), TypeInfoPropertyName = "Pictures")]
    sealed partial class Stored : JsonSerializerContext;
}
