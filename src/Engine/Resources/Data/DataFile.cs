using System.Text;
using System.Text.Json;

namespace Pemko.Engine.Resources.Data;

/// <summary>Reads JSON into nodes that know their lines.</summary>
public static class DataFile
{
    static readonly JsonReaderOptions options = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public static DataNode Read(string file, Stream stream)
    {
        using var reader = new StreamReader(stream);
        return Read(file, reader.ReadToEnd());
    }

    public static DataNode Read(string file, string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        var reader = new Utf8JsonReader(bytes, options);
        try
        {
            reader.Read();
            var node = new Walk(file, bytes).Node(ref reader);
            reader.Read();
            return node;
        }
        catch (JsonException error)
        {
            throw new DataException(file, (int)(error.LineNumber ?? 0) + 1, error.Message.Split(" LineNumber")[0]);
        }
    }

    sealed class Walk(string file, byte[] bytes)
    {
        int line = 1, counted;

        internal DataNode Node(ref Utf8JsonReader reader)
        {
            int at = Line((int)reader.TokenStartIndex);
            return new(file, at, reader.TokenType switch
            {
                JsonTokenType.StartObject => Object(ref reader),
                JsonTokenType.StartArray => List(ref reader),
                JsonTokenType.String => reader.GetString(),
                JsonTokenType.Number => reader.GetDouble(),
                JsonTokenType.True => true,
                JsonTokenType.False => false,
                _ => null,
            });
        }

        List<KeyValuePair<string, DataNode>> Object(ref Utf8JsonReader reader)
        {
            var fields = new List<KeyValuePair<string, DataNode>>();
            while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
            {
                var name = reader.GetString()!;
                if (fields.Exists(f => f.Key == name)) throw new DataException(file, Line((int)reader.TokenStartIndex), $"\"{name}\" stands here twice");
                reader.Read();
                fields.Add(new(name, Node(ref reader)));
            }
            return fields;
        }

        DataNode[] List(ref Utf8JsonReader reader)
        {
            var items = new List<DataNode>();
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) items.Add(Node(ref reader));
            return [.. items];
        }

        int Line(int position)
        {
            line += bytes.AsSpan(counted, position - counted).Count((byte)'\n');
            counted = position;
            return line;
        }
    }
}

/// <summary>A data file that can't be used; the message names the file, the line and the cause.</summary>
public sealed class DataException(string file, int line, string cause) : FormatException($"{file}, line {line}: {cause}");
