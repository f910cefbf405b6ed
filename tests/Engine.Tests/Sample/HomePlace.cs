using Pemko.Engine.Input;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Tests.Sample;

/// <summary>Keeps the answer that belongs here.</summary>
public class HomePlace : Component, IDrop
{
    public Answer? Guest { get; private set; }

    public void OnDrop(PointerData pointer)
    {
        if (pointer.Dragged?.Get<Answer>() is not { } answer || answer.Home != Object) return;
        Guest = answer;
        answer.Object.Position = Object.Position;
    }
}
