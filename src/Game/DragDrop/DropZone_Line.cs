namespace Pemko.Game.DragDrop;

/// <summary>A block of the column with the answers.</summary>
public sealed class DropZone_Line : LineBlock
{
    public string dragDropValue { get; set; } = "";

    private protected override string Value => dragDropValue;
}
