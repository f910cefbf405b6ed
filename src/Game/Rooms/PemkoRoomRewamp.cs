using System.Numerics;
using Pemko.Game.Shell;

namespace Pemko.Game.Rooms;

/// <summary>The friends' home: three rooms in one strip.</summary>
public sealed class PemkoRoomRewamp : LiveInstance<PemkoRoomRewamp>
{
    const float Width = 1136;

    /// <summary>A window of this width has room for the lamp and the way out beside each other. A narrower one moves the lamp, this far at most.</summary>
    const float WidthOfLampAndExit = 876, MostAside = 40;

    float aside;

    /// <summary>What all things in the rooms are heard with.</summary>
    public SoundSource src_audio { get; set; } = null!;

    /// <summary>What lies along the lower edge. It shrinks in a narrow window.</summary>
    public List<SceneObject> Bars { get; set; } = [];

    /// <summary>The lamp, and what hangs close beside it.</summary>
    public List<SceneObject> BesideExit { get; set; } = [];

    protected override void OnEnabled()
    {
        World.Preferences.SetInt("PemkoRoomOpen", 1);
        Fit();
    }

    protected override void OnResized() => Fit();

    void Fit()
    {
        foreach (var bar in Bars) bar.Scale = new(Math.Min(1, Object.Size.X / Width));
        if (ConstantData.Instance._SwitchPositionPemkoRoom) return;         // then they hang on the other side
        float before = aside;
        aside = Math.Clamp((WidthOfLampAndExit - Object.Size.X) / 2, 0, MostAside);
        foreach (var thing in BesideExit) thing.AnchoredPosition += new Vector2(before - aside, 0);
    }
}
