using System.Text.Encodings.Web;
using System.Text.Json;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Device;

/// <summary>Numbers and texts that the game remembers by key. They save themselves soon after a change and at the end of the game.</summary>
public sealed class Preferences : IDisposable
{
    const string File = "preferences.json";
    const double SecondsUntilSaved = 1;

    readonly World world;
    readonly IStorage storage;
    readonly SortedDictionary<string, object> values;      // int or string
    double saveAt = double.PositiveInfinity;

    public Preferences(World world)
    {
        this.world = world;
        storage = world.Storage;
        values = storage.Load(File, Parse, world.Log) ?? new(StringComparer.Ordinal);
        world.AddStep(FramePhase.FrameEnd, SaveWhenDue);
    }

    public bool Has(string key) => values.ContainsKey(key);

    public int GetInt(string key, int otherwise = 0) => values.GetValueOrDefault(key) is int number ? number : otherwise;

    public string GetText(string key, string otherwise = "") => values.GetValueOrDefault(key) as string ?? otherwise;

    public void SetInt(string key, int value) => Set(key, value);

    public void SetText(string key, string value) => Set(key, value);

    public void Delete(string key)
    {
        if (values.Remove(key)) SaveSoon();
    }

    /// <summary>For what must be stored together with other files. The storage writes beside the game.</summary>
    public void SaveNow()
    {
        if (double.IsPositiveInfinity(saveAt)) return;
        Save();
    }

    public void Dispose() => SaveNow();

    void Set(string key, object value)
    {
        if (Equals(values.GetValueOrDefault(key), value)) return;
        values[key] = value;
        SaveSoon();
    }

    void SaveSoon() => saveAt = Math.Min(saveAt, world.Clock.RealNow + SecondsUntilSaved);

    void SaveWhenDue()
    {
        if (world.Clock.RealNow >= saveAt) Save();
    }

    void Save()
    {
        saveAt = double.PositiveInfinity;
        using var text = new MemoryStream();
        using (var json = new Utf8JsonWriter(text, new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping }))
        {
            json.WriteStartObject();
            foreach (var (key, value) in values)
            {
                if (value is int number) json.WriteNumber(key, number);
                else json.WriteString(key, (string)value);
            }
            json.WriteEndObject();
        }
        storage.Write(File, text.ToArray());
    }

    /// <summary>What a newer version may have stored in another way is left out; the rest counts.</summary>
    static SortedDictionary<string, object> Parse(byte[] content)
    {
        using var json = JsonDocument.Parse(content);
        var values = new SortedDictionary<string, object>(StringComparer.Ordinal);
        foreach (var entry in json.RootElement.EnumerateObject())
        {
            if (entry.Value.ValueKind == JsonValueKind.String) values[entry.Name] = entry.Value.GetString()!;
            else if (entry.Value.ValueKind == JsonValueKind.Number && entry.Value.TryGetInt32(out int number)) values[entry.Name] = number;
        }
        return values;
    }
}
