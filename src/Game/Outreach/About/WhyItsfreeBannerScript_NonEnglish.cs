using Pemko.Game.Localisation;

namespace Pemko.Game.Outreach.About;

/// <summary>"A message from" stands above the founder's name, but in some languages of India below it.</summary>
public sealed class WhyItsfreeBannerScript_NonEnglish : Component
{
    static readonly string[] withNameFirst = ["NE", "PA", "GU", "HI", "MR"];

    public SceneObject txt_rulo { get; set; } = null!;

    protected override void OnEnabled()
    {
        if (withNameFirst.Contains(LocaleManager.CurrentCode)) txt_rulo.MakeFirst();
        else txt_rulo.MakeLast();
    }
}
