namespace Pemko.Game.Shell;

/// <summary>A screen whose back action first leads from its inner tabs to the first one.</summary>
public interface IHasTabs
{
    bool IsOnHomeTab { get; }

    void DeviceBackCall();
}
