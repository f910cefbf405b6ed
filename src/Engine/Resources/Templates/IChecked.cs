namespace Pemko.Engine.Resources.Templates;

/// <summary>A component that can tell, when all templates are checked, what else a player would miss: an animation that its character lacks.</summary>
public interface IChecked
{
    IEnumerable<string> FindFaults();
}
