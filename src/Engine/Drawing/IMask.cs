namespace Pemko.Engine.Drawing;

/// <summary>A component that clips everything below its object.</summary>
public interface IMask
{
    bool IsMasking { get; }

    /// <summary>What it clips is drawn apart first. False: it only narrows the canvas.</summary>
    bool HasLayer => true;

    void Begin(in Painter painter);

    void End(in Painter painter);

    /// <summary>Tells what decides how it clips, beside its place and size. Without this, everything below it is drawn in every frame.</summary>
    void Describe(ref Appearance look) => look.Lives = true;
}
