using Pemko.Game.Shell;

namespace Pemko.Game.Home.Friends;

/// <summary>
/// While the home screen is in front, the friends take turns to introduce themselves: Pemko waves, and Zuli looks in at the edge of the screen. One round shows
/// each of them once, and the next round begins with the other one. Lives for the whole run, so that it remembers whose turn it is. Most runs have one round
/// only, so they take turns from start to start, too.
/// </summary>
public sealed class CharacterIntroController : Singleton<CharacterIntroController>
{
    const string Lion = "Lion", Rabbit = "Rabbit", Home = "MainMenu";
    const float BeforeFirst = 5, Between = 10;

    /// <summary>Places for visitors. Both are on the left.</summary>
    static readonly string[] lstAnimationLocation = ["Main_Left", "Main_Left"];

    bool hasBegun;

    /// <summary>Everybody who may come. Pemko is there anyway.</summary>
    public List<CharacterIntroDetails> lstCharacterIntroData { get; } = [];

    /// <summary>This many take their turn in one round.</summary>
    public int CurrentDisplayPlaceCount { get; set; } = 2;

    /// <summary>Pemko was seen enough already: the next round does without him.</summary>
    public bool isLionShowInSplashScreen { get; set; }

    /// <summary>Still to come in this round, and the places that are left.</summary>
    public List<string> lstCharacterName { get; } = [];
    public List<string> lstDisplayAnimationLocation { get; private set; } = [];

    /// <summary>The visitor on screen.</summary>
    public SceneObject? Current_Spine { get; private set; }

    public bool startMainScreenAnimation { get; private set; }
    public bool isAnyOtherAnimationWorking { get; private set; }

    /// <summary>Who opened the last round; the other one opens the next.</summary>
    public string firstShowCharName { get; private set; } = Rabbit;

    static bool IsHomeInFront => StackManager.Instance.GetPeekScreenName() == Home;

    public void StartAnimationFromMainScreen()
    {
        isAnyOtherAnimationWorking = false;
        if (!hasBegun) firstShowCharName = PreferedLangugaeController.Instance.LaunchCountForInitalHelp % 2 == 0 ? Lion : Rabbit;
        hasBegun = true;
        ResetShowAnimation();
        startMainScreenAnimation = true;
        Plan(IsHomeInFront ? BeforeFirst : null);
    }

    public void StopAnimationFromMainScreen()
    {
        isLionShowInSplashScreen = startMainScreenAnimation = isAnyOtherAnimationWorking = false;
        Plan(null);
        RemoveVisitor();
    }

    /// <summary>A turn is over.</summary>
    public void AgainCounterForAnimation()
    {
        isAnyOtherAnimationWorking = false;
        Current_Spine = null;           // leaves by itself
        if (lstCharacterName.Count == 0) startMainScreenAnimation = false;
        else if (IsHomeInFront) Plan(Between);
    }

    /// <summary>Somebody's turn.</summary>
    public void StartFirstAnimation()
    {
        if (lstCharacterName.Count == 0) return;
        var character = TakeNext();
        RemoveVisitor();
        isAnyOtherAnimationWorking = true;
        if (character == Lion) LionSpineMainScreenController.Instance?.Lion_IntroductionAnimation();
        else Invite(character);
    }

    public void OnScreenStatusUpdatedEventFire(bool isStatus, string screenName)
    {
        if (!startMainScreenAnimation || isAnyOtherAnimationWorking) return;
        bool isHome = screenName.Contains(Home, StringComparison.Ordinal);
        if (!isHome || !IsCallPending(StartFirstAnimation)) Plan(isHome ? Between : null);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.KeepsAlive = true;
        lstCharacterIntroData.Add(new(1, Lion, "Pemko"));
        lstCharacterIntroData.Add(new(2, Rabbit, "Zuli"));
    }

    protected override void OnEnabled() => StackManager.OnScreenStatusUpdatedEvent.Hear(OnScreenStatusUpdatedEventFire);

    void ResetShowAnimation()
    {
        lstCharacterName.Clear();
        if (!isLionShowInSplashScreen) lstCharacterName.Add(Lion);
        var visitors = lstCharacterIntroData.Select(details => details.Character_Name).Where(name => name != Lion);
        lstCharacterName.AddRange(visitors.Take(CurrentDisplayPlaceCount - lstCharacterName.Count));
        lstDisplayAnimationLocation = [.. lstAnimationLocation];
        lstDisplayAnimationLocation.Shuffle();
    }

    /// <summary>Two take turns in being the first.</summary>
    string TakeNext()
    {
        int index = 0;
        if (lstCharacterName.Count == 2)
        {
            index = firstShowCharName == Lion ? 1 : 0;
            firstShowCharName = index == 1 ? Rabbit : Lion;
        }
        var character = lstCharacterName[index];
        lstCharacterName.RemoveAt(index);
        return character;
    }

    void Invite(string character)
    {
        var place = lstDisplayAnimationLocation[0];
        lstDisplayAnimationLocation.RemoveAt(0);
        if (World.Templates.TryCreate($"Prefabs/Visitors/{character}_Spine", active: false) is not { } visitor) return;
        Current_Spine = visitor;
        visitor.Name = "Other_Spine";
        MainScreen.Instance?.setCharacterAnimationInMainScreen(visitor, place);
        visitor.Active = true;
        visitor.Need<Visitor>().startCharacterAnimation(character, place);
    }

    void RemoveVisitor()
    {
        if (Current_Spine.Exists()) Current_Spine.Destroy();
        Current_Spine = null;
    }

    /// <param name="seconds">None: nobody comes for now.</param>
    void Plan(float? seconds)
    {
        CancelCall(StartFirstAnimation);
        if (seconds is { } wait) CallAfter(wait, StartFirstAnimation);
    }
}
