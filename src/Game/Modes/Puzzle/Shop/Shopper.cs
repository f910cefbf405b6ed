using Pemko.Game.Characters;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Puzzle.Shop;

/// <summary>Pemko behind his trolley: he pushes it, waits for the child, and is glad about each thing.</summary>
public sealed class Shopper : Component
{
    const int ShortIdles = 9;

    static readonly string[] lstPemkoIdleLastAnim = ["Idle_New", "Shoping_mode/Pe_Point_Up", "Shoping_mode/Pointing_1", "Shoping_mode/Pointing_2"];
    static readonly string[] lstPemkoWrongAnim_Other = ["Saying_No", "Saying_No_1", "Saying_No_2"];
    static readonly string[] lstPemkoCorrectAnim_Other =
        ["Bath/Random/Pe_Laugh_3", "Bath/Random/Pe_Yeahh_1", "Bath/Random/Pe_Yeahh_2", "Clapping", "Shoping_mode/Pe_N_Thumbs_Up", "Shoping_mode/Pe_N_Yes", "Wow"];

    Performance performance = null!;
    int idleAnimIndex_Pemko;

    /// <summary>He walks until this is off.</summary>
    internal bool IsWalking { get; set; }

    public SoundClip? Claping { get; set; }
    public SoundClip? Pemko_laugh { get; set; }
    public SoundClip? Pe_Yeahh { get; set; }
    public SoundClip? Pemko_Wow { get; set; }
    public SoundClip? Saying_No { get; set; }
    public SoundClip? Saying_No_2 { get; set; }

    protected override void OnCreated()
    {
        var skeleton = Object.Need<Skeleton>();
        performance = new(skeleton, Wait);
        skeleton.Started += animation => ActivityView.Instance!.Play(ClipOf(animation));
    }

    internal void WalkIn() => performance.Begin(Walk(["Shoping_mode/Pe_Walk_Left_R", "Shoping_mode/Pe_Point_Up"]));

    internal void WalkOut() => performance.Begin(Walk([], "Shoping_mode/Pe_Idle_To_Walk_Left"));

    internal void Look() => performance.Begin(["Bath/Random/Pe_Look_Left"]);

    internal void SayNo() => performance.Begin([World.Random.AnyOf(lstPemkoWrongAnim_Other)]);

    internal void BeGlad() => performance.Begin([World.Random.AnyOf(lstPemkoCorrectAnim_Other)]);

    IEnumerable<string> Walk(string[] then, string? first = null)
    {
        IsWalking = true;
        if (first != null) yield return first;
        while (IsWalking) yield return "Shoping_mode/Pe_Walk_Left";
        foreach (var animation in then) yield return animation;
    }

    IEnumerable<string> Wait()
    {
        for (int i = 0; i < ShortIdles; i++) yield return "Idle";
        yield return "Idle_EB";
        yield return lstPemkoIdleLastAnim[idleAnimIndex_Pemko++ % lstPemkoIdleLastAnim.Length];
    }

    SoundClip? ClipOf(string animation) => animation switch
    {
        "Clapping" => Claping,
        "Bath/Random/Smiling" or "Bath/Random/Pe_Laugh_3" => Pemko_laugh,
        "Bath/Random/Pe_Yeahh_1" or "Bath/Random/Pe_Yeahh_2" => Pe_Yeahh,
        "Saying_No" or "Saying_No_1" => Saying_No,
        "Saying_No_2" => Saying_No_2,
        "Wow" => Pemko_Wow,
        _ => null,
    };
}
