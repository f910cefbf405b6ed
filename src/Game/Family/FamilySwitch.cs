using Pemko.Game.Shell;

namespace Pemko.Game.Family;

/// <summary>
/// What parents switch on and off: <c>if (FamilySwitch.Hints.IsOn)</c>, <c>FamilySwitch.Skipping.IsOn = true</c>. Stored files mean "on" by 0 at a child and mostly
/// by 1 at the family, and some switches are kept at both; only this class knows that.
/// </summary>
public sealed class FamilySwitch
{
    const string OfFamilyOnly = "";

    readonly string child, family;
    readonly int on;

    /// <param name="child">The key in the child's profile, where 0 means on.</param>
    /// <param name="family">The key of the whole machine. Beside a child's key it tells what was chosen last, before any child is loaded.</param>
    /// <param name="on">What is stored there while it is on, and what holds while nothing is stored.</param>
    FamilySwitch(string child, string family = "", int on = 0) => (this.child, this.family, this.on) = (child, family, on);

    public static FamilySwitch Music { get; } = new("isMusicEnabled", "isMusicEnabled") { Then = on => AudioManager.Instance.TakeMusic(on) };
    public static FamilySwitch Sound { get; } = new("isSoundEnabled", "isSoundEnabled") { Then = on => AudioManager.Instance.TakeSound(on) };

    /// <summary>The friends greet the child while the game starts.</summary>
    public static FamilySwitch Greeting { get; } = new(OfFamilyOnly, "IsShowCharIntroOnLaunch", on: 1);

    public static FamilySwitch ReportCard { get; } = new(OfFamilyOnly, "IsGenrateReportCard", on: 1);

    /// <summary>Things count themselves aloud when they are touched.</summary>
    public static FamilySwitch Counting { get; } = new("isShowCountNumberPref", "IsShowCountNumber");

    /// <summary>Next is there from the beginning, not only when an activity is solved.</summary>
    public static FamilySwitch Skipping { get; } = new("isShowNextbuttonwithoutActivityPref", "IsShowNextbuttonwithoutActivity", on: 1);

    /// <summary>The hand shows what to do.</summary>
    public static FamilySwitch Hints { get; } = new("isShowHint");

    /// <summary>This child's rounds of balloons count in the report card.</summary>
    public static FamilySwitch Reports { get; } = new("isReportGenerate");

    /// <summary>The activities speak the child's language.</summary>
    public static FamilySwitch OwnLanguage { get; } = new("isGameplayLocalize");

    /// <summary>Buttons of the home screen.</summary>
    public static FamilySwitch FriendsAndShop { get; } = new("isMoreApps");
    public static FamilySwitch OurStory { get; } = new("isOurStory");
    public static FamilySwitch Rooms { get; } = new("isPemkoRoom");

    /// <summary>The child who plays now is offered the activity.</summary>
    public static FamilySwitch Activity(int mode) => new($"isMode{mode}");

    /// <summary>The child's file is so old that it doesn't know what this switches.</summary>
    internal bool IsNew => Children.IsValueNotFound(child);

    public bool IsOn
    {
        get => child == OfFamilyOnly ? WasOn : Children.GetCurrentChildValueInt(child) == 0;
        set
        {
            using (World.Current.Storage.Together())
            {
                if (child != OfFamilyOnly) Children.Remember(child, value ? "0" : "1");
                Remember(value);
                Stored.SaveNow();
            }
            Then?.Invoke(value);
        }
    }

    /// <summary>What the machine remembers: for the start, when no child is loaded yet.</summary>
    public bool WasOn => Stored.GetInt(family, on) == on;

    /// <summary>On for every child of the family who knows it.</summary>
    internal void TurnOnForAll()
    {
        IsOn = true;
        Children.SetCurrentChildModeValue(child, "0", isSaveFile: false, addifnot: false, Ismodevalue: true);
    }

    /// <summary>What follows at once from a change.</summary>
    Action<bool>? Then { get; init; }

    static MultiUserController Children => MultiUserController.Instance;

    static Preferences Stored => World.Current.Preferences;

    /// <summary>The next start goes by the child who plays now.</summary>
    internal void Remember(bool isOn)
    {
        if (family != "") Stored.SetInt(family, isOn ? on : 1 - on);
    }
}
