using Pemko.Game.Localisation;
using Pemko.Game.Outreach.Film;
using Pemko.Game.Outreach.Links;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Share;

/// <summary>
/// Gets ready what a family passes on to others: pictures and a few words. The share sheet asks how they shall go, and the family's own programs send them.
/// Outside the parents' pages a grown-up is asked first: <c>GateTargets.Ask(Target.OurStoryHelp)</c>.
/// </summary>
public sealed class NativeShareController : Singleton<NativeShareController>
{
    const string Sheet = "ShareSheet", Picture = "Texture/grown-ups/share/Pemko.png", Film = "zbeducation.mp4";

    static readonly Dictionary<string, byte[]> nothing = [];

    public string Subject { get; private set; } = "";
    public string Message { get; private set; } = "";

    /// <summary>By the names that they get among the family's pictures.</summary>
    public IReadOnlyDictionary<string, byte[]> Files { get; private set; } = nothing;

    /// <summary>What the files show, when it isn't the game itself.</summary>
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
        Files = new Dictionary<string, byte[]> { [name] = picture };
        Preview = preview;
        StackManager.Instance.SpawnUIScreen(Sheet);
    }

    /// <summary>The sheet also opens by its name alone: then it is about the game itself, with its picture, and in English with the film when that is there.</summary>
    internal void Complete()
    {
        (Subject, Message) = (Text("txtOurStory_subject"), $"{Text("txtOurStory_message")} {ShopController.Address("gamesPage")}");
        if (Files.Count > 0) return;
        var files = new Dictionary<string, byte[]> { ["Pemko.png"] = Read(Picture) };
        if (OurStoryDownloadController.Instance.isVideoDownloadAtPathForShare()) files["Pemko - Our story.mp4"] = Read(Film);
        Files = files;
    }

    internal void Forget() => (Files, Preview) = (nothing, null);

    static string Text(string id) => LocalizationExtention.GetTextFromID(id);

    byte[] Read(string name)
    {
        using var stream = World.Resources.Open(name) ?? throw new FileNotFoundException($"\"{name}\" belongs to the game");
        using var whole = new MemoryStream();
        stream.CopyTo(whole);
        return whole.ToArray();
    }
}
