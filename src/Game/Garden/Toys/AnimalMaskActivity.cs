namespace Pemko.Game.Garden.Toys;

/// <summary>He puts on a mask and is a cow, a duck or a pig: none again before all were there, and each day another one first.</summary>
public sealed class AnimalMaskActivity : Toy
{
    sealed record Animal(string Mask, string Comes, string Calls);

    static readonly Animal[] all =
    [
        new("_cow", "Animal/Pe_1Mooo I am a cow", "Animal/Pe_2Mooo_Mooo"),
        new("_ducky", "Animal/Pe_1Quack Quack here comes", "Animal/Pe_2Quack Quack"),
        new("_pig", "Animal/Pe_1oinky oinky here comes pig", "Animal/Pe_2oinky oinky"),
    ];

    /// <summary>From the beginning of the clip until the mask is on his face.</summary>
    const float UntilWorn = .5f;

    readonly List<Animal> left = [.. all];
    SceneObject? worn;

    public override Status Activity { get; set; } = Status.AnimalMaskActivity;

    protected override IEnumerable<string> Ride()
    {
        var animal = left.Count == all.Length ? all[EarlierStarts % all.Length] : World.Random.AnyOf(left);
        left.Remove(animal);
        if (left.Count == 0) left.AddRange(all);
        worn = Object.Need(animal.Mask);
        CallAfter(UntilWorn, Take);
        yield return animal.Comes;
        yield return animal.Calls;
    }

    protected override void Restore()
    {
        CancelCall(Take);
        if (worn is { Active: false } mask) BringBack(mask);
    }

    void Take() => worn!.Active = false;
}
