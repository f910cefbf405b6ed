using Pemko.Game.Localisation;
using Pemko.Game.Outreach.Film;
using Pemko.Game.Outreach.Links;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Share;

/// <summary>
/// Gets ready what a family passes on to others: pictures and a few words. The share sheet asks how they shall go, and the family's own programs send them.
/// Outside the parents' pages a grown-up is asked first: <c>GateTargets.Ask(Target.OurStoryHelp)</c>.
/// </summary>
public sealed class NativeShareController : Singleton<NativeShareController>
{
    const string Sheet = "ShareSheet", Picture = "Texture/grown-ups/share/Pemko.png", Film = "zbeducation.mp4";

    Dictionary<string, byte[]>? made;

    public string Subject { get; private set; } = "";
    public string Message { get; private set; } = "";

    /// <summary>By the names that they get among the family's pictures: what was made with the game, else the game's own picture, and in English its film.</summary>
    public IReadOnlyDictionary<string, byte[]> Files => made ?? FilesOfTheGame();

    /// <summary>What was made with the game.</summary>
    public string? Preview { get; private set; }

    /// <summary>Passes the game on.</summary>
    public void onNativeShare()
    {
        Forget();
        StackManager.Instance.SpawnUIScreen(Sheet);
    }

    /// <summary>Passes on something that comes from the game.</summary>
    /// <param name="name">"Pemko Worksheet.pdf": a png, pdf or mp4.</param>
    /// <param name="preview">The sprite that shows on the sheet what it is.</param>
    public void onNativeShareWithImage(string name, byte[] picture, string preview)
    {
        made = new() { [name] = picture };
        Preview = preview;
        StackManager.Instance.SpawnUIScreen(Sheet);
    }

    /// <summary>The sheet also opens by its name alone: then it is about the game itself. A film that lies beside the program is there before anybody presses for it.</summary>
    internal void Complete()
    {
        (Subject, Message) = (Text("txtOurStory_subject"), $"{Text("txtOurStory_message")} {ShopController.Address("gamesPage")}");
        if (made == null && LocaleManager.InEnglish && !AssetBundleManager.IsFar && !Story.isVideoDownloadAtPath()) Story.StartVideoDownloading();
    }

    internal void Forget() => (made, Preview) = (null, null);

    static OurStoryDownloadController Story => OurStoryDownloadController.Instance;

    Dictionary<string, byte[]> FilesOfTheGame()
    {
        var files = new Dictionary<string, byte[]> { ["Pemko.png"] = Read(Picture) };
        if (Story.isVideoDownloadAtPathForShare()) files["Pemko - Our story.mp4"] = Read(Film);
        return files;
    }

    static string Text(string id) => LocalizationExtention.GetTextFromID(id);

    byte[] Read(string name)
    {
        using var stream = World.Resources.Open(name) ?? throw new FileNotFoundException($"\"{name}\" belongs to the game");
        using var whole = new MemoryStream();
        stream.CopyTo(whole);
        return whole.ToArray();
    }
}
