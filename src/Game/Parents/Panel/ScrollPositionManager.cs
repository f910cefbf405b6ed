namespace Pemko.Game.Parents.Panel;

/// <summary>Marks on the bar of a long list show where its sections begin.</summary>
public sealed class ScrollPositionManager : Component
{
    const float UntilMeasured = .6f;

    /// <summary>What is scrolled.</summary>
    public SceneObject _mainContainer { get; set; } = null!;

    /// <summary>Holds the marks, which hang on its upper edge.</summary>
    public SceneObject scrollArea_Container { get; set; } = null!;

    /// <summary>The first thing of each section. The first one counts as the top.</summary>
    public List<SceneObject> Sections { get; set; } = [];

    protected override void OnEnabled() => CallAfter(UntilMeasured, PlaceMarks);

    void PlaceMarks()
    {
        for (int i = 0; i < Sections.Count; i++)
        {
            var mark = scrollArea_Container.Children[i];
            float part = i == 0 ? 0 : MathF.Abs(Sections[i].AnchoredPosition.Y / _mainContainer.Size.Y);
            mark.AnchoredPosition = mark.AnchoredPosition with { Y = -part * scrollArea_Container.Size.Y };
            mark.Active = true;
        }
    }
}
