namespace Pemko.Engine.Scene;

/// <summary>A static value of the game that begins anew with every run, so that nothing of one game reaches the next.</summary>
public sealed class PerRun<T>(Func<T> first) : IPerRun
{
    object? IPerRun.Value => Value;

    public T Value
    {
        get => World.Current.RunValues.TryGetValue(this, out var value) ? (T)value! : Value = first();
        set => World.Current.RunValues[this] = value;
    }
}

/// <summary>For the stage, which shows the value and not this holder of it.</summary>
interface IPerRun
{
    object? Value { get; }
}
