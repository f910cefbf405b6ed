using System.Reflection;
using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Resources.Templates;

/// <summary>
/// Screens, boards and parts that are written as text files ("Prefabs/UIScreens/Home.scene") and made by name. Everything a template says is checked
/// when it is first read; what is wrong is told in the log and left out.
/// </summary>
public sealed class TemplateLibrary
{
    readonly World world;
    readonly ComponentTypes types = new();
    readonly Dictionary<string, Template> templates = [];
    readonly ReadAhead<Template?> reading;

    internal TemplateLibrary(World world)
    {
        (this.world, reading) = (world, new(world.Service<Backstage>(), Load));
        Register(typeof(Component).Assembly);
    }

    internal IReadOnlyCollection<Assembly> Assemblies => types.Assemblies;

    /// <summary>Lets templates name the components of an assembly.</summary>
    public void Register(Assembly assembly) => types.Add(assembly);

    /// <summary>Makes the objects of a template. Its components begin to live when the whole of it stands; they start with the next frame.</summary>
    /// <param name="parent">None: the top of the scene.</param>
    /// <param name="active">Off: nothing of it lives before the caller has filled it and switches it on.</param>
    /// <returns>The template's top object; an empty one when there is no such template.</returns>
    public SceneObject Create(string name, SceneObject? parent = null, bool active = true) =>
        TryCreate(name, parent, active) ?? new(name[(name.LastIndexOf('/') + 1)..], parent ?? world.Root, active);

    /// <summary>The same for names that come from elsewhere. None, and a line in the log, when there is no such template.</summary>
    public SceneObject? TryCreate(string name, SceneObject? parent = null, bool active = true)
    {
        if (!templates.TryGetValue(name, out var template))
        {
            if (reading.Take(name) is not { } loaded) return null;          // it may still arrive
            templates[name] = template = loaded;
        }
        return world.Build(() => template.Make(parent ?? world.Root, active));
    }

    /// <summary>Begins to read a template, and tells whether that is done.</summary>
    internal bool IsRead(string name) => templates.ContainsKey(name) || reading.Begin(name).IsCompleted;

    /// <summary>Reads every template there is and tells all that is wrong with them.</summary>
    public IReadOnlyList<TemplateFault> Check()
    {
        var faults = new HashSet<TemplateFault>();
        foreach (var file in world.Resources.In("Prefabs").Where(f => f.EndsWith(TemplateBuilder.Ending, StringComparison.Ordinal)))
            if (Builder(faults).Build(file[..^TemplateBuilder.Ending.Length]) is { } template) faults.UnionWith(template.TryOut(world));
        return [.. faults];
    }

    Template? Load(string name)
    {
        var faults = new HashSet<TemplateFault>();
        var template = Builder(faults).Build(name);
        foreach (var fault in faults) world.Log.ErrorOnce(fault.ToString());
        return template;
    }

    TemplateBuilder Builder(HashSet<TemplateFault> faults) => new(types, world, faults);
}
