namespace Pemko.Game.Shell;

/// <summary>
/// The open screens and popups by name, the last one in front. A screen that lies in the scene is switched on, any other is made from its template, which also
/// tells its <see cref="ScreenTraits"/>. <c>StackManager.Back.cs</c> leads back.
/// </summary>
public sealed partial class StackManager : Singleton<StackManager>
{
    const string ScreenFolder = "Prefabs/UIScreens/";

    readonly List<SceneObject> GameWindowStack = [];
    DateTimeOffset PreviousTime = DateTimeOffset.MinValue;

    /// <summary>The top screen changed. False only after the language choice closed.</summary>
    public static Signal<Action<bool, string>> OnScreenStatusUpdatedEvent { get; } = new();

    /// <summary>Screens made from templates lie on it.</summary>
    public SceneObject? UICanvas { get; set; }

    /// <summary>The canvas of screens that keep their own size.</summary>
    public SceneObject? nonAutoScalerCanvas { get; set; }

    /// <summary>The home screen.</summary>
    public SceneObject? MainMenu { get; set; }

    public bool IsHomeInFront => PeekScreen() is { } top && top == MainMenu;

    /// <summary>The common popup is open; there is never a second one.</summary>
    public bool isCommonPopup { get; set; }

    /// <summary>A screen that can be seen chooses the canvas height itself.</summary>
    internal bool HasOwnHeight
    {
        get
        {
            foreach (var screen in GameWindowStack)
                if (screen.ActiveInScene && ScreenTraits.Of(screen).HasOwnHeight) return true;
            return false;
        }
    }

    protected override void OnEnabled() => InputController.OnBackButtonPressedEvent.Hear(OnBackButtonPressed);

    /// <summary>The game, or a pack that arrived, has a template for the screen.</summary>
    public static bool IsBuilt(string screenName) => World.Current.Resources.Has($"{ScreenFolder}{screenName}.scene");

    public SceneObject? SpawnUIScreen(string screenName, bool setUIParent = true, bool nonAutoScallingCanvas = false)
    {
        if (string.IsNullOrEmpty(screenName)) return null;
        return FindPrespawnedScreen(screenName) is { } screen ? ShowPrespawned(screen) : SpawnFromTemplate(screenName, setUIParent, nonAutoScallingCanvas);
    }

    /// <summary>A screen that is held already keeps its place but is announced again. One that was hidden meanwhile is forgotten, except home, and comes in front when it shows again.</summary>
    public void PushScreen(SceneObject? PushObject)
    {
        if (!PushObject.Exists()) return;
        GameWindowStack.RemoveAll(s => s.IsLeaving || !s.Active && s != MainMenu);
        if (!GameWindowStack.Contains(PushObject)) GameWindowStack.Add(PushObject);
        if (PushObject.Get<Layer>() == null) PushObject.Add<Layer>();
        if (!ScreenTraits.Of(PushObject).IsFirstHelp) Announce(true, PushObject.Name);
    }

    /// <summary>Takes the top off the stack and tells its name; whoever pops it removes it.</summary>
    public SceneObject? PopScreeen()
    {
        if (PeekScreen() is not { } popped) return null;
        GameWindowStack.Remove(popped);
        Announce(true, popped.Name);
        return popped;
    }

    /// <summary>Takes a screen off the stack, wherever it lies there, and removes it.</summary>
    public void Remove(SceneObject screen)
    {
        if (PeekScreen() == screen) PopScreeen();
        else GameWindowStack.Remove(screen);
        screen.Destroy();
    }

    /// <summary>
    /// The screen in front. One that is switched off, as home is during play, doesn't count, nor does one that somebody destroyed without taking it off the stack.
    /// </summary>
    public SceneObject? PeekScreen() => GameWindowStack.FindLast(static s => s.Active && !s.IsLeaving);

    public string GetPeekScreenName() => PeekScreen()?.Name ?? "";

    /// <summary>It is the screen in front, or a part of it.</summary>
    internal bool IsInFront(SceneObject part) => PeekScreen() is { } top && (part == top || part.IsBelow(top));

    /// <summary>Tells the listeners again which screen is in front; an open drop-down counts as one.</summary>
    public void EventFireForScreenChange(bool isFromDropDown)
    {
        if (isFromDropDown) Announce(true, "Dropdown List");
        else AnnounceTop();
    }

    public void CommonPopUp()
    {
        if (isCommonPopup) return;
        isCommonPopup = true;
        SpawnUIScreen("CommonPopup");
    }

    /// <summary>Makes an object from a template outside the stack.</summary>
    public SceneObject? SpawnPrefabFromResources(string path, bool setUIParent = false, SceneObject? localTransform = null, bool SpawnIfDuplicate = true)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        if (!SpawnIfDuplicate && World.FindActive(name) != null) return null;
        var copy = World.Templates.TryCreate(path, setUIParent ? localTransform : null);
        if (copy == null || !setUIParent) return copy;
        copy.ResetRectTransform();
        copy.Active = true;
        copy.MakeLast();
        return copy;
    }

    /// <summary>Frees what nothing uses any more, at most once a minute. Delivered content stays.</summary>
    public void ReleaseAllMemeory()
    {
        var now = World.Clock.Wall;
        if (now - PreviousTime < TimeSpan.FromMinutes(1)) return;
        PreviousTime = now;
        GC.Collect(2, GCCollectionMode.Optimized, blocking: false);
    }

    PrespawedScreen? FindPrespawnedScreen(string screenName) =>
        World.Root.GetInChildren<PrespawedScreen>(includeHidden: true).FirstOrDefault(s => s.screenName == screenName);

    SceneObject ShowPrespawned(PrespawedScreen screen)
    {
        screen.Object.Active = true;
        if (screen.isScreen && !GameWindowStack.Contains(screen.Object) && PeekScreen() is { } below) below.Active = false;
        PushScreen(screen.Object);
        return screen.Object;
    }

    SceneObject? SpawnFromTemplate(string screenName, bool setUIParent, bool nonAutoScallingCanvas)
    {
        bool keepsSize = nonAutoScallingCanvas || nonAutoScalerCanvas is { } front && PeekScreen()?.IsBelow(front) == true;      // that canvas lies in front of the other one
        var canvas = !setUIParent ? null : keepsSize ? nonAutoScalerCanvas : UICanvas;
        var screen = World.Templates.TryCreate(ScreenFolder + screenName, canvas, active: false);
        if (screen == null) return null;
        screen.Name = screenName;
        if (ScreenTraits.Of(screen).IsPlay) PrepareForPlay(screen);
        screen.ResetRectTransform();
        screen.Active = true;
        screen.MakeLast();
        screen.OnWindowSpawned();
        PushScreen(screen);
        return screen;
    }

    void PrepareForPlay(SceneObject screen)
    {
        ReleaseAllMemeory();
        if (Frame is { } frame) screen.SetParent(frame.Screens, keepPlace: false);
    }

    void AnnounceTop()
    {
        if (PeekScreen() is { } top) Announce(true, top.Name);
    }

    static void Announce(bool status, string screenName) => OnScreenStatusUpdatedEvent.Tell(hear => hear(status, screenName));
}
