namespace Pemko.Game.DragDrop;

/// <summary>A block of the column with the questions.</summary>
public sealed class DragStart_Line : LineBlock
{
    public string dragStartValue { get; set; } = "";

    private protected override string Value => dragStartValue;
}
