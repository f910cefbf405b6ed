using Pemko.Game.DragDrop;
using Pemko.Game.Family;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Story;

/// <summary>Three cards tell a story once they lie in order: then the friends play it.</summary>
public sealed partial class Mode41 : Mode
{
    const int Steps = 3;
    const float Between = 308;

    /// <summary>Some wash before they brush their teeth, and some after that: the last two steps of this story may change places.</summary>
    const int Morning = 4;

    /// <summary>How each story is asked for.</summary>
    static readonly string[] questions =
    [
        "Do you know candy causes cavities", "Do you know how to plant", "Can you break the pinata", "Do you know my morning routine", "Can you make pancakes",
    ];

    /// <summary>In the order of the story.</summary>
    readonly List<StoryCard> cards = [];

    /// <summary>The places "Que_1" to "Que_3".</summary>
    public SceneObject QuestionPanel { get; set; } = null!;
    public SceneObject AnswersPanel { get; set; } = null!;

    /// <summary>They lead from one place to the next.</summary>
    public SceneObject Arrows { get; set; } = null!;

    /// <summary>From 1 on.</summary>
    public int currentActivityId { get; private set; }

    public override void SetUp()
    {
        var stories = Enumerable.Range(1, questions.Length).Select(story => story.ToString());
        currentActivityId = int.Parse(new UsedObjects(Row.Id).Take(stories, 1)[0]);
        for (int step = 1; step <= Steps; step++) AddCard(step);
        List<SceneObject> shuffled;
        do
        {
            shuffled = [.. cards.Select(card => card.Object)];
            shuffled.Shuffle();
        }
        while (shuffled.Select(ValueOf).SequenceEqual(cards.Select(card => ValueOf(card.Object))));      // that would be the answer
        for (int i = 0; i < Steps; i++) shuffled[i].AnchoredPosition = new((i - 1) * Between, 0);
        StartRoutine(BoardMotion.PopIn(shuffled));
    }

    public override void PlayInstructionSound() => Host.Speak(questions[currentActivityId - 1], isInstruction: true);

    /// <summary>The card slides into its place. With the last one the show begins, and the board rests until that is over.</summary>
    public override IEnumerator<Wait> OnResultSuccessfully(SceneObject answer, SceneObject target)
    {
        var (question, other) = (Host.FindQuestion(answer), Host.FindQuestion(target));
        if (question != other) (question!.EndObject, other!.EndObject) = (other.EndObject, question.EndObject);       // it has taken the other's place
        Host.Close(question);
        answer.SetParent(target, keepPlace: true);
        answer.AnimateAnchoredPosition(default, .15f).Ease(Ease.QuadOut);
        answer.AnimateScale(1, .15f);
        answer.AnimateRotation(0, .15f);
        yield return Wait.Seconds(.15);
        Host.Play(Activity.dragDropClip);
        target.Need("Image").Active = false;
        answer.PunchScale(new(-.1f), .3f, 10);
        yield return Wait.Seconds(.3);
        if (Host.helpObjectDetailsList.Count == 0) yield return Wait.For(StartRoutine(PlayStory()));
    }

    /// <summary>For templates to bind: the friend on the first card does this once.</summary>
    public void OnTempSpineButtonClick(string animation) => cards[0].Actor?.Play(animation);

    void AddCard(int step)
    {
        var card = World.Templates.Create($"Prefabs/Stories/Story{currentActivityId}_{step}", AnswersPanel);
        card.Name = $"Ans_{step}";
        card.Scale = default;
        var place = QuestionPanel.Need($"Que_{step}");
        int order = currentActivityId == Morning ? Math.Min(step, 2) : step;
        card.Need<DragStart>().dragStartValue = place.Need<DropZone>().dragDropValue = order.ToString();
        cards.Add(card.Need<StoryCard>());
        Ask(card, place);
    }

    static string ValueOf(SceneObject card) => card.Need<DragStart>().dragStartValue;
}
