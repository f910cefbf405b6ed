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
        var languages = TextSources.Read().Languages.Select(language => language.Code).ToList();
        var script = VoiceScript.All(languages).ToHashSet();
        var (clips, faults) = (new Dictionary<string, string>(), new List<string>());
        foreach (var row in Table.Read(Path.Combine(folder, "recordings.csv")))
        {
            var clip = row["clip"];
            var recording = new Recording(row["language"], row["from"], row["from"] == "voice pack" ? renamed.GetValueOrDefault(clip, clip) : clip);
            var (file, place) = (Path.Combine(folder, row["file"]), Path.Combine(Project.Content, recording.File));
            if (!languages.Exists(code => code.ToLowerInvariant() == recording.Language)) faults.Add(row.Error($"there is no language \"{recording.Language}\"; small letters, as in \"de\"").Message);
            else if (!script.Contains(recording)) faults.Add(row.Error($"nobody says \"{clip}\" there; write it as in the tables of tools/Workshop/voice").Message);
            else if (VoiceCheck.FaultOf(file) is { } fault) faults.Add(row.Error($"{file} {fault}").Message);
            else if (IsOfStudio(file) && VoiceCheck.FaultOf(place) == null && !IsOfStudio(place)) Console.WriteLine($"{Path.GetRelativePath(Project.Root, place)} was spoken by a person, and stays");
            else if (!clips.TryAdd(place, file) && !IsOfStudio(file)) faults.Add(row.Error($"\"{clip}\" has a recording already, {clips[place]}").Message);
        }
        if (faults.Count > 0) throw new FormatException(string.Join('\n', [.. faults, "Nothing was taken."]));
        foreach (var (place, file) in clips)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            File.Copy(file, place, overwrite: true);
        }
        File.WriteAllBytes(Path.Combine(Project.Resources, "DataFiles/SoundsDetails.xml"), RenamingTable(renamed));
        Console.WriteLine($"{clips.Count} clips");
        return TextsCommand.Run();      // a language is offered as soon as it has voices
    }

    /// <summary>opusenc writes its options into each file, and only the studio's speech/render.py has these.</summary>
    static bool IsOfStudio(string file) => File.ReadAllBytes(file).AsSpan().IndexOf("--discard-comments --serial 1"u8) >= 0;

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
