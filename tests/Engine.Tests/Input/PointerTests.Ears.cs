using Pemko.Engine.Input;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Tests.Input;

/// <summary>Components that tell what they hear of the pointers.</summary>
public sealed partial class PointerTests
{
    public abstract class Ear : Component
    {
        public Action<string> Tell = _ => { };
        public Action<PointerData>? Act;

        protected void Hear(string what, PointerData pointer)
        {
            Tell($"{Object.Name} {what}");
            if (what != "possible") Act?.Invoke(pointer);
        }
    }

    sealed class PressEar : Ear, IPointerDown, IPointerUp
    {
        public void OnPointerDown(PointerData pointer) => Hear("down", pointer);
        public void OnPointerUp(PointerData pointer) => Hear("up", pointer);
    }

    sealed class ClickEar : Ear, IPointerClick
    {
        public void OnPointerClick(PointerData pointer) => Hear("click", pointer);
    }

    sealed class SlideEar : Ear, IPointerEnter, IPointerExit
    {
        public void OnPointerEnter(PointerData pointer) => Hear("enter", pointer);
        public void OnPointerExit(PointerData pointer) => Hear("exit", pointer);
    }

    sealed class DragEar : Ear, IPointerDown, IPointerUp, IDrag, IDrop
    {
        public void OnPointerDown(PointerData pointer) => Hear("down", pointer);
        public void OnPointerUp(PointerData pointer) => Hear("up", pointer);
        public void OnDragPossible(PointerData pointer) => Hear("possible", pointer);
        public void OnBeginDrag(PointerData pointer) => Hear("begin", pointer);
        public void OnDrag(PointerData pointer) => Hear("drag", pointer);
        public void OnEndDrag(PointerData pointer) => Hear("end", pointer);
        public void OnDrop(PointerData pointer) => Hear($"drop {pointer.Dragged!.Name}", pointer);
    }
}
