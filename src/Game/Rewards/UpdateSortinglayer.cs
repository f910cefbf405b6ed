namespace Pemko.Game.Rewards;

/// <summary>
/// While three boxes change places, the nearer ones pass in front of the others. The clip that moves them calls these methods in the order in which they
/// stand here.
/// </summary>
public sealed class UpdateSortinglayer : Component
{
    public SceneObject box_1 { get; set; } = null!;
    public SceneObject box_2 { get; set; } = null!;
    public SceneObject box_3 { get; set; } = null!;

    /// <summary>Shown only meanwhile: dust, lines of speed.</summary>
    public List<SceneObject> anim_objs { get; set; } = [];

    /// <summary>The boxes stand still again.</summary>
    public event Action? ShuffleAnimCompletes;

    IEnumerable<SceneObject> Boxes => [box_1, box_2, box_3];

    public void AddCanvas()
    {
        foreach (var box in Boxes)
            if (box.Get<SubCanvas>() == null) box.Add<SubCanvas>();
        SetOrders(5, 6, 7);
        ShowObjects(true);
    }

    public void UpdateCanvas1() => SetOrders(5, 6, 5);

    public void UpdateCanvas2() => SetOrders(5, 5, 6);

    public void RemoveCanvas()
    {
        foreach (var box in Boxes) box.Get<SubCanvas>()?.Destroy();
        ShowObjects(false);
        ShuffleAnimCompletes?.Invoke();
    }

    void SetOrders(params int[] orders)
    {
        foreach (var (box, order) in Boxes.Zip(orders)) box.Need<SubCanvas>().Order = order;
    }

    void ShowObjects(bool shown)
    {
        foreach (var o in anim_objs) o.Active = shown;
    }
}
