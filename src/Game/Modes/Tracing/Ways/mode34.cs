using Pemko.Game.Family;
using Pemko.Game.ModeHost;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Tracing.Ways;

/// <summary>Two animals want to go to what they love. The child traces the way for them, first above, then below.</summary>
public sealed class mode34 : Mode
{
    const string Pack = AssetBundleManager.modeBundleName;
    const int Notes = 10, Voices = 6;

    static readonly PerRun<mode34?> stored = new(() => null);

    readonly List<SoundClip> happyAudios = [];

    public static mode34? Instance => stored.Value is { } living && living.Exists() ? living : null;

    public TracingMode Tracing1 { get; set; } = null!;
    public TracingMode Tracing2 { get; set; } = null!;

    /// <summary>The animals on the left, and what they want to go to.</summary>
    public SceneObject Image1_left { get; set; } = null!;
    public SceneObject Image1_right { get; set; } = null!;
    public SceneObject Image2_left { get; set; } = null!;
    public SceneObject Image2_right { get; set; } = null!;

    /// <summary>Pemko has cheered for the first way.</summary>
    public bool isFirstTracingDone { get; set; }

    public SoundClip? clip_completeStar { get; private set; }
    public IReadOnlyList<SoundClip?> traces { get; private set; } = [];
    public SoundClip? traceLast { get; private set; }

    protected override void OnCreated() => stored.Value = this;

    public override void SetUp()
    {
        LoadAudios();
        var rows = DataMode34.Read(World.Resources.Text($"DataFiles/{Pack}/mode34") ?? "");
        StartRoutine(StartGame(ChooseRows(rows)));
    }

    /// <summary>The lower way is laid out while the board still comes down: both at once would make it halt.</summary>
    IEnumerator<Wait> StartGame((DataMode34 Top, DataMode34 Bottom) chosen)
    {
        LoadData(Tracing1, Image1_left, Image1_right, chosen.Top, pause: false);
        yield return Wait.Seconds(.05);
        LoadData(Tracing2, Image2_left, Image2_right, chosen.Bottom, pause: true);
    }

    /// <summary>Another one each time.</summary>
    internal SoundClip? NextHappyAudio()
    {
        if (happyAudios.Count == 0) return null;
        var clip = happyAudios[0];
        happyAudios.RemoveAt(0);
        return clip;
    }

    internal static string Gettexture2D(string id) => $"{Pack}/{id}";

    internal static string LayoutOf(string id) => $"DataFiles/{Pack}/{id}_layout";

    void LoadAudios()
    {
        SoundClip? Clip(string name) => World.Sounds.Find($"{Pack}/{name}");
        happyAudios.AddRange(Enumerable.Range(1, Voices).Select(i => Clip($"Happy_Voice{i}")).OfType<SoundClip>());
        happyAudios.Shuffle();
        (clip_completeStar, traceLast) = (Clip("Task complet Magic star"), Clip("Trace_last"));
        traces = [.. Enumerable.Range(1, Notes).Select(i => Clip($"Trace_{i}"))];
    }

    /// <summary>The next two that this child hasn't had; when all were there, it begins again. A last one without a partner comes with the first.</summary>
    static (DataMode34 Top, DataMode34 Bottom) ChooseRows(List<DataMode34> rows)
    {
        var used = new UsedObjects(34);
        var all = Enumerable.Range(0, rows.Count).Select(row => $"{row}").ToList();
        var open = used.Open(all);
        if (open is [var last]) open = [last, .. used.Open(all, needed: 2).Where(row => row != last)];
        used.Add(open.Take(2));
        return (rows[int.Parse(open[0])], rows[int.Parse(open[1])]);
    }

    static void LoadData(TracingMode row, SceneObject left, SceneObject right, DataMode34 data, bool pause)
    {
        left.Need<Picture>("Image").Sprite = Gettexture2D(data.image1);
        right.Need<Picture>("Image").Sprite = Gettexture2D(data.image2);
        row.StartGame(data.lineName, left, WayColours.Of(data.color), data.flippingRequired, pause);
    }

    /// <summary>A way is complete. It counts at once, also when the child goes on before the animals have met.</summary>
    internal void Count(TracingMode row)
    {
        var report = ReportCardController.Instance;
        if (row == Tracing1)
            for (int ways = 0; ways < 2; ways++) report.UpdateTotalQuestionCount();
        report.UpdateTotalCorrectCount();
    }

    /// <summary>The animal has met its friend.</summary>
    internal void OnCompleteEvent(TracingMode row)
    {
        if (row == Tracing1)
        {
            row.AnimateTracing(false);
            Tracing2.StartManualAnimation();
            return;
        }
        foreach (var done in new[] { Tracing1, Tracing2 })
        {
            done.AnimateTracing(true);
            done.ShowTogether();
        }
        Host.SetCorrectCount(1, null);
    }
}
