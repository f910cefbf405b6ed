using Pemko.Engine.Resources.Data;

namespace Pemko.Engine.Effects;

/// <summary>Anything between two numbers; a file writes one number or [from, to].</summary>
readonly record struct Between(float From, float To)
{
    public static Between Read(DataNode file) => file.As<float[]>() switch
    {
        [var only] => new(only, only),
        [var from, var to] => new(from, to),
        _ => throw file.Error("one number or [from, to] belongs here"),
    };

    public float Pick(Random chance) => From + (To - From) * chance.NextSingle();
}
