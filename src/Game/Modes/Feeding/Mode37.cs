using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Feeding;

/// <summary>A friend sits at the table and is hungry for healthy food. When both healthy foods are eaten, the table is laid once more.</summary>
public sealed class Mode37 : Mode
{
    const string LastEater = "isZuli_Mode37", Good = "1", Bad = "0";
    const float OntoDish = .25f, LooksAtDish = .5f, FromDish = .5f, FromHand = .3f, EatingSeconds = 2;

    public SceneObject AnswersPanel { get; set; } = null!;

    /// <summary>One plate with its food.</summary>
    public SceneObject clone_Ans { get; set; } = null!;

    public Eater Pemko { get; set; } = null!;
    public Eater Zuli { get; set; } = null!;

    /// <summary>Who eats today.</summary>
    internal Eater Eater { get; private set; } = null!;

    internal IEnumerable<FoodPlate> Plates => AnswersPanel.Children.Select(cell => cell.Need<FoodPlate>());

    SceneObject Face => Eater.Content.Need("face");

    public override void SetUp()
    {
        ChooseEater();
        LayTable();
    }

    public override IEnumerator<Wait>? OnResultSuccessfully(SceneObject answer, SceneObject target) => Feed(answer, target);

    public override void WrongAnimationCall(SceneObject answer, SceneObject target)
    {
        Eater.Refuse();
        PlateOf(answer).BeRefused();
    }

    public override IEnumerator<Wait> OnDestroyAnimation() => BoardMotion.PopOut(AnswersPanel.Children);

    /// <summary>They take turns, whichever child plays.</summary>
    void ChooseEater()
    {
        bool isZuli = World.Preferences.GetInt(LastEater) != 1;
        World.Preferences.SetInt(LastEater, isZuli ? 1 : 0);
        Eater = isZuli ? Zuli : Pemko;
        foreach (var friend in (Eater[])[Zuli, Pemko]) friend.Seat.Active = friend.Content.Active = friend == Eater;
        Eater.Appear();
    }

    void LayTable()
    {
        var foods = Foods.Choose(Row.Id);
        for (int i = 0; i < foods.Count; i++) AddFood(foods[i], i + 1);
        StartRoutine(BoardMotion.PopIn([.. AnswersPanel.Children]));
    }

    void AddFood(ImageData food, int number)
    {
        var cell = clone_Ans.Copy(AnswersPanel);
        (cell.Active, cell.Scale) = (true, Vector2.Zero);
        var piece = cell.Need<FoodPlate>().Food;
        piece.Name = $"Ans_{number}";
        piece.Need<Picture>().Sprite = food.imgSprite;
        piece.Need<DragStart>().dragStartValue = food.isHealthy ? Good : Bad;
        if (food.isHealthy) Ask(piece, Face);
    }

    FoodPlate PlateOf(SceneObject food) => Plates.First(plate => plate.Food == food);

    /// <summary>From the hand it goes straight into the mouth; on the dish it is looked at first.</summary>
    IEnumerator<Wait> Feed(SceneObject food, SceneObject target)
    {
        PlateOf(food).BeEaten();
        Host.Play(Activity.dragDropClip);
        bool isOnDish = target.Name == "dish";
        if (isOnDish)
        {
            food.AnimatePosition(target.Position, OntoDish).Ease(Ease.QuadOut);
            food.AnimateRotation(0, OntoDish);
            yield return Wait.Seconds(LooksAtDish);
        }
        Eater.Eat();
        float seconds = isOnDish ? FromDish : FromHand;
        food.AnimatePosition(Face.Need("targetPoint").Position, seconds).Ease(Ease.QuadIn);
        food.AnimateScale(0, seconds).Ease(Ease.CubicIn);
        yield return Wait.Seconds(seconds);
        food.Destroy();
        yield return Wait.Seconds(EatingSeconds - seconds);
        if (!Host.IsLevelCompleted && Host.helpObjectDetailsList.Count == 0) yield return Wait.For(StartRoutine(ChangeFoods()));
    }

    IEnumerator<Wait> ChangeFoods()
    {
        var cells = AnswersPanel.Children.ToList();
        yield return Wait.For(StartRoutine(BoardMotion.PopOut(cells)));
        foreach (var cell in cells) cell.Destroy();
        yield return Wait.Frame;
        LayTable();
        Host.ArmHint();
    }
}
