namespace Pemko.Desktop;

sealed class NoWindowException(string? cause) : Exception($"Pemko finds no screen for its window: {cause}");
