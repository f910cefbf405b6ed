using System.Numerics;

namespace Pemko.Game.Shell.Keys;

/// <summary>
/// Hands each key to the screen in front, lends the highlight frame to the control that it reached, and shows a marker while a device with a keyboard has
/// no network. Without a keyboard all of it rests.
/// </summary>
public sealed class KeyboardNavigationController : Singleton<KeyboardNavigationController>
{
    const float FrameSize = 1.05f, UsualCorner = 52;
    static readonly Vector2 FingerTip = new(8.6f, 6.2f);

    readonly List<ScreenNavigation> navigations = [];
    bool storelastStatus = true;

    public static bool isKeyBoardNavigation => World.Current.Device.HasKeyboard;

    /// <summary>The highlight frame, and where it lies while nothing is highlighted.</summary>
    public SceneObject? HighlightImage { get; set; }
    public SceneObject? canvas { get; set; }

    /// <summary>The offline marker; its first child is the icon.</summary>
    public SceneObject? wifiObject { get; set; }

    /// <summary>Only for who plays by keys. Large round buttons get a round frame; on small ones it is round by itself.</summary>
    public void SetHighlightImageForSelectedUI(SceneObject selected, float Updated_YPos = 0)
    {
        if (!IsInUse || !HighlightImage.Exists()) return;
        HighlightImage.IsGuest = true;
        HighlightImage.SetParent(selected, keepPlace: false);
        HighlightImage.SizeDelta = selected.Size * FrameSize;
        HighlightImage.AnchoredPosition = new(0, Updated_YPos);
        bool isRound = selected.Get<Picture>()?.Sprite?.Contains("/button", StringComparison.Ordinal) == true;
        float corner = selected.Get<FrameCorner>()?.Radius ?? (isRound ? selected.Size.X : UsualCorner);
        foreach (var line in HighlightImage.GetInChildren<Shape>(includeHidden: true)) line.Corner = corner;
        HighlightImage.Active = true;
    }

    public void ResetHighlightImageProperties()
    {
        if (!HighlightImage.Exists() || !canvas.Exists() || HighlightImage.Parent == canvas) return;
        HighlightImage.Active = false;
        HighlightImage.SetParent(canvas, keepPlace: false);
    }

    /// <summary>The last thing that the child used was a key, no mouse or finger; at the start it may be either.</summary>
    internal bool IsInUse { get; private set; }

    public void setDefaultCursor()
    {
        if (World.Pictures.Find("ui/pointer") is { } hand) World.Device.ShowPointer(hand, FingerTip);
    }

    internal void Add(ScreenNavigation navigation) => navigations.Add(navigation);

    internal void Remove(ScreenNavigation navigation) => navigations.Remove(navigation);

    /// <summary>Keeps the name of its object and is never taken for a duplicate.</summary>
    protected override void OnCreated()
    {
        World.Selection.FollowsKeys = false;
        IsInUse = isKeyBoardNavigation;
        setDefaultCursor();
    }

    protected override void OnEnabled()
    {
        World.Selection.KeyPressed.Hear(HandleKey);
        World.Pointers.Pressing.Hear(HandlePress);
        if (isKeyBoardNavigation) CallRepeatedly(4, 15, CheckInternetConnection);
    }

    protected override void OnDisabled() => CancelCall(CheckInternetConnection);

    /// <summary>A key does one thing on one screen, even when that screen closes by it. After the mouse it first shows where the keys are.</summary>
    void HandleKey(InputEvent input)
    {
        bool wasInUse = IsInUse;
        IsInUse = isKeyBoardNavigation;
        if (input.Repeat || !isKeyBoardNavigation || InputController.IsHeld) return;
        foreach (var navigation in navigations.Where(n => n.IsListLoaded && n.IsInFront).ToArray())
        {
            if (!wasInUse) navigation.ShowFrame();
            if (navigation.Handle(input.Key)) return;
        }
    }

    void HandlePress(PointerData pointer)
    {
        IsInUse = false;
        ResetHighlightImageProperties();
    }

    void CheckInternetConnection()
    {
        bool online = InternetConnectionController.Instance.IsInternetAvailable();
        if (online == storelastStatus) return;
        storelastStatus = online;
        if (online) CloseNoInternetPopup();
        ShowMarker(!online);
    }

    static void CloseNoInternetPopup()
    {
        if (!ScreenTraits.Of(StackManager.Instance.PeekScreen()).IsAboutNetwork) return;
        InputController.Instance.DisableInputForDelay(.5f);
        StackManager.Instance.OnBackButtonPressed(true);
    }

    /// <summary>The icon goes at once, the marker itself a little later.</summary>
    void ShowMarker(bool offline)
    {
        if (!wifiObject.Exists()) return;
        CancelCall(DisableWifiButton);
        if (offline) wifiObject.Active = true;
        else CallAfter(3, DisableWifiButton);
        wifiObject.Children[0].Active = offline;
    }

    void DisableWifiButton() => wifiObject!.Active = false;
}
