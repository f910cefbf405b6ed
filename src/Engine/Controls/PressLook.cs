namespace Pemko.Engine.Controls;

/// <summary>What a control looks like while a finger holds it.</summary>
public enum PressLook
{
    None,

    /// <summary>Gives way like a soft toy and springs back.</summary>
    Soft,
}
