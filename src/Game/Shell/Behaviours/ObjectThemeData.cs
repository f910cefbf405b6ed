namespace Pemko.Game.Shell.Behaviours;

/// <summary>Shows its object only in the seasons it belongs to. All year is the regular season so far.</summary>
public sealed class ObjectThemeData : Component
{
    public bool Regular_isActive { get; set; } = true;

    /// <summary>Gives the object the size of its picture instead, and always shows it.</summary>
    public bool isSetNativeSize { get; set; }

    protected override void OnEnabled()
    {
        if (isSetNativeSize) Get<Picture>()?.NativeSize();
        else Object.Active = Regular_isActive;
    }
}
