namespace Pemko.Engine.Resources;

/// <summary>A text that names a file: the check of all templates then finds names that lead nowhere before a player does.</summary>
/// <param name="folder">Where the names begin, such as "Texture".</param>
/// <param name="file">For names of folders: the file that each of them holds.</param>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class ResourceNameAttribute(string folder, string file = "") : Attribute
{
    internal string FileOf(string name) => $"{folder}/{name}{(file == "" ? "" : "/")}{file}";
}
