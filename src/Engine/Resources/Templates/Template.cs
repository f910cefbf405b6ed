using Pemko.Engine.Scene;

namespace Pemko.Engine.Resources.Templates;

/// <summary>A checked template, ready to be made as often as needed.</summary>
sealed class Template(IReadOnlyList<Template.ObjectPlan> objects, IReadOnlyList<Template.ComponentPlan> components, IReadOnlyList<Template.Change> changes)
{
    internal readonly record struct ObjectPlan(string Name, int Parent, RectangleSettings Rectangle);

    internal readonly record struct ComponentPlan(int Object, Type Type, Place Place);

    internal readonly record struct Change(int Component, Member Member, Value Value, Place Place);

    internal SceneObject Make(SceneObject parent, bool active) => MakeAll(parent, active, false).Objects[0];

    /// <summary>What the components themselves find wrong once they are made.</summary>
    internal IEnumerable<TemplateFault> TryOut(World world)
    {
        Made made = default;
        world.Build(() => (made = MakeAll(world.Root, false, true)).Objects[0]);
        for (int i = 0; i < components.Count; i++)
            foreach (var cause in (made.Components[i] as IChecked)?.FindFaults() ?? [])
                yield return new(components[i].Place.Scope.File, components[i].Place.Line, cause);
        made.Objects[0].DestroyNow();
    }

    Made MakeAll(SceneObject parent, bool active, bool isTrial)
    {
        var made = new Made(new SceneObject[objects.Count], new Component[components.Count], isTrial);
        for (int i = 0; i < objects.Count; i++)
        {
            var (name, above, rectangle) = objects[i];
            var o = made.Objects[i] = new(name, i == 0 ? parent : made.Objects[above], (i > 0 || active) && !rectangle.IsHidden);
            rectangle.Apply(o);
        }
        for (int i = 0; i < components.Count; i++)
            made.Components[i] = made.Objects[components[i].Object].Add((Component)Activator.CreateInstance(components[i].Type)!);
        foreach (var change in changes) Apply(change, made, parent.World.Log);
        return made;
    }

    static void Apply(in Change change, Made made, Log log)
    {
        var component = made.Components[change.Component];
        try
        {
            var value = change.Value.For(made);
            if (value is Delegate handler) component.Wire(change.Member.Set, handler);
            else change.Member.Set(component, value);
        }
        catch (Exception error) { log.Error($"{change.Place.Scope.File}:{change.Place.Line}: {change.Member.Info.Name} can't be set: {error}"); }
    }
}
