using Pemko.Game.Localisation;

namespace Pemko.Game.Outreach.About;

/// <summary>"A message from" stands above the founder's name, but in some languages of India below it.</summary>
public sealed class WhyItsfreeBannerScript_NonEnglish : Component
{
    static readonly string[] withNameFirst = ["NE", "PA", "GU", "HI", "MR"];

    public SceneObject Name { get; set; } = null!;

    protected override void OnEnabled()
    {
        if (withNameFirst.Contains(LocaleManager.CurrentCode)) Name.MakeFirst();
        else Name.MakeLast();
    }
}
