using Pemko.Game.Shell;

namespace Pemko.Game.Localisation;

/// <summary>Whether the current language is written from right to left. Digits are in <c>ArabicLanguageController.Digits.cs</c>.</summary>
public sealed partial class ArabicLanguageController : Singleton<ArabicLanguageController>
{
    /// <summary>The direction turned round; from one right-to-left language to another it doesn't.</summary>
    public static Signal<Action> LanguageChange { get; } = new();

    public bool IsArabicLanguage { get; private set; }

    protected override void OnEnabled()
    {
        LocaleManager.OnLocaleChangedEvent.Hear(OnLocaleChanged);
        OnLocaleChanged(LocaleManager.Instance.currentLocale);
    }

    void OnLocaleChanged(Locale language)
    {
        var isRightToLeft = language.languageType == LanguageType.RTL;
        if (IsArabicLanguage == isRightToLeft) return;
        IsArabicLanguage = isRightToLeft;
        LanguageChange.Tell(hear => hear());
    }
}
