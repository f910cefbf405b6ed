using SDL;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>The folder in which a family finds what the game gives them: "Pemko" among their own pictures.</summary>
static class FamilyPictures
{
    const string Name = "Pemko";

    /// <summary>Where the system names no place for pictures, their home has to do.</summary>
    static string Pictures => Path.TrimEndingDirectorySeparator(SDL_GetUserFolder(SDL_Folder.SDL_FOLDER_PICTURES) ?? Environment.GetFolderPath(Environment.SpecialFolder.UserProfile));

    public static string Folder => Path.Combine(Pictures, Name);

    /// <summary>As the family knows it, without all that lies above.</summary>
    public static string Title => Path.Combine(Path.GetFileName(Pictures), Name);

    /// <summary>What the system opens. Windows doesn't find "Müller" in an address, the others want one.</summary>
    public static string Address(string path) => OperatingSystem.IsWindows() ? path : new Uri(path).AbsoluteUri;
}
