using Pemko.Engine.Delivery;
using Pemko.Engine.Scene;

namespace Pemko.Workshop.Packs;

/// <summary>Takes packs apart and puts loose files together, to look into a pack or to pass one on.</summary>
static class PackCommand
{
    internal const string Help = """
          extract PACK FOLDER                    lays out a pack, also a zipped one, as .wav, .png, .jpg and .bytes files in FOLDER/PACK, their bytes backwards
          bundle FILE PATHS ...                  packs loose files into one
          restore PACK FOLDER                    writes the files of what one of these two has made, as they were before
          extracted-voices DATA                  lists the clips that lie extracted in a family's folder for its language
          manifest FOLDER                        lists the files of FOLDER/Assets in FOLDER/manifest.json
        """;

    internal static int Run(string[] args)
    {
        switch (args)
        {
            case ["extract", var pack, var folder]: Extract(pack, folder); break;
            case ["bundle", var file, .. var paths]: Console.WriteLine($"{CurrentBundleInMemory.CreatePseudoAssetBundle(file, paths)} files"); break;
            case ["restore", var pack, var folder]: Restore(pack, folder); break;
            case ["extracted-voices", var data]: ListVoices(data); break;
            case ["manifest", var folder]: PseudoAssetBundleCreator.CreateManifest(folder); break;
            default: Console.WriteLine(Help); return 1;
        }
        return 0;
    }

    internal static void Extract(string pack, string folder)
    {
        if (!File.Exists(pack))
        {
            ExtractFolder(pack, folder);
            return;
        }
        var unpacked = Directory.CreateTempSubdirectory("pack").FullName;
        try
        {
            var content = Path.Combine(unpacked, Path.GetFileNameWithoutExtension(pack));
            KeptPacks.Unpack(File.ReadAllBytes(pack), content);
            ExtractFolder(content, folder);
        }
        catch (InvalidDataException damaged) { throw new InvalidDataException($"{pack} is no zipped pack: {damaged.Message}"); }
        finally { Directory.Delete(unpacked, recursive: true); }
    }

    internal static void Restore(string pack, string folder)
    {
        var files = new Dictionary<string, byte[]>();
        foreach (var (name, content) in CurrentBundleInMemory.Read(pack)) files[name] = content;
        NewFiles.Write(folder, files);
    }

    static void ListVoices(string data)
    {
        foreach (var (name, wave) in CurrentBundleInMemory.LoadCurrentBundleAudio(data)) Console.WriteLine($"{wave.Seconds,6:0.00} s  {name}");
    }

    static void ExtractFolder(string pack, string folder)
    {
        var steps = new AssetBundleExtracter().ExtractAssetBundleAtPath(new(pack, new Log(Console.WriteLine)), folder, null);
        while (steps.MoveNext()) { }
    }
}
