using Pemko.Game.Localisation;

namespace Pemko.Game.Outreach.About;

/// <summary>"A message from" stands above the founder's name, but in some languages of India below it.</summary>
public sealed class WhyItsfreeBannerScript_NonEnglish : Component
{
    public SceneObject Name { get; set; } = null!;

    protected override void OnEnabled()
    {
        if (LocaleManager.Has(LanguageTrait.SenderFirst)) Name.MakeFirst();
        else Name.MakeLast();
    }
}
