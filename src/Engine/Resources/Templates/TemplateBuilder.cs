using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Resources.Templates;

/// <summary>Puts a template together from its text and those it nests, and checks every word against the components. Collects all faults.</summary>
sealed class TemplateBuilder(ComponentTypes types, World world, HashSet<TemplateFault> faults)
{
    internal const string Ending = ".scene";

    readonly List<Template.Change> changes = [];

    internal Template? Build(string name)
    {
        if (!world.Resources.Has(name + Ending))
        {
            faults.Add(new(name + Ending, 1, "there is no such template"));
            return null;
        }
        if (Read(name, []) is not { } top) return null;
        var outline = new Outline(top);
        AddComponents(outline);
        return new([.. outline.Objects.Select((o, i) => new Template.ObjectPlan(o.Name, outline.Parent(i), Rectangle(outline, o, i)))], outline.Components, changes);
    }

    /// <summary>The text of a template with everything it nests in its place.</summary>
    ObjectNode? Read(string name, List<string> around)
    {
        var top = new TemplateReader(name + Ending, Fault).Read(world.Resources.Text(name + Ending) ?? "");
        foreach (var node in top?.Tree().Where(n => n.Nested != null).ToArray() ?? []) Nest(node, [.. around, name]);
        return top;
    }

    void Nest(ObjectNode node, List<string> around)
    {
        if (around.Contains(node.Nested!)) Fault(node.Place, $"{node.Nested} would lie within itself");
        else if (!world.Resources.Has(node.Nested + Ending)) Fault(node.Place, $"there is no template \"{node.Nested}\"");
        else if (Read(node.Nested!, around) is { } nested) node.BeginAs(nested, Fault);
    }

    void AddComponents(Outline outline)
    {
        var added = new List<(int Component, int Object, Type Type, ComponentNode Node)>();
        for (int i = 0; i < outline.Objects.Count; i++)
            foreach (var node in outline.Objects[i].Components)
                Try(node.Place, () =>
                {
                    var type = types.Find(node.Type);
                    added.Add((outline.Add(i, type, node.Place), i, type, node));
                });
        var values = new ValueReader(outline, types, world);
        foreach (var (component, owner, type, node) in added)
            foreach (var setting in node.Settings)
                Try(setting.Place, () =>
                {
                    var member = Member.Of(type, setting.Name);
                    changes.Add(new(component, member, values.Read(member, setting.Value ?? "yes", owner, setting.Place), setting.Place));
                });
    }

    RectangleSettings Rectangle(Outline outline, ObjectNode node, int index)
    {
        var rectangle = new RectangleSettings();
        foreach (var setting in node.Settings)
            Try(setting.Place, () =>
            {
                if (setting.Value == null) rectangle.ReadFlag(setting.Name);
                else rectangle.Read(setting.Name, setting.Value);
            });
        if (rectangle.PivotsOnJoint) PivotOnJoint(outline, node, index);
        return rectangle;
    }

    /// <summary>Only the picture knows where its joint is, and it may show another one later.</summary>
    void PivotOnJoint(Outline outline, ObjectNode node, int index)
    {
        int picture = outline.ComponentOn(index, typeof(Picture));
        if (picture < 0) Fault(node.Place, "pivot=joint wants a Picture on the same object");
        else changes.Add(new(picture, Member.Of(typeof(Picture), nameof(Picture.PivotsOnJoint)), new Constant(true), node.Place));
    }

    void Try(Place place, Action read)
    {
        try { read(); }
        catch (FormatException error) { Fault(place, error.Message); }
    }

    void Fault(Place place, string cause) => faults.Add(new(place.Scope.File, place.Line, cause));
}
