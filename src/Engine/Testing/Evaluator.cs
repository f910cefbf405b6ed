using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Text.RegularExpressions;
using Pemko.Engine.Resources.Templates;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Testing;

/// <summary>
/// Values of the running game by their names in the code: "GameplayUI.answers[0].Object.Name", "StackManager.GetPeekScreenName()". Private ones
/// count too. "Content/Pemko:Skeleton.Rig" means the component of one particular object. A word alone is a text, number, true, false or none.
/// </summary>
/// <param name="find">An object by its path or name.</param>
sealed partial class Evaluator(World world, Func<string, SceneObject> find)
{
    [GeneratedRegex("""^("(?<place>[^"]*)"|(?<place>[^":(\[]+)):(?<value>[A-Za-z_]\w*\..+)$""")]
    private static partial Regex Particular();

    internal object? Value(string text)
    {
        text = text.Trim();
        if (Particular().IsMatch(text)) return Follow(text).Get();
        if (text.StartsWith('"')) return Words.Unquote(text);
        if (text is "true" or "false") return text == "true";
        if (text is "none" or "null") return null;
        return Number(text) is { } number ? number : text.Contains('.') ? Follow(text).Get() : text;
    }

    internal void Set(string target, string value)
    {
        var spot = Follow(target.Trim());
        if (spot.Set == null) throw new StageException($"{target} can't be set");
        spot.Set(Convert(Value(value), spot.Type));
    }

    /// <summary>Whether something like "A.b >= 3" holds, and its two sides as they are; without a comparison, whether it is true.</summary>
    internal bool Holds(string text, out string sides)
    {
        var (left, sign, right) = Comparison.Split(text);
        var (a, b) = (Value(left), sign == "" ? true : Value(right));
        sides = $"{Format(a)} {(sign == "" ? "==" : sign)} {Format(b)}";
        return Comparison.Holds(a, sign, b);
    }

    internal static double? Number(string text) =>
        double.TryParse(text, NumberStyles.Float, null, out var number) ? number : null;

    internal static string Format(object? value) => value switch
    {
        null or SceneObject { IsDestroyed: true } or Component { IsDestroyed: true } => "none",
        string text => text,
        bool yes => yes ? "true" : "false",
        SceneObject o => o.Path,
        Component component => $"{component.GetType().Name} of {component.Object.Path}",
        Vector2 v => $"{v.X},{v.Y}",
        DictionaryEntry entry => $"{Format(entry.Key)}={Format(entry.Value)}",
        IDictionary map => $"[{string.Join(" ", map.Cast<DictionaryEntry>().Select(e => Format(e)))}]",
        IEnumerable list => $"[{string.Join(" ", list.Cast<object?>().Select(Format))}]",
        _ => value.ToString() ?? "",
    };

    Spot Follow(string path)
    {
        var particular = Particular().Match(path);
        var steps = PathStep.Read(particular.Success ? particular.Groups["value"].Value : path);
        if (steps.Count < 2) throw new StageException($"{path} is no value; write Type.member");
        var spot = particular.Success ? Next(PartOf(find(particular.Groups["place"].Value), steps[0].Name), steps[1], path) : Start(steps[0].Name, steps[1]);
        foreach (var step in steps.Skip(2)) spot = Next(spot.Get(), step, path);
        return spot;
    }

    /// <summary>A static member, else that of the type's Instance, else of the first one in the scene.</summary>
    Spot Start(string typeName, PathStep member)
    {
        var type = FindType(typeName);
        if (Members.Find(type, member.Name, true) is { } known) return Spot.Of(null, known, Arguments(member), Convert);
        var owner = (Members.Find(type, "Instance", true) as PropertyInfo)?.GetValue(null) ?? FirstInScene(type);
        return Next(owner ?? throw new StageException($"there is no {typeName} in the scene"), member, typeName);
    }

    object PartOf(SceneObject o, string typeName)
    {
        var type = FindType(typeName);
        return type == typeof(SceneObject) ? o : o.Components.FirstOrDefault(type.IsInstanceOfType)
            ?? throw new StageException($"{o.Path} has no {typeName}, only {string.Join(", ", o.Components.Select(c => c.GetType().Name).DefaultIfEmpty("no components"))}");
    }

    Spot Next(object? owner, PathStep step, string path)
    {
        if (owner == null) throw new StageException($"{path}: there is nothing before {step}");
        if (step.IsIndex) return Spot.Item(owner, Value(step.Arguments![0]), Convert);
        var member = Members.Find(owner.GetType(), step.Name, false)
            ?? throw new StageException($"{owner.GetType().Name} has no {step.Name}{Closest.To(step.Name, Members.Names(owner.GetType()))}");
        return Spot.Of(owner, member, Arguments(step), Convert);
    }

    object?[]? Arguments(PathStep step) => step.Arguments?.Select(Value).ToArray();

    object? FirstInScene(Type type) => world.Root.Tree().OrderBy(o => !o.ActiveInScene).SelectMany(o => o.Components).FirstOrDefault(type.IsInstanceOfType);

    Type FindType(string name)
    {
        var all = world.Templates.Assemblies.SelectMany(a => a.GetTypes()).Where(t => !t.Name.StartsWith('<')).ToList();
        return all.Where(t => t.Name == name).OrderBy(t => !t.IsSubclassOf(typeof(Component))).FirstOrDefault()
            ?? throw new StageException($"there is no type {name}{Closest.To(name, all.Select(t => t.Name))}");
    }

    static object? Convert(object? value, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (value == null || type.IsInstanceOfType(value)) return value;
        try
        {
            return type.IsEnum ? Enum.Parse(type, Format(value)) : value is IConvertible && type.IsPrimitive || type == typeof(string)
                ? System.Convert.ChangeType(value, type) : ValueReader.Plain(type, Format(value));
        }
        catch (Exception error) when (error is FormatException or InvalidCastException or OverflowException or ArgumentException)
        {
            throw new StageException($"{Format(value)} is no {type.Name}", error);
        }
    }
}
