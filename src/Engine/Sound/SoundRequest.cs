namespace Pemko.Engine.Sound;

/// <summary>What was asked to sound, whether or not anything was heard.</summary>
public readonly record struct SoundRequest(double Time, SoundGroup Group, string Clip, bool Found);
