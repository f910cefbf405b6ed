namespace Pemko.Game.Packs;

/// <summary>Kinds of packs. A pack's name alone decides its kind, and thereby who fetches it and who reacts to it.</summary>
public enum AssetCategory
{
    None, LanguagePack, Speech, MoreAppsBundle, ZBVideo, JigsawPuzzleImages, RealPuzzleImages, RealPuzzleAudioImages, CharacterPuzzleImages, Rhymes,
    NewModesImages, NewModes, Worksheets, Certificates, CharacterConnection, Other,
}
