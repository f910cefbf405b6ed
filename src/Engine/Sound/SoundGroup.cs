namespace Pemko.Engine.Sound;

/// <summary>Sounds whose volume is set together.</summary>
public enum SoundGroup { Music, Effects, Praise, Voice }
