namespace Pemko.Game.Family;

/// <summary>What is kept for the present child by key. For switches "0" means on.</summary>
public sealed partial class MultiUserController
{
    /// <summary>0 when it is missing or no number; 1 while no child is loaded.</summary>
    public int GetCurrentChildValueInt(string key) =>
        profile == null ? 1 : int.TryParse(profile[key], out int value) ? value : 0;

    /// <summary>"1" when it is missing.</summary>
    public string GetCurrentChildValueString(string key) => profile?[key] ?? "1";

    public bool IsValueNotFound(string key) => profile?.Has(key) != true;

    /// <summary>What the game itself keeps for the child, whatever the key. None: nothing yet.</summary>
    public string? Recall(string key) => profile?[key];

    public void Remember(string key, string value)
    {
        if (profile == null) return;
        if (!profile.AddIfMissing(key, value)) profile[key] = value;
        SaveCurrentChild();
    }

    /// <param name="addifnot">Adds a missing key, always with "1": a mode that is new to a child stays hidden until its content arrives.</param>
    public void SetCurrentChildValue(string key, string value, bool isSaveFile, bool addifnot)
    {
        if (profile == null) return;
        if (profile.Has(key)) profile[key] = value;
        else if (addifnot)
        {
            profile.AddIfMissing(key, "1");
            profile.AddIfMissing("ModeHelp_" + key.Replace("isMode", "", StringComparison.Ordinal), "0");
        }
        if (isSaveFile) SaveCurrentChild();
    }

    /// <param name="Ismodevalue">Shows the mode to all other children who know it.</param>
    public void SetCurrentChildModeValue(string key, string value, bool isSaveFile, bool addifnot, bool Ismodevalue)
    {
        using var together = World.Storage.Together();
        SetCurrentChildValue(key, value, isSaveFile, addifnot);
        TellOfModes();
        if (Ismodevalue) ChangeOtherChildren(child => Show(child, key));
    }

    static bool Show(ChildProfile child, string mode)
    {
        if (child[mode] is null or "0") return false;
        child[mode] = "0";
        return true;
    }

    void SaveCurrentChild()
    {
        if (profile != null) store.Save(CurrentActiveChildName, profile);
    }

    /// <param name="change">False when nothing had to be changed.</param>
    void ChangeOtherChildren(Func<ChildProfile, bool> change)
    {
        foreach (var name in family.Names.Where(name => name != CurrentActiveChildName))
            if (store.Load(name) is { } child && change(child)) store.Save(name, child);
    }
}
