using System.Numerics;

namespace Pemko.Engine.Layout;

/// <summary>A component that knows how much room its content needs. When that changes it calls <c>Object.AskForRoom()</c>.</summary>
public interface IPreferredSize
{
    /// <param name="width">The width that it may have; 0 for any.</param>
    Vector2 Measure(float width);
}
