using Pemko.Engine.Sound;
using Pemko.Game.ModeHost;

namespace Pemko.Workshop.Localisation;

/// <summary>Finds voices that a child would miss: asked for by the game but in no script, or in the script but not recorded.</summary>
public static class VoiceCheck
{
    internal const string Help = "  check-voices       spoken clips that the game asks for and a language lacks";

    static readonly string[] askingCalls = ["PlayAssetBundleSound", "GetAssetBundleSoundLenght", "LoadAudioFromAssetBundle"];

    public static IReadOnlyList<string> Find()
    {
        var languages = TextSources.Read().Languages.Select(language => language.Code).ToList();
        var script = VoiceScript.All(languages).Distinct().ToList();
        var english = script.Where(clip => clip is { Language: "en", From: "voice pack" }).Select(clip => clip.Clip).ToHashSet(StringComparer.OrdinalIgnoreCase);
        return [.. NotRecorded(script), .. Asked().Where(asked => !english.Contains(asked.Text)).Select(asked => $"{asked.Place}: no voice says \"{asked.Text}\""),
            .. Pictures(languages, script)];
    }

    static IEnumerable<string> Pictures(List<string> languages, List<Recording> script)
    {
        var spoken = script.Where(clip => clip.From == "voice pack").Select(clip => (clip.Language, clip.Clip)).ToHashSet();
        foreach (var picture in AskedPicture.All())
        {
            var name = picture.Name.ToLowerInvariant();
            var silent = picture.IsByNoise ? [] : languages.Where(code => !spoken.Contains((code.ToLowerInvariant(), name))).ToList();
            if (silent.Count > 0) yield return $"{picture.Place}: no voice says \"{name}\" in {string.Join(' ', silent)}";
            if (!picture.IsHeard) yield return $"{picture.Place}: there is no sound \"{picture.Noise}\"";
        }
    }

    /// <summary>Why a recording can't be heard.</summary>
    internal static string? FaultOf(string file) =>
        !File.Exists(file) ? "is missing"
        : new SoundClip(file, () => File.OpenRead(file)).Length == 0 ? "is no Opus file; one is made by: opusenc RECORDING.wav CLIP.opus"
        : null;

    static IEnumerable<string> NotRecorded(IEnumerable<Recording> script) =>
        from clip in script.AsParallel().AsOrdered()
        let fault = FaultOf(Path.Combine(Project.Content, clip.File))
        where fault != null
        select $"content/{clip.File} {fault}";

    static IEnumerable<AskedName> Asked()
    {
        foreach (var mode in ModeTable.All)
            foreach (var clip in (string?[])[mode.InstructionInEnglish ?? mode.Instruction, mode.Otherwise?.Instruction])
                if (clip != null) yield return new($"mode {mode.Id}", clip);
        foreach (var asked in AskedNames.All().Where(asked => askingCalls.Contains(asked.Call) && !asked.Text.Contains('{'))) yield return asked;
    }
}
