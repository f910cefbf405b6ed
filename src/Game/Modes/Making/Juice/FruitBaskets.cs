using System.Numerics;
using Pemko.Game.Characters;
using Pemko.Game.DragDrop;
using Pemko.Game.Family;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Making.Juice;

/// <summary>A tray full of fruit, and a basket for each colour.</summary>
public sealed class FruitBaskets : JuiceStep
{
    const float InBasket = 56, Apart = 50, FlySeconds = .25f, PraiseEvery = 4;

    static readonly float[] rows = [26, -24];

    int placed;

    /// <summary>One fruit, copied for each.</summary>
    public SceneObject clone_Ans { get; set; } = null!;

    /// <summary>One place in a basket.</summary>
    public SceneObject clone_CatPlace { get; set; } = null!;

    /// <summary>The tray with its places.</summary>
    public SceneObject BottomPanel { get; set; } = null!;
    public SceneObject AnswersPanel { get; set; } = null!;

    /// <summary>What takes the fruits, and the pictures on the tags.</summary>
    public List<DropZone> Categories { get; set; } = [];
    public List<Picture> Tags { get; set; } = [];

    internal void Open()
    {
        if (!FamilySwitch.Skipping.IsOn) AnswersPanel.AnchoredPosition = new(67, 0);       // in the middle: Next needs no room beside them
        foreach (var colour in Mode.lstSelectedColorsCategory) SetupBasket(colour);
        SetupAnswerBoard();
    }

    /// <summary>The fruits of a colour that are still in their basket.</summary>
    internal IEnumerable<SceneObject> FruitsOf(ImageData39 colour) => Categories[colour.UI_Id - 1].Object.Children.SelectMany(place => place.Children);

    public override IEnumerator<Wait> Take(SceneObject fruit, SceneObject basket)
    {
        var place = basket.Children.First(one => one.Children.Count == 0);
        if (place == basket.Children[0]) Host.Speak(Mode.ColourOf(fruit).Name);
        fruit.Bring(place, Vector2.Zero, FlySeconds).Ease(Ease.QuadIn);
        fruit.AnimateSize(new(InBasket), FlySeconds);
        yield return Wait.Seconds(FlySeconds);
        Host.Play(ModeHost.ActivityModel.Instance!.dragDropClip);
        basket.Parent!.PunchRotation(2.5f, .5f, 4);
        if (++placed < Mode.lstSelectedColorsCategory.Sum(colour => colour.CountNumber))
        {
            if (placed % PraiseEvery == 0) GamePlaySounds.Instance.PlayMotivationSound();
            AskNext();
            yield break;
        }
        yield return Wait.Seconds(.4);
        BottomPanel.AnimateAnchoredY(-BottomPanel.Size.Y, .45f).Ease(Ease.BackIn).OnComplete(() => BottomPanel.Active = false);
        yield return Wait.Seconds(.5);
        Release();
        yield return Wait.For(StartRoutine(Mode.Trolly.TrollyEntry()));
    }

    /// <summary>He isn't here yet to shake his head, but the right basket calls: the picture on its tag hops.</summary>
    public override void Refuse(SceneObject fruit)
    {
        var picture = Tags[Mode.ColourOf(fruit).UI_Id - 1].Object;
        picture.KillAnimations();
        picture.Scale = Vector2.One;
        picture.PunchScale(new(.5f), .7f, 4);
    }

    void SetupBasket(ImageData39 colour)
    {
        var basket = Categories[colour.UI_Id - 1];
        basket.dragDropValue = colour.ColorCode.ToString();
        Tags[colour.UI_Id - 1].Sprite = colour.Sprite;
        int first = (colour.CountNumber + 1) / 2;
        for (int i = 0; i < colour.CountNumber; i++)
        {
            int row = i < first ? 0 : 1, inRow = row == 0 ? first : colour.CountNumber - first;
            var place = clone_CatPlace.Copy(basket.Object);
            (place.Name, place.Active) = ($"Place_{i + 1}", true);
            place.AnchoredPosition = new((i - row * first - (inRow - 1) / 2f) * Apart, rows[row]);
        }
    }

    void SetupAnswerBoard()
    {
        var free = AnswersPanel.Children.ToList();
        free.Shuffle();
        int i = 0;
        foreach (var colour in Mode.lstSelectedColorsCategory)
        {
            for (int n = 0; n < colour.CountNumber; n++, i++) PopIn(colour, free[i], i + 1);
        }
        AskNext();
    }

    void PopIn(ImageData39 colour, SceneObject place, int number)
    {
        var fruit = clone_Ans.Copy(place);
        (fruit.Name, fruit.Scale, fruit.AnchoredPosition, fruit.Active) = ($"Ans_{number}", Vector2.Zero, Vector2.Zero, true);
        fruit.Need<Picture>().Sprite = colour.Sprite;
        fruit.Need<DragStart>().dragStartValue = colour.ColorCode.ToString();
        fruit.AnimateScale(1, .5f).Delay(.5f + .02f * AnswersPanel.Children.ToList().IndexOf(place)).Ease(Ease.BackOut);
    }

    void AskNext()
    {
        var next = AnswersPanel.Children.SelectMany(place => place.Children).First();
        Ask(next, Categories[Mode.ColourOf(next).UI_Id - 1].Object);
    }

    /// <summary>All are sorted: now they can be taken out again.</summary>
    void Release()
    {
        foreach (var basket in Categories)
        {
            basket.dragDropValue = "";
            int i = 0;
            foreach (var fruit in basket.Object.Children.SelectMany(place => place.Children))
            {
                fruit.Name = $"Ans_{++i}";
                fruit.Need<Group>().TakesTouches = true;
            }
        }
    }
}
