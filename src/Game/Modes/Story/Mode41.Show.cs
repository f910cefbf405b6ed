using Pemko.Game.Characters;

namespace Pemko.Game.Modes.Story;

/// <summary>The friends play: a single step while the child still thinks, and in the end the whole story.</summary>
public sealed partial class Mode41
{
    const int Times = 2;
    const float Grown = 1.2f, GrownForShow = 1.7f, GrowSeconds = .2f;

    Routine? preview;
    StoryCard? previewed;

    /// <summary>A tapped card shows its step. Another one waits until that is over.</summary>
    public void Preview(StoryCard card)
    {
        Host.ArmHint();         // no card that was tapped wants to be shown how it goes
        if (previewed != null || !Host.AcceptsTouch || Activity.SelectedObj != null || card.Object.Parent != AnswersPanel) return;
        previewed = card;
        preview = StartRoutine(ShowPreview(card));
    }

    /// <summary>The child has something else in mind.</summary>
    public void EndPreview()
    {
        if (previewed is not { } card) return;
        previewed = null;
        StopRoutine(preview);
        card.Rest();
        card.Object.AnimateScale(1, GrowSeconds);
    }

    IEnumerator<Wait> ShowPreview(StoryCard card)
    {
        Host.DisableHelp();
        BeQuiet();
        card.Object.MakeLast();
        var play = Play(card, card.Object, Grown);
        while (play.MoveNext()) yield return play.Current;
        yield return Wait.Seconds(GrowSeconds);
        previewed = null;
        Host.ArmHint();
        Host.callMotivationSoundifidle();
    }

    /// <summary>Twice, because children love that; then the next activity comes.</summary>
    IEnumerator<Wait> PlayStory()
    {
        Arrows.AnimateOpacity(0, .2f);
        QuestionPanel.AnimateAnchoredY(0, .3f).Ease(Ease.CubicInOut);
        cards.Sort((one, other) => one.Object.Parent!.AnchoredPosition.X.CompareTo(other.Object.Parent!.AnchoredPosition.X));
        yield return Wait.Seconds(.8);
        for (int time = 1; time <= Times; time++)
        {
            foreach (var card in cards)
            {
                var place = card.Object.Parent!;
                place.MakeLast();
                foreach (var other in cards) Dim(other, other != card);
                var play = Play(card, place, GrownForShow);
                while (play.MoveNext()) yield return play.Current;
                if (time < Times || card != cards[^1]) Dim(card, true);
                yield return Wait.Seconds(.3);
            }
            yield return Wait.Seconds(.8);
        }
        yield return Host.GoOn();
    }

    /// <summary>The step comes near, and steps back as soon as it has been played.</summary>
    IEnumerator<Wait> Play(StoryCard card, SceneObject whole, float size)
    {
        whole.AnimateScale(size, GrowSeconds).Ease(Ease.BackOut);
        Host.Play(World.Sounds.Find("effects/magic"));
        yield return Wait.Seconds(GrowSeconds);
        card.Act();
        yield return Wait.Until(() => !card.IsActing);
        whole.AnimateScale(1, GrowSeconds);
    }

    static void Dim(StoryCard card, bool dimmed) => card.Object.Need<Picture>("Dim").AnimateOpacity(dimmed ? 1 : 0, GrowSeconds);

    /// <summary>Nobody encourages a child that watches.</summary>
    static void BeQuiet()
    {
        if (LionSpineAnimationController.Instance is { } pemko) pemko.CancelCall(pemko.ShowingAlphabatsforMotivation_1);
    }
}
