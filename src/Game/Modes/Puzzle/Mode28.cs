using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Puzzle;

/// <summary>A picture in three thirds. Its place shows faintly where each of them belongs.</summary>
public sealed class Mode28 : Mode
{
    const int Thirds = 3;

    /// <summary>In which order the thirds wait: 0 is the upper one. Never as they lie in the picture.</summary>
    static readonly int[][] orders = [[1, 2, 0], [2, 0, 1]];

    readonly List<SceneObject> parts = [];

    /// <summary>The faint picture below the places.</summary>
    public Picture _testimage { get; set; } = null!;

    /// <summary>The three places, from the upper one down.</summary>
    public SceneObject mainContent { get; set; } = null!;

    /// <summary>The three slots of the tray.</summary>
    public SceneObject contentPanel { get; set; } = null!;
    public SceneObject AnsBg { get; set; } = null!;

    Vector2 PictureSize => _testimage.Object.Size;

    public override void SetUp()
    {
        if (Activity.modeSpriteList is not [var picture, ..]) return;
        _testimage.Sprite = picture;
        var order = World.Random.AnyOf(orders);
        for (int slot = 0; slot < Thirds; slot++) AddPart(contentPanel.Children[slot], picture, order[slot]);
        for (int third = 0; third < Thirds; third++)
        {
            var place = mainContent.Children[third];
            place.Need<DropZone>().dragDropValue = place.Name;
            ShowThird(place, picture, third);
            Ask(parts.Find(part => part.Name == place.Name)!, place);
        }
        StartRoutine(BoardMotion.PopIn([.. contentPanel.Children]));
        AnsBg.AnimateOpacity(1, .5f).Delay(.3f).Ease(Ease.Linear);
    }

    public override void OnPlaced(SceneObject answer, SceneObject target)
    {
        answer.Destroy();
        target.Need("Image").Active = true;
        int open = Host.helpObjectDetailsList.Count;
        if (open == 1) _testimage.Saturation = 1;
        if (open == 0) setmaterialnull();
    }

    public override void LevelCompleteAnimation(SceneObject? Obj, bool IsLevelCompleted)
    {
        if (!IsLevelCompleted) return;
        AnsBg.AnimateOpacity(0, .3f).Ease(Ease.Linear);
        var frame = _testimage.Object.Parent!;
        frame.Need<Card>().Look = CardLook.Right;
        frame.Sequence().Wait(.8f).Then(frame.AnimateAnchoredX(0, .6f).Ease(Ease.CubicInOut)).Then(frame.PunchScale(new(.05f), .6f, 4));
    }

    public override IEnumerator<Wait> OnDestroyAnimation()
    {
        AnsBg.AnimateOpacity(0, .3f);
        return BoardMotion.PopOut([_testimage.Object.Parent!]);
    }

    /// <summary>Nothing of it is faint any more.</summary>
    void setmaterialnull() => (_testimage.Saturation, _testimage.Tint) = (1, Color.White);

    void AddPart(SceneObject slot, string picture, int third)
    {
        var part = slot.Children[0];
        part.Need<DragStart>().dragStartValue = part.Name = $"Ans_{third + 1}";
        part.Size = PictureSize with { Y = PictureSize.Y / Thirds };
        part.Scale = new(slot.Size.X / part.Size.X);
        part.Need<DragStart>().GrowToFullSize();
        ShowThird(part, picture, third);
        slot.Scale = Vector2.Zero;
        parts.Add(part);
    }

    /// <summary>The whole picture lies behind a window as high as a third.</summary>
    void ShowThird(SceneObject window, string picture, int third)
    {
        var whole = window.Need<Picture>("Image");
        whole.Sprite = picture;
        (whole.Object.Size, whole.Object.AnchoredPosition) = (PictureSize, new(0, (third - 1) * PictureSize.Y / Thirds));
    }
}
