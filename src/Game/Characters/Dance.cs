namespace Pemko.Game.Characters;

/// <summary>A dance: the way into it, what is repeated, and the way out.</summary>
sealed record Dance(string Opening, string[] Passes, string Reverse)
{
    public static readonly Dance Knees = new("Dance_Pose", ["Dance_Loop", "Dance_Loop", "Dance_Loop", "Dance_Loop_EB"], "Dance_Reverse");
    public static readonly Dance Roll = new("N/Pe_N_Happy_Roll_Dance_P", ["N/Pe_N_Happy_Roll_Dance"], "N/Pe_N_Happy_Roll_Dance_R");
    public static readonly Dance Disco = new("N/Pe_N_Dance_No2_P", ["N/Pe_N_Dance_No2"], "N/Pe_N_Dance_No2_R");

    static readonly Dance[] all = [Knees, Roll, Disco];

    /// <summary>The dance to which an animation belongs, as long as he isn't on the way out of it.</summary>
    public static Dance? Of(string animation) => all.FirstOrDefault(dance => dance.Opening == animation || dance.Passes.Contains(animation));
}
