namespace Pemko.Engine.Resources;

/// <summary>
/// Finds the folder "content": beside the program when it was published, else in the source tree above the program's build folder, so that a build
/// copies none of it and a changed picture is seen at the next start.
/// </summary>
public static class ContentFolder
{
    /// <param name="part">A folder in it, such as "Resources".</param>
    /// <returns>Where it lies: in a published game the pack of that name (see <see cref="FileSet"/>), also where an older one has left its folder.</returns>
    public static string? Find(string part)
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var found = Path.Combine(folder.FullName, "content", part);
            if (File.Exists(found + FileSet.PackEnding)) return found + FileSet.PackEnding;
            if (Directory.Exists(found)) return found;
        }
        return null;
    }
}
