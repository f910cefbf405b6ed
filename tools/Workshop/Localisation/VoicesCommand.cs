namespace Pemko.Workshop.Localisation;

/// <summary>
/// Puts recordings where the game looks for them. They come from the voice studio or from people: a folder with a table recordings.csv that says which
/// file is which clip.
/// </summary>
static class VoicesCommand
{
    internal const string Help = "  voices FOLDER      puts the recordings of a folder into voice packs and built-in sounds, by its recordings.csv";

    internal static int Run(string folder)
    {
        var renamed = VoiceScript.Renamed();
        var done = new HashSet<string>();
        foreach (var row in Table.Read(Path.Combine(folder, "recordings.csv")))
        {
            var recording = new Recording(row["language"], row["from"], row["clip"]);
            if (recording.From == "voice pack" && renamed.ContainsKey(recording.Clip)) continue;
            var file = Path.Combine(Project.Content, recording.File);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.Copy(Path.Combine(folder, row["file"]), file, overwrite: true);
            done.Add(file);
        }
        File.WriteAllBytes(Path.Combine(Project.Resources, "DataFiles/SoundsDetails.xml"), RenamingTable(renamed));
        Console.WriteLine($"{done.Count} clips");
        return 0;
    }

    static byte[] RenamingTable(IReadOnlyDictionary<string, string> renamed) => XmlFile.Make("SoundsDetails", "tools/Workshop/voice/script.csv", xml =>
    {
        foreach (var (clip, first) in renamed)
        {
            xml.WriteStartElement("SoundFile");
            xml.WriteAttributeString("OldName", clip);
            xml.WriteAttributeString("NewName", first);
            xml.WriteEndElement();
        }
    });
}
