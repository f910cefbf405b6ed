namespace Pemko.Engine.Effects;

/// <summary>Anything between two numbers; a file writes one number or [from, to].</summary>
readonly record struct Between(float From, float To)
{
    public float Pick(Random chance) => From + (To - From) * chance.NextSingle();
}
