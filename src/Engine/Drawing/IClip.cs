namespace Pemko.Engine.Drawing;

/// <summary>A component that clips everything below its object.</summary>
public interface IClip
{
    bool IsClipping { get; }

    void Begin(in Painter painter);

    void End(in Painter painter);
}
