namespace Pemko.Engine.Testing;

/// <summary>Something that was asked of the stage can't be done, or an expectation does not hold. The message is for whoever wrote it.</summary>
public sealed class StageException(string message, Exception? cause = null) : Exception(message, cause);
