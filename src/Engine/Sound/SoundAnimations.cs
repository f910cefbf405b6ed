using Pemko.Engine.Motion;

namespace Pemko.Engine.Sound;

public static class SoundAnimations
{
    public static Animation AnimateVolume(this SoundSource target, float to, float seconds) =>
        target.Animate(static s => s.Volume, static (s, volume) => s.Volume = volume, to, seconds);
}
