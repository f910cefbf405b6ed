using Pemko.Game.Shell;

namespace Pemko.Game.Rooms;

/// <summary>The friends' home: three rooms in one strip.</summary>
public sealed class PemkoRoomRewamp : LiveInstance<PemkoRoomRewamp>
{
    const float Width = 1136;

    /// <summary>What all things in the rooms are heard with.</summary>
    public SoundSource src_audio { get; set; } = null!;

    /// <summary>What lies along the lower edge. It shrinks in a narrow window.</summary>
    public List<SceneObject> Bars { get; set; } = [];

    protected override void OnEnabled()
    {
        World.Preferences.SetInt("PemkoRoomOpen", 1);
        Fit();
    }

    protected override void OnResized() => Fit();

    void Fit()
    {
        foreach (var bar in Bars) bar.Scale = new(Math.Min(1, Object.Size.X / Width));
    }
}
