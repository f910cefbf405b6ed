namespace Pemko.Engine.Resources.Preparing;

/// <summary>A component that knows what it will show or play, so that all of it can be made ready before.</summary>
public interface IPrepares
{
    /// <summary>Names it. The component itself may not live yet.</summary>
    void Prepare(Preparation ahead);
}
