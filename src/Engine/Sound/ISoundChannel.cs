namespace Pemko.Engine.Sound;

/// <summary>One clip on its way out. It ends by itself with the clip; nothing said afterwards does harm.</summary>
public interface ISoundChannel
{
    float Volume { set; }
    bool Loop { set; }
    bool Paused { set; }

    void Stop();
}
