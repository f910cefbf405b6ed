using Pemko.Engine.Scene;

namespace Pemko.Engine.Resources.Templates;

/// <summary>A value of a template, ready to be handed to the objects and components that were just made from it.</summary>
abstract class Value
{
    internal abstract object? For(Made made);
}

/// <summary>The objects and components of one copy of a template, in the template's order.</summary>
/// <param name="IsTrial">Made only to be checked, away from the place where it belongs.</param>
readonly record struct Made(SceneObject[] Objects, Component[] Components, bool IsTrial);

sealed class Constant(object? value) : Value
{
    internal override object? For(Made made) => value;
}

/// <summary>A sound by name. Templates are read on any thread, but sounds belong to that of the game.</summary>
sealed class SoundReference(string name) : Value
{
    internal override object? For(Made made) => made.Objects[0].World.Sounds.Find(name);
}

sealed class ObjectReference(int index) : Value
{
    internal override object For(Made made) => made.Objects[index];
}

sealed class ComponentReference(int index) : Value
{
    internal override object For(Made made) => made.Components[index];
}

/// <summary>The nearest component of a type above the place where the template is put; known only then.</summary>
sealed class HostReference(Type type, int top, Place place) : Value
{
    internal override object? For(Made made)
    {
        for (var o = made.Objects[top].Parent; o != null; o = o.Parent)
            foreach (var component in o.Components)
                if (type.IsInstanceOfType(component)) return component;
        if (!made.IsTrial) made.Objects[top].World.Log.Error($"{place.Scope.File}:{place.Line}: there is no {type.Name} above {made.Objects[top].Path}");
        return null;
    }
}

sealed class ListValue(Type type, Type itemType, Value[] items) : Value
{
    internal override object For(Made made)
    {
        var array = Array.CreateInstance(itemType, items.Length);
        for (int i = 0; i < items.Length; i++) array.SetValue(items[i].For(made), i);
        return type.IsInstanceOfType(array) ? array : Activator.CreateInstance(type, array)!;
    }
}
