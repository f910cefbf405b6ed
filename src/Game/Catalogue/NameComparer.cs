namespace Pemko.Game.Catalogue;

/// <summary>Names in tables are the same whatever their letter case and the spaces around them.</summary>
sealed class NameComparer : IEqualityComparer<string>
{
    public static readonly NameComparer Instance = new();

    public static bool IsSame(string? one, string? other) => one.AsSpan().Trim().Equals(other.AsSpan().Trim(), StringComparison.OrdinalIgnoreCase);

    public bool Equals(string? one, string? other) => IsSame(one, other);

    public int GetHashCode(string name) => string.GetHashCode(name.AsSpan().Trim(), StringComparison.OrdinalIgnoreCase);
}
