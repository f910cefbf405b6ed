using System.Numerics;
using System.Text;

namespace Pemko.Workshop.Places;

/// <summary>A template that is written line by line.</summary>
/// <param name="command">The one of the Workshop that writes it.</param>
sealed class TemplateText(string about, string command = "places")
{
    readonly StringBuilder text = new($"# {about} Written by \"Workshop -- {command}\": change the art, not this file.\n");

    public void Line(int depth, string line) => text.Append(' ', depth * 2).Append(line).Append('\n');

    public void Save(MadeFiles folder, string name) => folder.Add(name + ".scene", text.ToString());

    public static string Quoted(string name) => name.Contains(' ') ? $"\"{name}\"" : name;

    /// <summary>Of a place that was counted downwards.</summary>
    public static string At(float x, float down) => x == 0 && down == 0 ? "" : $" at={Number(x)},{Number(-down)}";

    public static string Size(Vector2 size) => $" size={Number(size.X)}x{Number(size.Y)}";

    public static string Number(float number) => (MathF.Round(number, 3) + 0f).ToString();
}
