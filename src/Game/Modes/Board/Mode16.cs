using System.Numerics;
using Pemko.Game.Catalogue;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Board;

/// <summary>Three buckets, and pictures that go into the bucket of their colour. A bucket says its colour when it is tapped.</summary>
public sealed class Mode16 : Mode
{
    const int Buckets = 3;

    /// <summary>Where the pictures of one bucket come to lie, so that each is seen.</summary>
    static readonly Vector2[] spots = [new(0, 0), new(-42, -6), new(42, -10), new(-8, 14)];

    readonly List<SceneObject> cells = [], buckets = [];

    public GridLayout gridLayoutGroup { get; set; } = null!;
    public SceneObject TempLate { get; set; } = null!;

    /// <summary>Holds the buckets.</summary>
    public SceneObject imageData { get; set; } = null!;

    /// <summary>The colours of the buckets, in their order.</summary>
    public List<string> colornameList { get; } = [];

    public override void SetUp()
    {
        var pictures = Activity.modeSpriteList;
        if (pictures.Count > 4) MakeRoomForMany();
        Host.SetTicks(pictures.Count);
        var colours = pictures.ConvertAll(picture => CSVDataReader.Instance!.GetColorName(ActivityModel.IdOf(picture)));
        colornameList.AddRange(colours.Union(Activity.colorCodeList.Select(code => code.colorName), NameComparer.Instance).Take(Buckets));
        for (int i = 0; i < colornameList.Count; i++) buckets.Add(Paint(imageData.Children[i], colornameList[i]));
        for (int i = 0; i < pictures.Count; i++) AddPicture(pictures[i], colours[i]);
    }

    /// <summary>A tap on a bucket.</summary>
    public void OnButtonClick_1(SceneObject ClickObjName)
    {
        if (!Host.isanimationRunning) Host.SayTapped(ClickObjName.Name.ToLowerInvariant(), ActivityView.BetweenNames);
    }

    public override void OnPlaced(SceneObject answer, SceneObject target)
    {
        var place = target.Need("Inside");
        target.Need<DropZone>().EndPoint = spots[place.Children.Count(o => !o.IsGuest) % spots.Length];
        target.PunchScale(new(.06f, -.08f), .5f, 5);
        answer.Need<DragStart>().beforeParent?.AnimateScale(0, .3f).Ease(Ease.BackIn);
    }

    void MakeRoomForMany()
    {
        (gridLayoutGroup.CellSize, gridLayoutGroup.Object.AnchoredPosition) = (new(169, 137), new(0, 84));
        (imageData.Scale, imageData.AnchoredPosition) = (new(.8f), new(0, -139));
        foreach (var bucket in imageData.Children) bucket.AnchoredPosition /= imageData.Scale;
    }

    SceneObject Paint(SceneObject bucket, string colour)
    {
        var code = Activity.colorCodeList.Find(one => NameComparer.IsSame(one.colorName, colour));
        if (code == null) World.Log.Error($"there is no bucket for the colour {colour}");
        bucket.Need<DropZone>().dragDropValue = bucket.Name = colour;
        bucket.Need<Picture>("Image").Tint = bucket.Need<Picture>("mask").Tint = code?.colorCode ?? Color.White;
        return bucket;
    }

    void AddPicture(string picture, string colour)
    {
        var cell = TempLate.Copy(gridLayoutGroup.Object);
        (cell.Name, cell.Active) = (colour, true);
        cells.Add(cell);
        var shown = cell.Need("Image");
        shown.Name = $"Ans_{cells.Count}";
        shown.Need<Picture>().Sprite = picture;
        shown.Size = CataloguePicture.Fit(gridLayoutGroup.CellSize);
        shown.Need<DragStart>().dragStartValue = colour;
        if (buckets.Find(bucket => bucket.Name == colour) is { } home) Ask(shown, home, colour.ToLowerInvariant());
    }
}
