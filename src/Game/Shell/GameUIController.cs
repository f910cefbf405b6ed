using Pemko.Game.Family;

namespace Pemko.Game.Shell;

/// <summary>
/// What many screens share: the frame around the activities, the book that covers changes, the mode that is being played, and where the grown-up gate leads.
/// </summary>
public sealed class GameUIController : Singleton<GameUIController>
{
    public SceneObject? UICanvas => StackManager.Instance.UICanvas;

    public SceneObject? GameplayUI { get; set; }
    public SceneObject? LoadingBookAnimation { get; set; }
    public SceneObject? PaintCraftCanvas { get; set; }
    public SubCanvas? LionCanvas { get; set; }

    public bool isNotchDevice { get; set; }
    public bool BothSideNotch { get; set; }
    public float NotchDifference { get; set; }

    /// <summary>The activity that is played now or was played last: a row of <c>ModeTable</c>, or its <c>Fun</c>.</summary>
    public int modeId { get; set; }

    /// <summary>Toys can be won at present.</summary>
    public static bool isToyEventLive => true;

    public FunMode funMode { get; set; }

    /// <summary>Whether the numbers of activities are written in the language's digits.</summary>
    public bool isGameplayLocalize { get; set; }

    public NEXTOPEN_PARENTSHARESCREEN NextOpen_ParentShareScreen { get; set; }

    /// <summary>The first number and the first letter of this run still get their help.</summary>
    public bool isnumberInsameSession { get; set; }
    public bool isletterInsameSession { get; set; }

    /// <summary>The part of the home screen that nothing covers.</summary>
    internal static SceneObject? SafeArea => StackManager.Instance.MainMenu?.Find("SafeArea");

    /// <summary>Keeps the name of its object: the scene gives it.</summary>
    protected override void OnCreated() { }

    protected override void OnEnabled() => (isnumberInsameSession, isletterInsameSession) = (true, true);

    /// <summary>The family wants the helping hand.</summary>
    public static bool isShowHintOn() => FamilySwitch.Hints.IsOn;

    /// <summary>A stronger press bounce than that of <see cref="CommonAnimationController"/>.</summary>
    public void Object_Scale_Animation(SceneObject thisTransform, float SetDelay = 0) => PressBounce.Play(thisTransform, SetDelay, 1.2f, 1.12f);

    public void Popup_Open_Delay(SceneObject thisTransform, float SetDelay, Action<bool>? callback) => PressBounce.Then(thisTransform, SetDelay, callback);

    /// <summary>What lies in a row, a column or a grid keeps its place from now on, whoever leaves.</summary>
    public void DisableLayoutElement(SceneObject targetObj) => targetObj.Get<LayoutGroup>()?.Enabled = false;

    public void UpdateMainMenuSafeAreaAlpha(float alpha)
    {
        if (SafeArea?.Get<Group>() is { } group) group.Opacity = alpha;
    }
}
