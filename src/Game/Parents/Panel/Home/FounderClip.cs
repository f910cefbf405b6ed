/*
 * Draws one row of the founder's messages and plays no sound itself. Its owner calls Open, then
 * Show as the sound moves on, and Close at the end; the closed row shows a length or a download's
 * progress in the same label.
 */
namespace Pemko.Game.Parents.Panel.Home;

/// <summary>One of the founder's messages. Open it is higher, and shows how far it is.</summary>
public sealed class FounderClip : Component
{
    const float Low = 66, High = 86;

    public string Clip { get; set; } = "";

    public SceneObject PlayMode { get; set; } = null!;
    public SceneObject PlayMark { get; set; } = null!;
    public SceneObject PauseMark { get; set; } = null!;
    public Label Title { get; set; } = null!;

    /// <summary>How long it is, or how much of it has come.</summary>
    public Label Length { get; set; } = null!;
    public Slider Slider { get; set; } = null!;
    public Label CurrentTimeTxt { get; set; } = null!;
    public Label totalTimeTxt { get; set; } = null!;

    internal bool IsPaused
    {
        get;
        set
        {
            // Value and marks change together, so the marks can't contradict what the owner reads
            // back.
            field = value;
            (PlayMark.Active, PauseMark.Active) = (value, !value);
        }
    }

    internal void Open(float length)
    {
        Stretch(true);
        IsPaused = false;
        // Must come before Show, which reckons the remaining time from Max.
        Slider.Max = length;
        Show(0);
    }

    internal void Close()
    {
        Stretch(false);
        IsPaused = true;
    }

    internal void Show(double seconds)
    {
        // With Max 90 and 30 seconds played, the labels read "00:30" and "- 01:00".
        Slider.Value = (float)seconds;
        (CurrentTimeTxt.Text, totalTimeTxt.Text) = (Time(seconds), "- " + Time(Slider.Max - seconds));
    }

    internal void ShowLength(float? seconds) => Length.Text = seconds is { } known ? Time(known) : "";

    internal void ShowProgress(string part) => Length.Text = part;

    void Stretch(bool isOpen)
    {
        Object.Size = Object.Size with { Y = isOpen ? High : Low };
        Title.Object.AnchoredPosition = Title.Object.AnchoredPosition with { Y = isOpen ? 15 : 1 };
        (PlayMode.Active, Length.Object.Active) = (isOpen, !isOpen);
    }

    /// <summary>
    /// Rounds to whole seconds and lifts negatives to zero: 65.4 gives "01:05". Hours are dropped,
    /// so a full hour reads "00:00".
    /// </summary>
    static string Time(double seconds) => TimeSpan.FromSeconds(Math.Round(Math.Max(0, seconds))).ToString(@"mm\:ss");
}
