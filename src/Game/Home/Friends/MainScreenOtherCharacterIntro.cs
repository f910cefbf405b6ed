namespace Pemko.Game.Home.Friends;

/// <summary>Any other friend who looks in. Its animations and events begin with its name: "Cat", "Bear".</summary>
public sealed class MainScreenOtherCharacterIntro : Visitor
{
    const float BesideName = .8f;

    public SoundClip? Cat_Sound { get; set; }
    public SoundClip? Bear_Sound { get; set; }
    public SoundClip? Cat_laugh_Sound { get; set; }
    public SoundClip? Bear_laugh_Sound { get; set; }

    protected override Visit PlanVisit(string character, bool isBelow) => new($"{character}_Entry", $"{character}_Intro_Updated_Final",
        isBelow && HasChildsName ? BesideName : 1, new(-100, HasChildsName ? 300 : character == "Bear" ? 215 : 200), 50);

    protected override SoundClip? WordsAt(string happened) => happened switch
    {
        "Cat_Lipsing" => Cat_Sound,
        "Bear_Lipsing" => Bear_Sound,
        "Cat_Smiling" => Cat_laugh_Sound,
        "Bear_Smiling" => Bear_laugh_Sound,
        _ => null,
    };
}
