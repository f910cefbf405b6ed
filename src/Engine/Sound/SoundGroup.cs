namespace Pemko.Engine.Sound;

/// <summary>Sounds whose volume is set together.</summary>
public enum SoundGroup { Music, Effects, Praise, Voice }

/// <summary>Which of the family's switches keeps a sound silent.</summary>
enum SoundSwitch { None, Sound, Music }
