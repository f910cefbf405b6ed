using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Making.Juice;

/// <summary>Pemko comes with his trolley. Its tag says which fruit he wants and how many, three times.</summary>
public sealed class FruitTrolley : JuiceStep
{
    const int Wishes = 3;
    const float InTrolley = 58, FlySeconds = .3f, WalkSeconds = 3.2f, LastStep = 30;

    readonly List<ImageData39> wanted = [];
    int CorrectCount, trollyObjCounter;

    /// <summary>Takes the fruits, and where they come to lie.</summary>
    public DropZone TrollyObjectContainer { get; set; } = null!;
    public SceneObject Places { get; set; } = null!;

    public SceneObject TrollyTag { get; set; } = null!;
    public Picture imgTrollyTag { get; set; } = null!;
    public Label txtTrollyTag { get; set; } = null!;

    /// <summary>The number that rises from each fruit.</summary>
    public Label Counted { get; set; } = null!;

    public SoundClip? ObjectivePopUpAppearSound { get; set; }

    /// <summary>The colours that he took along.</summary>
    internal IReadOnlyList<ImageData39> Wanted => wanted;

    /// <summary>The wheels.</summary>
    internal SoundSource Rolling => Object.Need<SoundSource>();

    internal IEnumerator<Wait> TrollyEntry()
    {
        Mode.ModeStepId = 2;
        float stop = Object.AnchoredPosition.X;
        Object.AnchoredPosition = Object.AnchoredPosition with { X = -World.View.CanvasSize.X / 2 - 200 };
        Object.Active = true;
        Pemko.Walk("Juice Mode/Pe_Walk_Left", then: "Juice Mode/Pe_Walk_Left_R");
        Rolling.Play();
        Object.AnimateAnchoredX(stop - LastStep, WalkSeconds).Ease(Ease.Linear);
        yield return Wait.Seconds(WalkSeconds);
        Pemko.IsWalking = false;
        Object.AnimateAnchoredX(stop, .5f);
        yield return Wait.Seconds(.5);
        Rolling.Stop();
        Mode.PlayInstructionSound();
        yield return Wait.For(StartRoutine(SetTrollyTagItem()));
    }

    public override IEnumerator<Wait> Take(SceneObject fruit, SceneObject target)
    {
        var colour = wanted[^1];
        CorrectCount++;
        var place = Places.Children[trollyObjCounter++];
        fruit.Bring(place, Vector2.Zero, FlySeconds, World.Random.Next(-14, 15)).Ease(Ease.QuadIn);
        fruit.AnimateSize(new(InTrolley), FlySeconds);
        yield return Wait.Seconds(FlySeconds);
        Host.Play(ModeHost.ActivityModel.Instance!.dragDropClip);
        Object.PunchPosition(new(0, -6), .4f, 4);
        ShowCount(place);
        string number = CorrectCount.ToString();
        Host.Speak(number);
        float spoken = BackgroundMusicController.Instance.GetAssetBundleSoundLenght(number);
        if (CorrectCount < colour.TagCountNumber)
        {
            if (colour.TagCountNumber > 5 && CorrectCount == colour.TagCountNumber / 2) CallAfter(spoken, Clap);
            Ask(Mode.Baskets.FruitsOf(colour).First(), TrollyObjectContainer.Object);
            yield return Wait.Seconds(.15);
            yield break;
        }
        yield return Wait.Seconds(spoken);
        if (wanted.Count == Wishes) Pemko.PerformAny("Happy_Jumping", "Pe_Yeahh");
        else Praise();
        TrollyTag.AnimateScale(0, .35f).Ease(Ease.BackIn);
        yield return Wait.Seconds(1.4);
        if (wanted.Count < Wishes) yield return Wait.For(StartRoutine(SetTrollyTagItem()));
        else yield return Wait.For(Mode.Kitchen.StartRoutine(Mode.Kitchen.SetUpStep2()));
    }

    /// <summary>One fruit of a colour that lies in the trolley.</summary>
    internal SceneObject AnyOf(ImageData39 colour) => Places.Children.SelectMany(place => place.Children).Last(fruit => Mode.ColourOf(fruit) == colour);

    /// <summary>In the middle of the count: without a word, since the child may be at the next number already.</summary>
    void Clap() => Pemko.Perform("Clapping");

    void Praise() => Pemko.PerformAny("Clapping", "Smiling", "Pe_Good_Luck_Gif");

    IEnumerator<Wait> SetTrollyTagItem()
    {
        var left = Mode.lstSelectedColorsCategory.Except(wanted).ToList();
        var next = left[World.Random.Next(left.Count)];
        wanted.Add(next);
        CorrectCount = 0;
        (imgTrollyTag.Sprite, txtTrollyTag.Text) = (next.Sprite, next.TagCountNumber.ToString());
        TrollyObjectContainer.dragDropValue = next.ColorCode.ToString();
        TrollyTag.Active = true;
        TrollyTag.Scale = Vector2.Zero;
        TrollyTag.AnimateScale(1, .5f).Ease(Ease.BackOut);
        Host.Play(ObjectivePopUpAppearSound);
        yield return Wait.Seconds(.5);
        TrollyTag.PunchRotation(8, .8f, 4);
        Ask(Mode.Baskets.FruitsOf(next).First(), TrollyObjectContainer.Object);
    }

    void ShowCount(SceneObject place)
    {
        var number = Counted.Object;
        number.KillAnimations();
        Counted.Text = CorrectCount.ToString();
        (number.Active, number.Scale, number.CanvasPosition, number.Need<Group>().Opacity) = (true, Vector2.Zero, place.CanvasPosition + new Vector2(0, 50), 1);
        number.AnimateScale(1, .4f).Ease(Ease.BackOut);
        number.AnimateAnchoredY(number.AnchoredPosition.Y + 50, 1.2f);
        number.Need<Group>().AnimateOpacity(0, .3f).Delay(.9f);
    }
}
