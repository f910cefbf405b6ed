using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pemko.Game.Localisation;

/// <summary>The file "Locale": all languages in the order of the list.</summary>
public sealed record LocaleData(IReadOnlyList<Locale> LocaleManagerData)
{
    internal static readonly JsonSerializerOptions Json = new() { Converters = { new JsonStringEnumConverter() } };
}
