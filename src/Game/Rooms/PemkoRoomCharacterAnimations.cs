namespace Pemko.Game.Rooms;

/// <summary>Pemko at home. In his own room he greets the child from time to time, and once he asks for his name.</summary>
public sealed class PemkoRoomCharacterAnimations : Roommate
{
    const string
        Still = "Room_Game/Pe_N_Idle", Blink = "Room_Game/Pe_N_Idle_EB",
        Hello = "Intro/Pemko_Room_Touch/Pe_Hi_I'm_Pemko", Hi = "Intro/Pemko_Room_Touch/Pe_Hi", Wonder = "Intro/Pemko_Room_Touch/Pe_Wondering";

    static readonly string[] atHome =
    [
        Still, Still, Hello, Blink, Still, Still, Still, Still, Still, Still, Still, Wonder, Still, Still, Still, Still, Hi, Still, Still, Still, Still,
    ];

    static readonly string[] question = ["Room_Game/Friends/Pe_N_Do you remember my name", "Room_Game/Friends/Pe_N_Yes I am Pemko P E M K O"];

    int PemkoIdleAnimCounter;
    bool hasAsked;

    internal PresentRoom Room { get; set; }

    /// <summary>A child plays with him: it is some time until he greets again.</summary>
    internal void ForgetGreetings() => PemkoIdleAnimCounter = 0;

    protected override IEnumerable<string> Live()
    {
        while (true)
        {
            if (Room != PresentRoom.PemkoRoom)
            {
                foreach (var idle in Idles) yield return idle;
                continue;
            }
            if (PemkoIdleAnimCounter == atHome.Length)
            {
                PemkoIdleAnimCounter = 1;
                foreach (var line in Ask()) yield return line;
            }
            yield return atHome[PemkoIdleAnimCounter++];        // a child may interrupt him here, and he begins again above
        }
    }

    string[] Ask()
    {
        if (hasAsked) return [];
        hasAsked = true;
        return question;
    }
}
