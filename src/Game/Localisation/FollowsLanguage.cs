namespace Pemko.Game.Localisation;

/// <summary>Something that is put right for the family's language when it shows and whenever another one is chosen.</summary>
public abstract class FollowsLanguage : Component
{
    protected abstract void Follow(Locale language);

    protected override void OnEnabled()
    {
        LocaleManager.OnLocaleChangedEvent.Hear(Follow);
        Follow(LocaleManager.Instance.currentLocale);
    }
}
