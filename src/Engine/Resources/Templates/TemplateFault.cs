namespace Pemko.Engine.Resources.Templates;

/// <summary>What is wrong with a template, and where.</summary>
public sealed record TemplateFault(string File, int Line, string Cause)
{
    public override string ToString() => $"{File}:{Line}: {Cause}";
}

/// <summary>A component that can tell, when all templates are checked, what else a player would miss: an animation that its character lacks.</summary>
public interface IChecked
{
    IEnumerable<string> FindFaults();
}
