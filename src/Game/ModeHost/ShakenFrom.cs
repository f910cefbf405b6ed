using System.Numerics;

namespace Pemko.Game.ModeHost;

/// <summary>Remembers where a piece was before it began to shake, so that a second shake doesn't carry it away.</summary>
sealed class ShakenFrom : Component
{
    internal Vector2 Place { get; private set; }

    protected override void OnCreated() => Place = Object.AnchoredPosition;
}
