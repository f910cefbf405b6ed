namespace Pemko.Game.Shell.Keys;

/// <summary>A control that keys can reach, and where the highlight frame goes when they do.</summary>
public sealed class Explicit_Selectable
{
    public Selectable? selectableObject { get; set; }

    /// <summary>The frame surrounds this object; none: the control itself.</summary>
    public SceneObject? HighLightParent { get; set; }

    /// <summary>Lifts the frame.</summary>
    public float Updated_YPos { get; set; }
}
