using Pemko.Engine.StateMachines;

namespace Pemko.Game.DragDrop;

public abstract partial class LineBlock
{
    /// <summary>Seconds from the drop: the pair is glad, the line goes, the check mark is ticked. A line that stays keeps nobody waiting.</summary>
    const float GladAt = .2f, LineGoesAt = 1.3f, MarkAt = 1.6f, TickAt = 1.8f;

    const float WrongAfter = .1f;

    public void OnDrop(PointerData pointer)
    {
        if (!Host.AcceptsDrop || pointer.Dragged?.Get<LineBlock>() is not { IsDrawing: true } from || from == this) return;
        if (IsPartnerOf(from.Object) && Fits(from)) Host.StartRoutine(Match(from));
        else if (IsPartnerOf(from.Object) || Board.KeepsLines) Miss(from);
    }

    /// <summary>The board rests until the pair has its check mark.</summary>
    IEnumerator<Wait> Match(LineBlock from)
    {
        using var rest = Host.Rest();
        var (line, question) = (Board.Line, Host.FindQuestion(Object));
        Model.SelectedObj = null;
        Model.CorrectCount++;
        line.Snap(from.Peg.CanvasPosition, Peg.CanvasPosition);
        foreach (var block in new[] { from, this }) block.Join();
        Host.Mode?.OnMatched(from.Object, Object);
        Host.Close(question);
        yield return Wait.Seconds(GladAt);
        foreach (var block in new[] { from, this }) block.BeGlad();
        Host.Play(Model.correctClip);
        if (Board.KeepsLines) Board.Keep();
        else
        {
            yield return Wait.Seconds(LineGoesAt - GladAt);
            line.Vanish(toEnd: true);
            Host.Play(Model.imageFlip_clip);
            yield return Wait.Seconds(MarkAt - LineGoesAt);
        }
        foreach (var block in new[] { from, this }) World.Effects.Spawn("correct_mark", block.Object);
        if (!Board.KeepsLines) yield return Wait.Seconds(TickAt - MarkAt);
        Host.Play(Model.tickClip);
        Host.SetCorrectCount(Model.CorrectCount, Object);
    }

    void Join()
    {
        IsMatched = true;
        Rest();
    }

    void BeGlad()
    {
        Object.Need("green_border/Content").Add<StateMachine>().Clips = "idle_anim";
        if (Board.MatchedTextScale != 1) Object.Find("green_border/Content/Text")?.AnimateScale(Board.MatchedTextScale, .4f).Ease(Ease.BackOut);
    }

    void Miss(LineBlock from)
    {
        Host.FindQuestion(from.Object)?.CountWrong();
        from.EndLine();
        Rest();
        foreach (var block in Board.KeepsLines ? [from] : new[] { from, this })
        {
            Host.StartRoutine(Host.WrongAnimation(block.Object, WrongAfter, isHeard: block == from));
            World.Effects.Spawn(Board.WrongEffect, block.Object);
        }
        Host.ShakeHead();
        Host.callMotivationSoundifidle();
        Host.ArmHintAfterTry(from.Object);
    }
}
