using Pemko.Engine.StateMachines;
using Pemko.Game.Shell;
using Pemko.Game.Shell.Keys;

namespace Pemko.Game.Rooms;

/// <summary>What Pemko can do in his room. Each is a number that can be broken off at any moment: whatever it has borrowed comes back.</summary>
public sealed partial class PemkoRoomAnimations
{
    static readonly string[] dances =
    [
        "Intro/Dance/Pe_Dance_HipMove", "Intro/Dance/Pe_Dance_Kick", "Intro/Dance/Pe_Dance_Legs_Up_Penguin", "Intro/Dance/Pe_Dance_Roll_Over", "Intro/Dance/Pe_Jump_Dance",
    ];

    /// <summary>How he plays on each thing of his bar.</summary>
    static readonly Dictionary<string, string[]> playing = new()
    {
        ["Flute"] = ["Music_Game/Pe_Flute"],
        ["Whistle"] = ["Blowing_Whistle"],
        ["Bugal"] = ["Music_Game/Pe_Front_Bugal"],
        ["Trumpet"] = ["Music_Game/Pe_Trumpet_P", "Music_Game/Pe_Trumpet", "Music_Game/Pe_Trumpet_R"],
        ["Sexophone"] = ["Music_Game/Pe_Sexophone_P", "Music_Game/Pe_Sexophone", "Music_Game/Pe_Sexophone_R"],
        ["Balls"] = ["Pe_Juggling"],
    };

    static readonly string[][] laughs =
    [
        ["N2/Pe_N_ROLF"], ["N2/Pe_Laugh_03_Tummy_Hand", "N2/Pe_Laugh_03_Tummy_Hand_R"], ["N2/Pe_N_Left_Point_Laugh"], ["N2/Pe_N_Left_Point_Laugh_2"],
    ];

    int lastDance = -1, NewAnimNumber;

    public SceneObject Radio { get; set; } = null!;

    /// <summary>The radio, and what he plays on.</summary>
    public SoundSource Instruments { get; set; } = null!;
    public SoundClip DanceSound { get; set; } = null!;
    public SoundClip AppearSound { get; set; } = null!;
    public SoundClip MonkeyjumpSound { get; set; } = null!;

    public void OnClickOfDanceButton(SceneObject button) => this.AnswerPress(button, () => Begin(Dance()));

    public void OnMusicInstruMentCalled(SceneObject instrument) => this.AnswerPress(instrument, () => Begin(PlayOn(instrument)));

    /// <summary>The monkey swings, and Pemko can't help laughing, each time in another way.</summary>
    public void OnMonkeyTapped(SceneObject monkey)
    {
        if (!InputController.canInput || PemkoState != PresentRoom.PemkoRoom) return;
        var swing = monkey.Need<StateMachine>();
        swing.PlayAtOnce("Rest");                               // a mild swing doesn't mention all that a wild one has turned
        swing.Play(World.Random.Next(2) == 0 ? "Monkey BTN Touch Extreme" : "Monkey BTN Touch");
        Instruments.PlayOneShot(MonkeyjumpSound);
        CallAnew(1, LaughAtMonkey);
    }

    void LaughAtMonkey()
    {
        if (PemkoState == PresentRoom.PemkoRoom && InputController.canInput) Pemko.Perform(laughs[NewAnimNumber++ % laughs.Length]);
    }

    IEnumerable<string> Dance()
    {
        CancelCall(LaughAtMonkey);
        int dance;
        do dance = World.Random.Next(dances.Length);
        while (dance == lastDance);
        lastDance = dance;
        Radio.Active = true;
        Radio.Need<StateMachine>().Play("Dance");
        Instruments.Clip = DanceSound;
        Instruments.Play();
        try { yield return dances[dance]; }
        finally
        {
            Instruments.Clip = null;
            Radio.Active = false;
        }
    }

    IEnumerable<string> PlayOn(SceneObject instrument)
    {
        CancelCall(LaughAtMonkey);
        instrument.Active = false;
        try
        {
            foreach (var animation in playing[instrument.Name]) yield return animation;
        }
        finally
        {
            Instruments.Stop();
            instrument.Active = true;
            if (World.Selection.Selected == null) Object.Need<ExplicitKeyboardNavigation>().LeadTo(instrument.Need<Button>());       // it let go when it was hidden
            instrument.Get<StateMachine>()?.Play("Appear");
            Instruments.PlayOneShot(AppearSound);
        }
    }
}
