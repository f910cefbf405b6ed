using Pemko.Game.ModeHost;

namespace Pemko.Workshop.Localisation;

/// <summary>Finds voices that a child would miss: asked for by the game but in no script, or in the script but not recorded.</summary>
public static class VoiceCheck
{
    internal const string Help = "  check-voices       spoken clips that the game asks for and a language lacks";

    static readonly string[] askingCalls = ["PlayAssetBundleSound", "GetAssetBundleSoundLenght", "LoadAudioFromAssetBundle"];

    public static IReadOnlyList<string> Find()
    {
        var script = VoiceScript.All(TextSources.Read().Languages.Select(language => language.Code)).Distinct().ToList();
        var english = script.Where(clip => clip is { Language: "en", From: "voice pack" }).Select(clip => clip.Clip).ToHashSet(StringComparer.OrdinalIgnoreCase);
        return [.. NotRecorded(script), .. Asked().Where(asked => !english.Contains(asked.Text)).Select(asked => $"{asked.Place}: no voice says \"{asked.Text}\"")];
    }

    static IEnumerable<string> NotRecorded(IEnumerable<Recording> script) =>
        from clip in script where !File.Exists(Path.Combine(Project.Content, clip.File)) select $"content/{clip.File} is missing";

    static IEnumerable<AskedName> Asked()
    {
        foreach (var mode in ModeTable.All)
            foreach (var clip in (string?[])[mode.InstructionInEnglish ?? mode.Instruction, mode.Otherwise?.Instruction])
                if (clip != null) yield return new($"mode {mode.Id}", clip);
        foreach (var asked in AskedNames.All().Where(asked => askingCalls.Contains(asked.Call) && !asked.Text.Contains('{'))) yield return asked;
    }
}
