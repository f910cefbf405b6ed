using System.Numerics;

namespace Pemko.Game.ModeHost;

/// <summary>Shakes a piece and brings it home. A second shake begins from the same place, so that the piece never drifts.</summary>
sealed class ShakenFrom : Component
{
    const float Step = .08f;

    static readonly float[] away = [0, 8, 5, 8, 0];

    Vector2 home;
    Sequence? shake;

    internal void Begin()
    {
        if (shake is { IsOver: false }) shake.Kill();
        else home = Object.AnchoredPosition;
        Object.AnchoredPosition = home;
        shake = Object.Sequence();
        foreach (var x in away) shake.Then(Object.AnimateAnchoredX(home.X + x, Step));
    }
}
