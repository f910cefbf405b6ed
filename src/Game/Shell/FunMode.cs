namespace Pemko.Game.Shell;

/// <summary>Which fun activity the gameplay frame shows.</summary>
public enum FunMode { ColorByNumber = 0, None = 2 }
