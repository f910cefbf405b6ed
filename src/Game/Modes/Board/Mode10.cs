using Pemko.Game.DragDrop;

namespace Pemko.Game.Modes.Board;

/// <summary>Lines lead from groups of pictures to their number.</summary>
public sealed class Mode10 : LineMode
{
    protected override bool ComesInRows => true;

    public override void SetUp()
    {
        var (aloud, pictures) = (Object.Need<CountAloud>(), Activity.modeSpriteList);
        Join(CountAloud.ChooseCounts(Board.Questions.Count), count => count,
            (block, count) =>
            {
                aloud.Fill(block.Need<GridLayout>("green_border/Content/ImageContent"), pictures.ElementAtOrDefault(block.SiblingIndex), int.Parse(count));
                block.Need<LineBlock>().LineColour = LineBoard.Neutral;
            },
            (block, count) =>
            {
                ShowText(block, count, LineBoard.ColourOf(block).Tone);
                block.Need<LineBlock>().SpeaksAtOnce = true;
            });
    }

    /// <summary>A line that began on a picture has counted it; a lonely 1 beside the answer would confuse.</summary>
    public override void OnMatched(SceneObject from, SceneObject to)
    {
        foreach (var block in new[] { from, to }) CountAloud.End(block.Need("green_border/Content/ImageContent"));
    }
}
