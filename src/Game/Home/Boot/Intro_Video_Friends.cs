namespace Pemko.Game.Home.Boot;

/// <summary>
/// The four friends say hello, in the meadow or at a party. All of them speak in one recording: whose words are whose, their animations know.
/// </summary>
public sealed class Intro_Video_Friends : Component
{
    static readonly Dictionary<string, string> prefixes = new() { ["qavo"] = "Qa", ["korvo"] = "K1", ["pemko"] = "Pe", ["zuli"] = "ZD" };

    /// <summary>A friend's size in the one place and in the other.</summary>
    const float LionInMeadow = .85f, ZuliInMeadow = .25f, LionAtParty = .8f, Friend = .23f;

    /// <summary>This many seconds after the recording the friends begin to move; more than this much later nobody believes that they speak.</summary>
    const double MovesAfter = .1, MostLate = .1;

    public Skeleton _SpineLion { get; set; } = null!;
    public Skeleton _SpineZuli { get; set; } = null!;
    public Skeleton _SpineKorvo { get; set; } = null!;
    public Skeleton _SpineQavo { get; set; } = null!;

    /// <summary>Where they stand at the party, from the left.</summary>
    public SceneObject Char_1 { get; set; } = null!;
    public SceneObject Char_2 { get; set; } = null!;
    public SceneObject Char_3 { get; set; } = null!;
    public SceneObject Char_4 { get; set; } = null!;

    /// <summary>The hall with its lanterns, over the meadow.</summary>
    public SceneObject Party { get; set; } = null!;

    public SceneObject leftToran { get; set; } = null!;
    public SceneObject rightToran { get; set; } = null!;

    public SoundClip? Intro_Video_PemkoZuli { get; set; }
    public SoundClip? Intro_Video_KorvoQavo { get; set; }
    public SoundSource audioSource { get; set; } = null!;

    public LoadingScreen _LoadingScreen { get; set; } = null!;

    /// <summary>1: Pemko and Zuli speak, in the meadow; 2: Korvo and Qavo, at the party.</summary>
    public int videoId { get; set; } = 1;

    bool IsParty => videoId == 2;

    /// <summary>In the order in which they come, and how large they stand there.</summary>
    (Skeleton Friend, float Size)[] Friends => [(_SpineLion, IsParty ? LionAtParty : LionInMeadow), (_SpineZuli, IsParty ? Friend : ZuliInMeadow), (_SpineKorvo, Friend), (_SpineQavo, Friend)];

    /// <summary>Gets ready what the friends will do.</summary>
    public Preparation Prepare()
    {
        Party.Active = IsParty;
        foreach (var (friend, size) in Friends) friend.Object.Scale = new(size);        // or they would be drawn in their own, which is much larger
        var ahead = World.Prepare(Object);
        foreach (var (friend, _) in Friends) ahead.Animation(friend.Rig, PartOf(friend));
        return ahead;
    }

    public IEnumerator<Wait> StartVideoAnimations()
    {
        leftToran.Active = rightToran.Active = Object.Active = true;
        _SpineLion.Completed += OnLionCompleted;
        if (IsParty) GoToParty();
        for (int i = 0; i < Friends.Length; i++) Come(Friends[i].Friend, Friends[i].Size, i * .07f);
        audioSource.Clip = IsParty ? Intro_Video_KorvoQavo : Intro_Video_PemkoZuli;
        audioSource.Play();
        double lost = LostTime;
        yield return Wait.Seconds(MovesAfter);
        foreach (var (friend, _) in Friends)
        {
            friend.Voice = audioSource;
            friend.Clear();
            friend.Play(PartOf(friend));
        }
        while (true)
        {
            yield return Wait.Until(() => LostTime - lost > MostLate);
            if (!audioSource.IsClipPlaying) break;
            lost = LostTime;
            foreach (var (friend, _) in Friends) friend.SkipTo((float)(audioSource.Position - MovesAfter));
        }
    }

    /// <summary>A slow machine loses time of the game, but not of their voices: then they catch up.</summary>
    double LostTime => World.Clock.RealNow - World.Clock.Now;

    protected override void OnDisabled() => _SpineLion.Completed -= OnLionCompleted;

    void GoToParty()
    {
        foreach (var (friend, place) in new[] { (_SpineZuli, Char_1), (_SpineQavo, Char_2), (_SpineKorvo, Char_3), (_SpineLion, Char_4) })
        {
            friend.Object.SetParent(place, keepPlace: false);
            friend.Object.AnchoredPosition = default;
        }
    }

    static void Come(Skeleton friend, float size, float delay)
    {
        friend.Object.Scale = default;
        friend.Object.AnimateScale(size, .45f).Delay(delay).Ease(Ease.BackOut);
    }

    string PartOf(Skeleton friend) => $"New_Intro/{prefixes[friend.Rig]}_Intro_N{videoId}";

    void OnLionCompleted(string animation) => _LoadingScreen.OnAnimationCompletes();
}
