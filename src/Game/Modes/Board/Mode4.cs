using Pemko.Game.DragDrop;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Board;

/// <summary>Four rows of pictures. The child counts each and brings the number to its end.</summary>
public sealed class Mode4 : TrayMode
{
    const int Rows = 4;

    public override void SetUp()
    {
        var counts = CountAloud.ChooseCounts(Rows);
        for (int i = 0; i < Rows; i++) AddRow(i, counts[i]);
        counts.Shuffle();
        foreach (var count in counts) AddNumber(count);
        AskForPlaces(slot => slot.Need<DropZone>().dragDropValue);
        Appear();
    }

    /// <summary>A number says its name.</summary>
    public void OnButtonClick_2(SceneObject tile) => Host.SayTapped(tile.Need<DragStart>().dragStartValue);

    public override void OnPlaced(SceneObject answer, SceneObject target)
    {
        answer.Need<Card>().Look = CardLook.Right;
        CountAloud.End(target.Parent!.Need("Row/ImageContent"));
    }

    public override void LevelCompleteAnimation(SceneObject? Obj, bool IsLevelCompleted)
    {
        base.LevelCompleteAnimation(Obj, IsLevelCompleted);
        if (IsLevelCompleted) World.Effects.Spawn("board_particles", gridLayoutGroup.Object);
    }

    public override IEnumerator<Wait> OnDestroyAnimation() { yield break; }

    void AddRow(int index, string count)
    {
        var row = AddPlace((index + 1).ToString());
        row.Need<DropZone>("img_que").dragDropValue = count;
        Object.Need<CountAloud>().Fill(row.Need<GridLayout>("Row/ImageContent"), Activity.modeSpriteList.ElementAtOrDefault(index), int.Parse(count));
    }

    void AddNumber(string count)
    {
        var tile = AddCell().Need("btn");
        tile.Need<DragStart>().dragStartValue = count;
        var number = tile.Need<Label>("Text");
        (number.Text, number.Tint) = (count, LineBoard.ColourOf(tile.Parent!).Tone);
    }
}
