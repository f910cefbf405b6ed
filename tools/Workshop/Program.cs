using Pemko.Desktop;
using Pemko.Workshop.Effects;
using Pemko.Workshop.Film;
using Pemko.Workshop.Localisation;
using Pemko.Workshop.Packs;
using Pemko.Workshop.Pictures;
using Pemko.Workshop.Places;
using Pemko.Workshop.Skeletons;
using Pemko.Workshop.Ways;

try
{
    // One line a command.
    return args switch
    {
        _ when args.Contains("") => Help(),      // a script's variable that was never set
        ["strip", ..] => StripCommand.Run(args[1..]),
        ["watch", ..] => WatchCommand.Run(args[1..]),
        ["check-animations"] => Tell(MissingAnimations.Find()),
        ["chains", ..] => Chains.Run(args[1..]),
        ["haste", ..] => HasteCommand.Run(args[1..]),
        ["effects", ..] => EffectCommand.Run(args[1..]),
        ["places"] => PlacesCommand.Run(),
        ["film"] => FilmCommand.Run(),
        ["icons"] => IconsCommand.Run(),
        ["texts"] => TextsCommand.Run(),
        ["missing-texts", var sheet] => TextSheet.Write(sheet),
        ["take-texts", var sheet] => TextSheet.Take(sheet),
        ["check-texts"] => Tell([.. TextCheck.Find(), .. TextFit.Find(TextSources.Read())]),
        ["check-voices"] => Tell(VoiceCheck.Find()),
        ["voices", var recordings] => VoicesCommand.Run(recordings),
        ["readme"] => ReadmeCommand.Run(),
        ["measure", ..] => MeasureCommand.Run(args[1..]),
        ["boards", ..] => BoardsCommand.Run(args[1..]),
        ["ways", ..] => WaysCommand.Run(args[1..]),
        ["extract" or "bundle" or "restore" or "extracted-voices" or "manifest", ..] => PackCommand.Run(args),
        _ => Help(),
    };
}
catch (Exception wrong) when (wrong is IOException or InvalidDataException or FormatException or UnauthorizedAccessException or NoWindowException)
{
    Console.Error.WriteLine($"{args[0]}: {wrong.Message}");
    return 1;
}

static int Tell(IReadOnlyCollection<string> faults)
{
    foreach (var fault in faults) Console.WriteLine(fault);
    Console.WriteLine($"{faults.Count} faults");
    return faults.Count == 0 ? 0 : 1;
}

static int Help()
{
    Console.WriteLine($"""
        Makes content and sheets to look at:
        {StripCommand.Help}
        {WatchCommand.Help}
        {MissingAnimations.Help}
        {Chains.Help}
        {HasteCommand.Help}
        {PlacesCommand.Help}
        {FilmCommand.Help}
        {IconsCommand.Help}
        {EffectCommand.Help}
        {BoardsCommand.Help}
        {MeasureCommand.Help}
        {ReadmeCommand.Help}
        {WaysCommand.Help}
        {TextsCommand.Help}
        {TextSheet.Help}
        {TextCheck.Help}
        {VoicesCommand.Help}
        {VoiceCheck.Help}
        {PackCommand.Help}
        """);
    return 1;
}
