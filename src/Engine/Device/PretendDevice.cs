namespace Pemko.Engine.Device;

/// <summary>A machine made of settings, for tests and for playing without a window.</summary>
public sealed class PretendDevice : IDevice
{
    readonly List<string> openedLinks = [];

    public string Language { get; set; } = "en";
    public string Country { get; set; } = "US";
    public KeyboardUse Keyboard { get; set; } = KeyboardUse.Off;
    public bool HasKeyboard => Keyboard != KeyboardUse.Off;
    public long FreeStorage { get; set; } = 16L << 30;
    public bool IsOnline { get; set; } = true;
    public ScreenOrientation Orientation { get; set; } = ScreenOrientation.LandscapeLeft;
    public bool KeepsAwake { get; set; }
    public bool TakesText { get; set; }

    public string CopiedText { get; set; } = "";

    /// <summary>What can be downloaded, by its address.</summary>
    public Dictionary<string, byte[]> Web { get; } = [];

    public IReadOnlyList<string> OpenedLinks => openedLinks;

    /// <summary>What the game left among the family's pictures.</summary>
    public Dictionary<string, byte[]> GivenFiles { get; } = [];

    /// <summary>Off: the disk takes no more.</summary>
    public bool TakesFiles { get; set; } = true;

    /// <summary>Off: the machine has no browser and no program for letters.</summary>
    public bool HasPrograms { get; set; } = true;

    /// <summary>Subject and text of the letters that were begun.</summary>
    public List<(string Subject, string Text)> Letters { get; } = [];

    /// <summary>The forms that were sent, by their address.</summary>
    public List<(string Address, IReadOnlyList<KeyValuePair<string, string>> Form)> Sent { get; } = [];

    /// <summary>What the server says to a form: that it arrived. Give false for one that refuses, and a task that ends later for one that is slow.</summary>
    public Task<bool> Answer { get; set; } = Task.FromResult(true);

    public float Vibrated { get; private set; }
    public bool HasQuit { get; private set; }

    public bool CopyText(string text)
    {
        CopiedText = text;
        return true;
    }

    public bool OpenLink(string address)
    {
        if (!HasPrograms || !WebAddress.IsSafe(address)) return false;
        openedLinks.Add(address);
        return true;
    }

    public string? OpenForPrinting(string name, byte[] page)
    {
        if (!TakesFiles || !GivenFile.IsAllowed(name)) return null;
        GivenFiles[name] = page;
        return "Pictures/Pemko";
    }

    public string? ShowInFolder(IReadOnlyDictionary<string, byte[]> files) => files.Select(file => OpenForPrinting(file.Key, file.Value)).Aggregate((all, one) => all == null ? null : one);

    public bool BeginLetter(string subject, string text)
    {
        if (HasPrograms) Letters.Add((subject, text));
        return HasPrograms;
    }

    public Task<bool> Post(string address, IReadOnlyList<KeyValuePair<string, string>> form)
    {
        if (!IsOnline || !WebAddress.IsSafe(address)) return Task.FromResult(false);
        Sent.Add((address, form));
        return Answer;
    }

    public Task<byte[]?> Download(string address, long most, Action<long> received) =>
        Task.FromResult(IsOnline && Web.TryGetValue(address, out var file) && file.Length <= most ? file : null);

    public void Vibrate(float seconds) => Vibrated += seconds;

    public void Quit() => HasQuit = true;
}
