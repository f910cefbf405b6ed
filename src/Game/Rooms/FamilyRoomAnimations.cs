using Pemko.Game.Shell;

namespace Pemko.Game.Rooms;

/// <summary>The room of Pemko's family: Father, Mother, the baby and the cat.</summary>
public sealed class FamilyRoomAnimations : SideRoom
{
    int randint;

    public Roommate Father { get; set; } = null!;
    public Roommate Mother { get; set; } = null!;
    public Roommate Baby { get; set; } = null!;
    public Roommate Cat { get; set; } = null!;

    internal override PresentRoom Room => PresentRoom.FamilyRoom;

    protected override (float Introduction, float Memory, float Show) Pauses => (0, 2, 3);

    /// <summary>Cats answer whenever they like, whoever speaks.</summary>
    public void OnCatButtonClick()
    {
        if (InputController.canInput && Cat.IsFree) Cat.AnswerAnything();
        Rest(5);
    }

    protected override IEnumerator<Wait> Introduce()
    {
        yield return Then(Tell("Room_Game/Family/Pe_N_Let me introduce you"));
        yield return Then(Tell("Room_Game/Family/Pe_N_This is my dad He is", Father, "Room_Game/Dad_N1_This is my dad He is", .5f));
        yield return Then(Tell("Room_Game/Family/Pe_N_Meet my lovely mom", Mother, "Room_Game/Mom_N_Meet my lovely mom", .5f));
        yield return Then(Tell("Room_Game/Family/Pe_N_Here is the baby Alway", Baby, "Room_Game/BG_N1_Here is the baby Always", .5f));
    }

    protected override IEnumerator<Wait> Entertain()
    {
        var performer = (randint++ % 3) switch { 0 => Baby, 1 => Father, _ => Mother };
        performer.Answer();
        yield return Wait.Until(() => performer.IsFree);
    }
}
