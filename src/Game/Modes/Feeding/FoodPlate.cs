namespace Pemko.Game.Modes.Feeding;

/// <summary>A plate tells how its food was liked: it grows green leaves, or turns dizzy for a while.</summary>
public sealed class FoodPlate : Component
{
    const float DizzySeconds = 2.2f;

    const string Usual = "feeding/plate", Healthy = "feeding/plate-healthy", Unhealthy = "feeding/plate-unhealthy";

    public Picture Plate { get; set; } = null!;

    public SceneObject Food { get; set; } = null!;

    internal void BeEaten() => Change(Healthy);

    internal void BeRefused()
    {
        StopRoutines();
        StartRoutine(BeDizzy());
    }

    IEnumerator<Wait> BeDizzy()
    {
        Change(Unhealthy);
        yield return Wait.Seconds(DizzySeconds);
        Change(Usual);
    }

    void Change(string look)
    {
        Plate.Sprite = look;
        Plate.Object.PunchScale(new(.1f, .16f), .5f, 5);
    }
}
