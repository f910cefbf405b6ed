using Pemko.Game.Localisation;
using Pemko.Game.Outreach.Links;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Feedback;

/// <summary>A letter to the makers. It stays on the screen until it has arrived; whoever can't be reached costs nobody their words.</summary>
public sealed class FeedbackForm : Component, IAnswersBack
{
    static readonly Dictionary<string, Func<string>> known = new()
    {
        ["language"] = () => LocaleManager.Instance.currentLocale.languageName is { Length: > 0 } name ? name : "EN",
        ["appname"] = () => "Pemko",
        ["appversion"] = () => typeof(FeedbackForm).Assembly.GetName().Version!.ToString(3),
        ["platform"] = () => ShopController.Address("platform"),
    };

    /// <summary>The letter is on its way. Until its fate is known it stays as it is.</summary>
    bool isSending
    {
        get;
        set
        {
            field = value;
            InputField.Interactable = !value;
            Allow(InputField.Text);
        }
    }

    public TextField InputField { get; set; } = null!;
    public Button btn_Send { get; set; } = null!;

    /// <summary>Where on the makers' host it goes.</summary>
    public string Path { get; set; } = "";

    /// <summary>What goes along with the words, in this order.</summary>
    public List<string> Fields { get; set; } = [];

    /// <summary>Sends what is written now, also when the field was never left.</summary>
    public void OnSendBtnClick() => this.AnswerPress(btn_Send.Object, () => StartRoutine(Send()));

    public bool OnBackButton() => !isSending;

    protected override void OnEnabled()
    {
        InputField.Changed += Allow;
        Allow(InputField.Text);
    }

    protected override void OnStarted() => InputField.Select();

    protected override void OnDisabled() => InputField.Changed -= Allow;

    void Allow(string text) => btn_Send.Interactable = !isSending && text.Trim() != "";

    IEnumerator<Wait> Send()
    {
        if (!World.Device.IsOnline)
        {
            ShopController.SayOffline();
            yield break;
        }
        isSending = true;
        var arriving = World.Device.Post(ShopController.Address("feedbackHost") + Path, [new("feedback", InputField.Text.Trim()), .. Fields.Select(name => new KeyValuePair<string, string>(name, known[name]()))]);
        yield return Wait.Until(() => arriving.IsCompleted);
        isSending = false;
        if (arriving.Result)
        {
            StackManager.Instance.CloseScreenOf(Object);
            StackManager.Instance.SpawnUIScreen("ThanksPopup");
        }
        else ShopController.SayOffline();
    }
}
