using Pemko.Game.Shell;

namespace Pemko.Game.Localisation;

/// <summary>Whether the current language is written from right to left. Digits are in <c>ArabicLanguageController.Digits.cs</c>.</summary>
public sealed partial class ArabicLanguageController : Singleton<ArabicLanguageController>
{
    static readonly PerRun<Action?> handlers = new(() => null);

    /// <summary>The direction turned round; from one right-to-left language to another it doesn't.</summary>
    public static event Action LanguageChange
    {
        add => handlers.Value += value;
        remove => handlers.Value -= value;
    }

    public bool IsArabicLanguage { get; private set; }

    protected override void OnEnabled()
    {
        LocaleManager.OnLocaleChangedEvent += OnLocaleChanged;
        OnLocaleChanged(LocaleManager.Instance.currentLocale);
    }

    protected override void OnDisabled() => LocaleManager.OnLocaleChangedEvent -= OnLocaleChanged;

    void OnLocaleChanged(Locale language)
    {
        var isRightToLeft = language.languageType == LanguageType.RTL;
        if (IsArabicLanguage == isRightToLeft) return;
        IsArabicLanguage = isRightToLeft;
        handlers.Value?.Invoke();
    }
}
