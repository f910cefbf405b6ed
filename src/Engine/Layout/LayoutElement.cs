using System.Numerics;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Layout;

/// <summary>What an object asks of the layout that it stands in, instead of what its content asks. Below 0: as the content asks.</summary>
public sealed class LayoutElement : Component
{
    public Vector2 MinSize { get; set => Set(ref field, value); }

    public Vector2 PreferredSize { get; set => Set(ref field, value); } = new(-1);

    /// <summary>Its part of the room that is left when all have what they prefer.</summary>
    public Vector2 Flexible { get; set => Set(ref field, value); }

    /// <summary>Stays where it is and takes no room.</summary>
    public bool IsFree { get; set => Set(ref field, value); }

    protected override void OnEnabled() => Object.AskForRoom();

    protected override void OnDisabled() => Object.AskForRoom();

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (IsRunning) Object.AskForRoom();
    }
}
