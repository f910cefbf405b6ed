using Pemko.Engine.StateMachines;

namespace Pemko.Game.Modes.Tracing.Shapes;

/// <summary>A form of the grid. It smiles while a finger is on it.</summary>
public sealed class CellController : Component
{
    public Picture defaultShapeImage { get; set; } = null!;
    public Picture matchedShapeImage { get; set; } = null!;

    public int Row { get; private set; }
    public int Column { get; private set; }

    public string shapeType => defaultShapeImage.SpriteName;

    public void SetShape(string picture, int row, int column)
    {
        (defaultShapeImage.Sprite, matchedShapeImage.Sprite, Row, Column) = (picture, picture + "-matched", row, column);
        Object.Name = $"{row}-{column}";
    }

    /// <summary>"Entry", "Select", "Deselect", "Wrong", "Happy" or "ForceIdle".</summary>
    public void PlayAnimation(string trigger) => Object.Need<StateMachine>().Trigger(trigger);
}
