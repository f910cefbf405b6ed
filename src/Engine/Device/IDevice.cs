using System.Numerics;
using Pemko.Engine.Resources.Pictures;

namespace Pemko.Engine.Device;

/// <summary>What the machine around the game is, and what the game may ask of it. Nothing here ever fails its caller.</summary>
public interface IDevice
{
    /// <summary>The family's first language: "en", "pt".</summary>
    string Language { get; }

    /// <summary>The country of their settings: "US", or "" when the machine doesn't say.</summary>
    string Country { get; }

    /// <summary>How <see cref="HasKeyboard"/> is decided.</summary>
    KeyboardUse Keyboard { get; set; }

    bool HasKeyboard { get; }

    /// <summary>Bytes that the game's folder can still take.</summary>
    long FreeStorage { get; }

    bool IsOnline { get; }

    /// <summary>How the family holds a machine that can be turned.</summary>
    ScreenOrientation Orientation => ScreenOrientation.LandscapeLeft;

    /// <summary>Keeps the display from going dark while there is something to watch and nothing to touch.</summary>
    bool KeepsAwake { get; set; }

    /// <summary>On while a text field is written in; only then do keys also arrive as text.</summary>
    bool TakesText { get; set; }

    /// <summary>
    /// The link by which the game was opened since somebody last asked, also while it ran already; "" when there was none. Anybody can write one, so take nothing from it
    /// but words that are expected.
    /// </summary>
    string TakeLink() => "";

    /// <summary>Tells where the next letter will stand, so that what the system offers while one writes opens beside it. In pixels of the window.</summary>
    void ShowWritingPlace(Vector2 upperLeft, Vector2 size) { }

    /// <summary>The text that was copied last, in this program or another.</summary>
    string CopiedText { get; }

    /// <summary>Keeps a text for pasting it elsewhere.</summary>
    bool CopyText(string text);

    /// <summary>Shows a web page in the family's browser. Only https; anything else is refused.</summary>
    bool OpenLink(string address);

    /// <summary>Puts a page among the family's own pictures, and opens it in the program with which they look at such pages and print them.</summary>
    /// <param name="name">"Pemko Worksheet.pdf". Nothing that lies there already is changed.</param>
    /// <returns>The folder as a family knows it, "Pictures/Pemko": nobody learns whether a program opened. None when the page couldn't be stored.</returns>
    string? OpenForPrinting(string name, byte[] page);

    /// <summary>Leaves files among the family's own pictures, and shows them the folder. As <see cref="OpenForPrinting"/> it changes nothing that lies there.</summary>
    /// <returns>The folder as a family knows it. None when not all could be stored.</returns>
    string? ShowInFolder(IReadOnlyDictionary<string, byte[]> files);

    /// <summary>Begins a letter in the family's mail program, to nobody yet. They send it, or don't.</summary>
    bool BeginLetter(string subject, string text);

    /// <summary>Sends the fields of a form to an https address, beside the game; ten seconds at most. Whether it arrived.</summary>
    Task<bool> Post(string address, IReadOnlyList<KeyValuePair<string, string>> form);

    /// <summary>Fetches a file from an https address, beside the game. None when it doesn't come.</summary>
    /// <param name="most">A file of more bytes is refused.</param>
    /// <param name="received">Told how many bytes have come so far, on any thread.</param>
    Task<byte[]?> Download(string address, long most, Action<long> received) => Task.FromResult<byte[]?>(null);

    void Vibrate(float seconds);

    /// <summary>Gives the mouse pointer a look of the game's own. Machines without a mouse do nothing.</summary>
    /// <param name="tip">The point that points, in the picture's units from its upper left corner.</param>
    void ShowPointer(PictureAsset picture, Vector2 tip) { }

    /// <summary>Ends the program after this frame.</summary>
    void Quit();
}
