using Pemko.Game.Home;

namespace Pemko.Game.Rooms;

/// <summary>The room of Pemko's friends. Korvo may be away when he comes, and sneaks in; when nobody wants anything of them, all four dance.</summary>
public sealed class FreindsRoomAnimations : SideRoom
{
    const string Dances = "Room_Game/Dance/";

    /// <summary>Where Korvo waits until he is missed, seen from his place.</summary>
    const float Away = 850;

    static readonly string[][] dances =
    [
        Steps("Dance_HipMove", "P", "", "", "EB", "", "", "EB", "R"),
        Steps("Dance_Legs_Up_Penguin", "P", "", "EB", "", "EB", "R"),
        Steps("Jump_Dance", "P", "", "", "EB", "", "", "EB", "R"),
    ];

    float place;
    int AnimationNumber;

    public Roommate Zuli { get; set; } = null!;
    public Roommate Qavo { get; set; } = null!;
    public Roommate Korvo { get; set; } = null!;

    /// <summary>Plays the tune to which they dance.</summary>
    public SoundSource Radio { get; set; } = null!;

    /// <summary>What he calls before each dance.</summary>
    public List<SoundClip> Calls { get; set; } = [];

    internal override PresentRoom Room => PresentRoom.FriendsRoom;

    protected override (float Introduction, float Memory, float Show) Pauses => (1, 0, 10);

    internal bool KorvoIsOutSideScreen { get; private set; }

    internal override void Expect()
    {
        KorvoIsOutSideScreen = World.Random.Next(2) == 0;
        Korvo.Object.KillAnimations();
        Korvo.Object.AnchoredPosition = new(place + (KorvoIsOutSideScreen ? Away : 0), Korvo.Object.AnchoredPosition.Y);
    }

    protected override void OnCreated()
    {
        place = Korvo.Object.AnchoredPosition.X;
        AnimationNumber = PreferedLangugaeController.Instance.EarlierStarts;
    }

    protected override IEnumerator<Wait> Introduce() => !KorvoIsOutSideScreen && World.Random.Next(2) == 0 ? IntroduceBriefly() : IntroduceAll();

    protected override IEnumerator<Wait> Entertain()
    {
        IsAbsorbed = true;
        var steps = dances[AnimationNumber % dances.Length];
        Pemko.Say(Calls[AnimationNumber++ % Calls.Count]);
        yield return Then(Tell("Room_Game/Friends/Pe_N_Hey Friends Lets dance"));
        Radio.Play();
        try
        {
            foreach (var dancer in All) dancer.Perform(steps);
            yield return Wait.Until(() => Pemko.IsFree);
        }
        finally
        {
            Radio.Stop();
            IsAbsorbed = false;
        }
    }

    protected override void Stop()
    {
        base.Stop();
        if (KorvoIsOutSideScreen) ComeIn(.3f);
    }

    Roommate[] All => [Pemko, Zuli, Qavo, Korvo];

    IEnumerator<Wait> IntroduceBriefly()
    {
        yield return Then(Tell("Room_Game/N/Pe_N_This is Zuli the Rabbit", Zuli, "Room_Game/N/ZD_N_This is Zuli the Rabbit"));
        yield return Then(Tell("Room_Game/N/Pe_N_This is Qavo the Cat", Qavo, "Room_Game/N/Qa_This is Qavo the Cat"));
        yield return Then(Tell("Room_Game/N/Pe_N_This is Korvo the Bear", Korvo, "Room_Game/N/K1_N_This is Korvo the Bear"));
        Zuli.Perform("Room_Game/N/ZD_N_My name is Pemko and we are");
        Qavo.Perform("Room_Game/N/Qa_My name is Pemko and we are");
        Korvo.Perform("Room_Game/N/K1_N_My name is Pemko and we are");
        yield return Then(Tell("Room_Game/N/Pe_N_My name is Pemko and we are"));
    }

    IEnumerator<Wait> IntroduceAll()
    {
        yield return Then(Tell("Room_Game/Friends/Pe_N_Lets meet my amazing friends"));
        yield return Then(Tell("Room_Game/Friends/Pe_N_Heres Qavo She always", Qavo, "Room_Game/Qa_Heres Qavo She always"));
        yield return Then(Tell("Room_Game/Friends/Pe_N_This is my Friend Zuli She", Zuli, "Room_Game/ZD_N_This is my Friend Zuli She"));
        if (KorvoIsOutSideScreen) yield return Then(MissKorvo());
        yield return Then(Tell("Room_Game/Friends/Pe_N_This is Korvo Hes always", Korvo, "Room_Game/K1_N_This is Korvo Hes always"));
        yield return Then(Tell("Room_Game/Friends/Pe_N_They are my best friends, just_L"));
    }

    IEnumerator<Wait> MissKorvo()
    {
        Pemko.Perform("Room_Game/Friends/Pe_N_This is.. wait where did Korvo go");
        yield return Wait.Seconds(2);
        Qavo.Perform("Room_Game/Qa_This is.. wait where did Korvo go", "Room_Game/Qa_This is Korvo Hes always");
        Zuli.Perform("Room_Game/ZD_N_This is.. wait where did Korvo go", "Room_Game/ZD_N_This is Korvo Hes always");
        yield return Wait.Seconds(1);
        ComeIn(.3f);
        Korvo.Perform("Room_Game/K1_N_Entry_Left", "N2/K1_Tease_P", "N2/K1_Tease", "N2/K1_Tease", "N2/K1_Tease", "N2/K1_Tease_R", "Room_Game/K1_N_This is.. wait where did Korvo go");
        yield return Wait.Until(() => Korvo.IsFree && Pemko.IsFree);
    }

    void ComeIn(float seconds)
    {
        KorvoIsOutSideScreen = false;
        Korvo.Object.AnimateAnchoredX(place, seconds).Ease(Ease.Linear);
    }

    static string[] Steps(string dance, params string[] steps) => [.. steps.Select(step => Dances + dance + (step == "" ? "" : "_" + step))];
}
