using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Tests.Sample;

/// <summary>Follows the finger that took it; let go anywhere but on its home it goes back.</summary>
public class Answer : Component, IDrag
{
    Vector2 start, grip;

    public SceneObject? Home { get; set; }

    public void OnBeginDrag(PointerData pointer)
    {
        (start, grip) = (Object.AnchoredPosition, Object.Position - pointer.PressPosition);
        Object.MakeLast();
        Object.Get<Picture>()!.TakesTouches = false;
    }

    public void OnDrag(PointerData pointer) => Object.Position = pointer.Position + grip;

    public void OnEndDrag(PointerData pointer)
    {
        Object.Get<Picture>()!.TakesTouches = true;
        if (Home?.Get<HomePlace>()?.Guest != this) Object.AnchoredPosition = start;
    }
}
