using System.Numerics;

namespace Pemko.Game.Localisation;

/// <summary>The button that goes on and the one that closes change places, each keeping its size.</summary>
public sealed class Button_LTR_RTL : Mirrored
{
    public SceneObject? Btn_Close { get; set; }
    public SceneObject? Btn_Next { get; set; }

    protected override void Mirror(bool rightToLeft)
    {
        if (Btn_Close == null || Btn_Next == null) return;
        var (close, next) = (PlaceOf(Btn_Close), PlaceOf(Btn_Next));
        Put(Btn_Close, next);
        Put(Btn_Next, close);
    }

    static (Vector2, Vector2, Vector2, Vector2) PlaceOf(SceneObject button) => (button.AnchorMin, button.AnchorMax, button.Pivot, button.AnchoredPosition);

    static void Put(SceneObject button, (Vector2, Vector2, Vector2, Vector2) place) =>
        (button.AnchorMin, button.AnchorMax, button.Pivot, button.AnchoredPosition) = place;
}
