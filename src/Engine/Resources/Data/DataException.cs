namespace Pemko.Engine.Resources.Data;

/// <summary>A data file that can't be used; the message names the file, the line and the cause.</summary>
public sealed class DataException(string file, int line, string cause) : FormatException($"{file}, line {line}: {cause}");
