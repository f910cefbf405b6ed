namespace Pemko.Game.Catalogue.Layouts;

/// <summary>The layouts that a mode may use.</summary>
public sealed record ModeImageSizeData(int modeId, List<ModeImageLayoutData> modeImageLayoutDataList);
