using System.Numerics;

namespace Pemko.Game.Parents.Panel;

/// <summary>Whenever a page shows, its parts come in one after the other, each growing a little.</summary>
public sealed class SettingCanvasAnimation : Component
{
    const float Small = .7f, Seconds = .17f, UntilNext = .07f;

    /// <summary>In the order in which they come; none given: all that lies in this object.</summary>
    public List<Group> lstCanvasObects { get; set; } = [];

    protected override void OnEnabled()
    {
        if (lstCanvasObects.Count == 0) lstCanvasObects.AddRange(Object.Children.Select(part => part.GetOrAdd<Group>()));
        Hide();
        StartRoutine(Come());
    }

    /// <summary>Each is as large as it is opaque. In Arabic some are turned round, and stay so.</summary>
    protected override void OnFrame()
    {
        foreach (var part in lstCanvasObects)
        {
            float size = Small + (1 - Small) * part.Opacity;
            part.Object.Scale = new Vector2(part.Object.Scale.X < 0 ? -size : size, size);
        }
    }

    protected override void OnDisabled() => Hide();

    void Hide()
    {
        foreach (var part in lstCanvasObects) part.Opacity = 0;
        OnFrame();
    }

    IEnumerator<Wait> Come()
    {
        foreach (var part in lstCanvasObects)
        {
            part.AnimateOpacity(1, part.Object.Active ? Seconds : 0).Ease(Ease.Linear);
            if (part.Object.Active) yield return Wait.Seconds(UntilNext);
        }
    }
}
