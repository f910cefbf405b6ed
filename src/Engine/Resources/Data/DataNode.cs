using System.Diagnostics.CodeAnalysis;

namespace Pemko.Engine.Resources.Data;

/// <summary>
/// A piece of a JSON file that remembers its line, so that whoever finds a mistake in it can say where. Fields keep their order; comments and a comma
/// too many are allowed, since people write these files.
/// </summary>
public sealed class DataNode
{
    readonly object? value;

    internal DataNode(string file, int line, object? value) => (File, Line, this.value) = (file, line, value);

    public string File { get; }
    public int Line { get; }

    /// <summary>The fields of an object; of anything else there are none.</summary>
    public IReadOnlyList<KeyValuePair<string, DataNode>> Fields => value as IReadOnlyList<KeyValuePair<string, DataNode>> ?? [];

    /// <summary>The entries of a list; anything else is a list of itself.</summary>
    public DataNode[] Items => value as DataNode[] ?? [this];

    public bool IsObject => value is IReadOnlyList<KeyValuePair<string, DataNode>>;
    public bool IsList => value is DataNode[];
    public bool IsText => value is string;
    public bool IsYesNo => value is bool;

    public bool IsNothing => value == null;

    public string Text => value as string ?? throw Error($"a text belongs here, not {this}");
    public float Number => value is double number ? (float)number : throw Error($"a number belongs here, not {this}");
    internal double Precise => value as double? ?? throw Error($"a number belongs here, not {this}");
    public bool YesNo => value as bool? ?? throw Error($"true or false belongs here, not {this}");

    /// <summary>A field by its name.</summary>
    public DataNode? this[string field]
    {
        get
        {
            foreach (var (name, node) in Fields)
                if (name == field) return node;
            return null;
        }
    }

    public bool Has(string field, [NotNullWhen(true)] out DataNode? node) => (node = this[field]) != null;

    public DataNode Need(string field) => this[field] ?? throw Error($"\"{field}\" is missing");

    /// <summary>
    /// Fills a type of the game: an object in braces gives its properties and the parameters of its constructor, whose first letters may be small; [a, b] gives
    /// the parameters in their order; a text gives whatever can parse itself, such as a colour; a type with a method <c>static T Read(DataNode)</c> reads
    /// itself. Lists, maps, numbers, texts and names of enums are what they are.
    /// What is misspelt, missing or of the wrong kind is an error that names the line.
    /// </summary>
    public T As<T>() => (T)DataMapper.Read(typeof(T), this)!;

    /// <summary>Refuses fields that nobody would read, since they are typing mistakes.</summary>
    public void AllowOnly(params ReadOnlySpan<string> fields)
    {
        if (!IsObject) throw Error($"an object in braces belongs here, not {this}");
        foreach (var (name, node) in Fields)
            if (!fields.Contains(name)) throw node.Error($"\"{name}\" is unknown here; known are {string.Join(", ", fields!)}");
    }

    public DataException Error(string cause) => new(File, Line, cause);

    public override string ToString() => value switch
    {
        null => "nothing",
        string text => $"\"{text}\"",
        bool yes => yes ? "true" : "false",
        double number => number.ToString(),
        _ => IsList ? "a list" : "an object",
    };
}
