using System.Globalization;
using System.Numerics;
using Pemko.Engine.Device;
using Pemko.Engine.Resources.Templates;

namespace Pemko.Engine.Testing;

/// <summary>Reads what a script writes behind "start".</summary>
static class StageOptions
{
    internal static StageSettings Read(string options) => Words.Split(options).Aggregate(new StageSettings(), Add);

    static StageSettings Add(StageSettings settings, string option)
    {
        int equals = option.IndexOf('=');
        var value = Words.Unquote(option[(equals + 1)..]);
        return option[..Math.Max(equals, 0)] switch
        {
            "seed" => settings with { Seed = (int)Number(value) },
            "size" => settings with { Size = Size(value) },
            "language" => settings with { Language = value },
            "country" => settings with { Country = value },
            "keyboard" => settings with { Keyboard = IsOn(value) ? KeyboardUse.On : KeyboardUse.Off },
            "online" => settings with { Online = IsOn(value) },
            "boot" => settings with { Boots = IsOn(value) },
            "data" => settings with { Data = value },
            "date" => settings with { Date = Date(value) },
            _ => throw new StageException($"start knows no \"{option}\"; there are seed= size=1280x800 language=EN country=US keyboard=off data=DIR online=yes boot=no date=2026-05-04"),
        };
    }

    static Vector2 Size(string text) =>
        text.Split('x') is [var width, var height] ? new((float)Number(width), (float)Number(height)) : throw new StageException("size wants 1280x800");

    static double Number(string text) => Evaluator.Number(text) ?? throw new StageException($"\"{text}\" is no number");

    static bool IsOn(string text) => text switch { "on" or "yes" => true, "off" or "no" => false, _ => throw new StageException($"{text} is neither on nor off") };

    static DateTimeOffset Date(string text) =>
        DateTimeOffset.TryParse(text, null, DateTimeStyles.AssumeUniversal, out var date) ? date : throw new StageException($"\"{text}\" is no date");
}
