using System.Net.NetworkInformation;
using System.Numerics;
using Pemko.Engine.Device;
using Pemko.Engine.Resources.Pictures;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>The computer that the game runs on.</summary>
sealed unsafe class DesktopDevice(Window window) : IDevice
{
    const int SecondsBetweenLooks = 3;

    bool? online;
    long lookedAt;

    /// <summary>Where the game keeps its files: the usual place of this system.</summary>
    public static string Folder { get; } = SDL_GetPrefPath("", "Pemko") ?? PassingFolder();

    public string Language => Locale.Language;
    public string Country => Locale.Country;
    public KeyboardUse Keyboard { get; set; }
    public bool HasKeyboard => Keyboard == KeyboardUse.Automatic ? SDL_HasKeyboard() : Keyboard == KeyboardUse.On;
    public long FreeStorage => FolderDisk.FreeRoom(Folder);
    public bool HasQuit { get; private set; }

    /// <summary>Screens ask in every frame, the system takes its time to answer.</summary>
    public bool IsOnline
    {
        get
        {
            if (online is { } known && Environment.TickCount64 - lookedAt < SecondsBetweenLooks * 1000) return known;
            lookedAt = Environment.TickCount64;
            return (online = NetworkInterface.GetIsNetworkAvailable()).Value;
        }
    }

    public ScreenOrientation Orientation => window.Orientation;

    public bool KeepsAwake
    {
        get => !SDL_ScreenSaverEnabled();
        set
        {
            if (value) SDL_DisableScreenSaver();
            else SDL_EnableScreenSaver();
        }
    }

    public bool TakesText
    {
        get => window.TakesText;
        set => window.TakesText = value;
    }

    public string CopiedText => SDL_GetClipboardText() ?? "";

    (string Language, string Country) Locale => field.Language != null ? field : field = ReadLocale();

    public string TakeLink() => OpenedLink.Take();

    public void ShowWritingPlace(Vector2 upperLeft, Vector2 size) => window.ShowWritingPlace(upperLeft, size);

    public bool CopyText(string text) => SDL_SetClipboardText(text);

    public bool OpenLink(string address) => WebAddress.IsSafe(address) && SDL_OpenURL(address);

    public string? OpenForPrinting(string name, byte[] page)
    {
        if (GivenFile.Store(FamilyPictures.Folder, name, page) is not { } path) return null;
        SDL_OpenURL(FamilyPictures.Address(path));
        return FamilyPictures.Title;
    }

    public string? ShowInFolder(IReadOnlyDictionary<string, byte[]> files)
    {
        foreach (var (name, content) in files)
            if (GivenFile.Store(FamilyPictures.Folder, name, content) == null) return null;
        SDL_OpenURL(FamilyPictures.Address(FamilyPictures.Folder));
        return FamilyPictures.Title;
    }

    public bool BeginLetter(string subject, string text) =>
        SDL_OpenURL($"mailto:?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(text.ReplaceLineEndings("\r\n"))}");

    public Task<bool> Post(string address, IReadOnlyList<KeyValuePair<string, string>> form) => Task.Run(() => Letterbox.Send(address, form));

    public Task<byte[]?> Download(string address, long most, Action<long> received) => Task.Run(() => Desktop.Download.Fetch(address, most, received));

    public void Vibrate(float seconds) { }

    public void ShowPointer(PictureAsset picture, Vector2 tip) => MousePointer.Show(picture, tip);

    public void Quit() => HasQuit = true;

    /// <summary>Where the home can't be written. All accounts of a Linux machine share one temporary folder, and no family should see the children of another.</summary>
    static string PassingFolder()
    {
        if (!OperatingSystem.IsLinux()) return Path.Combine(Path.GetTempPath(), "Pemko");
        return Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is { Length: > 0 } own ? Path.Combine(own, "Pemko") : Directory.CreateTempSubdirectory("Pemko").FullName;
    }

    static (string, string) ReadLocale()
    {
        using var locales = SDL_GetPreferredLocales();
        if (locales is not { Count: > 0 }) return ("en", "");
        var first = locales[0];
        return (PtrToStringUTF8(first.language) ?? "en", PtrToStringUTF8(first.country) ?? "");
    }
}
