namespace Pemko.Engine.Sound;

/// <summary>
/// Turns everything down a little while many sounds meet, so that ten popping balloons don't crackle, and slowly up again afterwards.
/// </summary>
sealed class HeadRoom
{
    const float Usual = 0.8f, Ceiling = 0.95f, RecoveryPerFrame = 0.01f;

    float volume = Usual;

    /// <param name="peak">The highest sample to expect from all sounds together.</param>
    public float Next(float peak)
    {
        float fits = peak * Usual > Ceiling ? Ceiling / peak : Usual;
        return volume = Math.Min(fits, volume + RecoveryPerFrame);
    }
}
