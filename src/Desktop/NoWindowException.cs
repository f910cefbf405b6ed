namespace Pemko.Desktop;

sealed class NoWindowException(string? cause) : Exception($"Pemko can't open its window: {cause}");
