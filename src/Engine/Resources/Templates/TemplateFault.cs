namespace Pemko.Engine.Resources.Templates;

/// <summary>What is wrong with a template, and where.</summary>
public sealed record TemplateFault(string File, int Line, string Cause)
{
    public override string ToString() => $"{File}:{Line}: {Cause}";
}
