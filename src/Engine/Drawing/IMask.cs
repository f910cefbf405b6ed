namespace Pemko.Engine.Drawing;

/// <summary>A component that clips everything below its object.</summary>
public interface IMask
{
    bool IsMasking { get; }

    void Begin(in Painter painter);

    void End(in Painter painter);
}
