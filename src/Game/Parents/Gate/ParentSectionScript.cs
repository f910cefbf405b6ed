using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Gate;

/// <summary>
/// The gate before everything that only grown-ups may do: a question that small children can't answer yet. Where it leads stands in <see cref="GateTargets"/>.
/// </summary>
public sealed partial class ParentSectionScript : Component
{
    const float SecondsUntilJudged = .2f, SecondsOfShaking = 1;

    string entered = "";
    bool isWrong, isAnswered;

    internal GateQuestion Question { get; private set; } = null!;

    /// <summary>Of each the child "Text" shows what was typed and "Line" that something is missing.</summary>
    public List<SceneObject> Places { get; set; } = [];

    /// <summary>Holds the places.</summary>
    public SceneObject? Row { get; set; }

    public SceneObject? backBtn { get; set; }

    /// <param name="digit">"0" to "9", whatever the key shows</param>
    public void OnBtnNumPadPress(string digit)
    {
        if (!InputController.canInput || isWrong) return;
        AudioManager.Instance.PlayButtonClickSound();
        if (entered.Length == Question.Answer.Length) return;
        entered += digit;
        ShowEntered();
        if (entered == Question.Answer) StartRoutine(LetThrough());
        else if (entered.Length == Question.Answer.Length) StartRoutine(Refuse());
    }

    public void OnbtnDeleteEnterDigit()
    {
        if (!InputController.canInput || isWrong || entered == "") return;
        AudioManager.Instance.PlayButtonClickSound();
        entered = entered[..^1];
        ShowEntered();
    }

    /// <summary>Quick fingers press before the first frame.</summary>
    protected override void OnCreated() => Question = GateQuestion.Draw(World, GameUIController.Instance.NextOpen_ParentShareScreen);

    protected override void OnEnabled() => World.Input.Typed.Hear(HandleKey);

    protected override void OnStarted()
    {
        ShowQuestion();
        ShowEntered();
        StartRoutine(Greet());
    }

    /// <summary>A child that got as far as here wouldn't find home by itself: the pages that led it here close, too.</summary>
    protected override void OnDisabled()
    {
        while (!isAnswered && StackManager.Instance.PeekScreen() is { } below && ScreenTraits.Of(below).IsOpenToChildren) StackManager.Instance.CloseScreenOf(below);
    }

    void HandleKey(InputEvent input)
    {
        if (input.Kind != InputKind.KeyDown || StackManager.Instance.PeekScreen() != Object) return;
        if (input.Key is >= Key.D0 and <= Key.D9 && !input.Repeat) OnBtnNumPadPress($"{input.Key - Key.D0}");
        else if (input.Key == Key.Backspace) OnbtnDeleteEnterDigit();
    }

    /// <summary>Whoever takes a digit back in this moment stays outside.</summary>
    IEnumerator<Wait> LetThrough()
    {
        yield return Wait.Seconds(SecondsUntilJudged);
        if (entered != Question.Answer || !InputController.canInput) yield break;
        isAnswered = true;
        InputController.Instance.DisableInputForDelay(.7f);
        StackManager.Instance.CloseScreenOf(Object);
        GateTargets.Open();
    }

    IEnumerator<Wait> Refuse()
    {
        isWrong = true;
        Row?.ShakePosition(new(10, 0), SecondsOfShaking, 14);
        yield return Wait.Seconds(SecondsOfShaking);
        (isWrong, entered) = (false, "");
        ShowEntered();
    }

    void ShowEntered()
    {
        for (int i = 0; i < Places.Count; i++)
        {
            bool isTyped = i < entered.Length;
            Places[i].Active = i < Question.Answer.Length;
            Places[i].Need("Line").Active = !isTyped;
            Places[i].Need("Text").Need<Label>().Text = isTyped ? InOwnDigits(entered[i..(i + 1)]) : "";
        }
        if (backBtn.Exists()) backBtn.Active = entered != "";
    }

    static string InOwnDigits(string digit) => ArabicLanguageController.Instance.NumberConvertToArabic(digit, null, 0, IsGameplay: true, isConvert: false);
}
