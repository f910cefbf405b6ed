using Pemko.Game.Shell;

namespace Pemko.Game.Rooms;

/// <summary>
/// Pemko is ticklish everywhere, and notices when it becomes too much: what he does depends on what he did the last times. Areas on him tell where he was
/// touched.
/// </summary>
public sealed class PemkoTouchController : Component, IPointerDown
{
    const string Folder = "Intro/Pemko_Room_Touch/";

    static readonly string[] face = ["Touch_Face_Left", "Touch_Face_Right", "Touch_Face_Mid"];

    /// <summary>His answer to every third touch among his friends, who tease as well.</summary>
    static readonly string[] tease = ["N2/Pe_N_Tease_01", "N2/Pe_N_Tease_01_R"];

    readonly List<string> lstPlayedAnim = [];
    double restsUntil;

    /// <summary>Somebody who wants to know before he answers: what he was telling is over.</summary>
    public event Action? Touched;

    PemkoRoomCharacterAnimations Pemko => Object.Need<PemkoRoomCharacterAnimations>();

    public void OnPointerDown(PointerData pointer)
    {
        if (InputController.canInput && pointer.Hit != null) CallAnimationClip(pointer.Hit.Name);
    }

    internal void CallAnimationClip(string part)
    {
        if (World.Clock.Now < restsUntil) return;
        var answer = Choose(part);
        if (answer.Name == "") return;
        World.Preferences.SetInt("PemkoTouch", 1);
        lstPlayedAnim.Add(answer.Name);
        restsUntil = World.Clock.Now + answer.Breather;
        Touched?.Invoke();
        Pemko.ForgetGreetings();
        Pemko.Perform(Pemko.Room == PresentRoom.FriendsRoom && lstPlayedAnim.Count % 3 == 0 ? tease : [Folder + answer.Name]);
    }

    /// <summary>Breather: seconds in which he has to get over it.</summary>
    (string Name, float Breather) Choose(string part) => part switch
    {
        "Ray_Face_Left" or "Ray_Face_Right" or "Ray_Face_Mid" => LastWere(3, face) ? ("Touch_Face_Fun", 2.6f) : (part.Replace("Ray", "Touch"), 0),
        "Ray_Left_Hand" => LastWere(3, "Touch_Left_Hand") ? ("Saying_No_1", .8f) : ("Touch_Left_Hand", 0),
        "Ray_Right_Hand" => LastWere(3, "Touch_Right_Hand") ? ("Saying_No", .8f) : ("Touch_Right_Hand", 0),
        "Ray_Left_Leg" => OnLeg("Touch_Left_Leg", "Touch_left_Leg2"),
        "Ray_Right_Leg" => OnLeg("Touch_Right_Leg", "Touch_Right_Leg2"),
        "Ray_Tummy" when LastWere(1, "Touch_Tummy1") => ("Touch_Tummy4", 0),
        "Ray_Tummy" when LastWere(1, "Touch_Tummy4") => (World.Random.Next(2) == 0 ? "Touch_Tummy3" : "Saying_No_2", 1.5f),
        "Ray_Tummy" => ("Touch_Tummy1", 0),
        _ => ("", 0),
    };

    (string, float) OnLeg(string usual, string ticklish) =>
        LastWere(3, usual) ? (usual + "_Jump", 0) : LastWere(1, usual + "_Jump") ? (ticklish, 2.5f) : (usual, 0);

    bool LastWere(int count, params string[] any) => lstPlayedAnim.Count >= count && lstPlayedAnim.TakeLast(count).All(any.Contains);
}
