using System.Numerics;
using System.Reflection;
using Pemko.Engine.Scene;
using Pemko.Engine.Sound;

namespace Pemko.Engine.Resources.Templates;

/// <summary>Turns the words of a template into values of the type that a component wants.</summary>
sealed class ValueReader(Outline outline, ComponentTypes types, World world)
{
    /// <summary>The object whose setting is read, and where the setting is written.</summary>
    readonly record struct Receiver(int Object, Place Place, ResourceNameAttribute? Names);

    internal Value Read(Member member, string text, int objectIndex, Place place) =>
        Read(member.ValueType, text, new(objectIndex, place, member.Names));

    Value Read(Type type, string text, Receiver receiver)
    {
        if (typeof(Delegate).IsAssignableFrom(type)) return ReadHandler(type, text, receiver);
        if (type == typeof(SceneObject) || type.IsAssignableTo(typeof(Component)) || type.IsInterface && !IsList(type)) return ReadReference(type, text, receiver);
        if (type != typeof(string) && IsList(type)) return ReadList(type, text, receiver);
        if (type == typeof(SoundClip)) return ReadSound(Words.Unquote(text));
        var value = Plain(type, text);
        if (value is string { Length: > 0 } name && receiver.Names?.FileOf(name) is { } file && !world.Resources.Has(file)) throw new FormatException($"\"{file}\" is missing");
        return new Constant(value);
    }

    SoundReference ReadSound(string name) => world.Resources.Has(SoundLibrary.Folder + name) ? new(name) : throw new FormatException($"there is no sound \"{name}\"");

    /// <summary>Texts, numbers, yes and no, enums, 4,-80, and every type that can parse itself.</summary>
    internal static object? Plain(Type type, string text)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner) return text == "none" ? null : Plain(inner, text);
        if (type == typeof(string)) return Words.Unquote(text);
        if (type == typeof(bool)) return text switch { "yes" => true, "no" => false, _ => throw new FormatException($"{text} is neither yes nor no") };
        if (type == typeof(Vector2)) return Vector(text);
        if (type.IsEnum) return EnumValue(type, text);
        if (type.IsPrimitive) return Number(type, text);
        var parse = type.GetMethod("Parse", [typeof(string)]) ?? throw new FormatException($"a template can't hold a {type.Name}");
        return parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [Words.Unquote(text)], null);
    }

    /// <summary>"4,-80", "290x290" or one number for both.</summary>
    internal static Vector2 Vector(string text)
    {
        var numbers = Numbers(text, text.Contains('x') ? 'x' : ',');
        return numbers.Length switch { 1 => new(numbers[0]), 2 => new(numbers[0], numbers[1]), _ => throw new FormatException($"{text} wants two numbers") };
    }

    internal static float[] Numbers(string text, char separator = ',') => [.. text.Split(separator).Select(n => (float)Number(typeof(float), n))];

    static object Number(Type type, string text)
    {
        try { return Convert.ChangeType(text, type); }
        catch (Exception error) when (error is FormatException or OverflowException) { throw new FormatException($"{text} is no number that fits here"); }
    }

    static object EnumValue(Type type, string text) =>
        !char.IsAsciiDigit(text[0]) && Enum.TryParse(type, text, out var value) ? value! : throw new FormatException($"{text} is none of {string.Join(", ", Enum.GetNames(type))}");

    static bool IsList(Type type) => type.IsArray || type.IsGenericType && type.IsAssignableTo(typeof(System.Collections.IEnumerable));

    ListValue ReadList(Type type, string text, Receiver receiver)
    {
        if (!text.StartsWith('[') || !text.EndsWith(']')) throw new FormatException($"{text} is no list; write [a b c]");
        var itemType = type.GetElementType() ?? type.GetGenericArguments()[0];
        return new(type, itemType, [.. Words.Split(text.AsSpan(1, text.Length - 2)).Select(item => Read(itemType, item, receiver))]);
    }

    Value ReadReference(Type type, string text, Receiver receiver)
    {
        if (text == "none") return new Constant(null);
        if (text.StartsWith('^') && type != typeof(SceneObject)) return new HostReference(text.Length > 1 ? types.Find(text[1..]) : type, outline.Top(receiver.Place.Scope), receiver.Place);
        if (!text.StartsWith('@')) throw new FormatException($"{text} is no reference; write @Name");
        int target = outline.Find(Words.Unquote(text[1..]), receiver.Object, receiver.Place.Scope);
        return type == typeof(SceneObject) ? new ObjectReference(target) : ComponentOn(target, type);
    }

    ComponentReference ComponentOn(int target, Type type) => outline.ComponentOn(target, type) is >= 0 and var found
        ? new(found) : throw new FormatException($"\"{outline.Objects[target].Name}\" has no {type.Name}");

    /// <summary>"Board.Pick", "Board.Pick(3)", "@Left:Board.Pick" or "^Board.Pick" for one above the place where the template is put.</summary>
    Handler ReadHandler(Type type, string text, Receiver receiver)
    {
        int bracket = text.IndexOf('(');
        var call = bracket < 0 ? text : text[..bracket];
        int colon = call.LastIndexOf(':'), dot = call.LastIndexOf('.');
        if (dot < colon + 2) throw new FormatException($"{text} is no method; write Component.Method");
        bool above = call[colon + 1] == '^';
        var component = types.Find(call[(colon + (above ? 2 : 1))..dot]);
        var target = above ? new HostReference(component, outline.Top(receiver.Place.Scope), receiver.Place)
            : colon > 0 ? ComponentOn(outline.Find(Words.Unquote(call[..colon].TrimStart('@')), receiver.Object, receiver.Place.Scope), component)
            : (Value)Nearest(component, receiver);
        var arguments = bracket < 0 ? [] : Words.Split(text.AsSpan(bracket + 1, text.Length - bracket - 2), ',');
        var method = Methods.Find(component, call[(dot + 1)..], type, arguments.Count);
        return new(type, target, method, [.. method.GetParameters().Take(arguments.Count).Select((p, i) => Read(p.ParameterType, arguments[i], receiver))]);
    }

    ComponentReference Nearest(Type component, Receiver receiver) => outline.NearestComponent(receiver.Object, component) is >= 0 and var found
        ? new(found) : throw new FormatException($"there is no {component.Name} in this template; write ^{component.Name} for one above it");
}
