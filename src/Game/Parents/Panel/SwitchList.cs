using Pemko.Game.Family;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Panel;

/// <summary>A page whose lines switch something of the family on and off. It shows what is stored, whoever changed it, and stores a change at once.</summary>
public abstract class SwitchList : Component
{
    readonly List<Action> follow = [];

    /// <summary>The name of a line, and what it switches.</summary>
    protected abstract IReadOnlyDictionary<string, FamilySwitch> Lines { get; }

    /// <summary>The switches say what is hidden, not what is seen.</summary>
    protected virtual bool OnMeansOff => false;

    protected virtual void OnSwitched() { }

    protected override void OnCreated()
    {
        foreach (var (name, option) in Lines)
            if (Object.Tree().FirstOrDefault(o => o.Name == name)?.GetInChildren<Toggle>(includeHidden: true).FirstOrDefault() is { } toggle) Connect(toggle, option);
    }

    protected override void OnEnabled()
    {
        MultiUserController.onCurrentChildChange.Hear(ShowStored);
        ShowStored();
    }

    protected void ShowStored()
    {
        foreach (var show in follow) show();
    }

    void Connect(Toggle toggle, FamilySwitch option)
    {
        follow.Add(() => toggle.IsOn = option.IsOn != OnMeansOff);
        toggle.Switched += on =>
        {
            AudioManager.Instance.PlayButtonClickSound();
            option.IsOn = on != OnMeansOff;
            OnSwitched();
        };
    }
}
