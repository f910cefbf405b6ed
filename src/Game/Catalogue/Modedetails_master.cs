using System.Text.Json.Serialization;

namespace Pemko.Game.Catalogue;

/// <summary>How far a child has come: through the modes, letters and numbers, each a text joined with "," and the place reached in it, and through the pictures.</summary>
public sealed class Modedetails_master
{
    public int CurentModeIndex { get; set; }
    public string ModeIdSequnce { get; set; } = "";
    public string mode1alphabetId { get; set; } = "";
    public int mode1Index { get; set; }
    public string mode3alphabetId { get; set; } = "";
    public int mode3Index { get; set; }
    public string mode8alphabetId { get; set; } = "";
    public int mode8AlphabetIndex { get; set; }
    public string NumberData { get; set; } = "";
    public int mode8NumberDataIndex { get; set; }
    public string mode11stringslist { get; set; } = "";
    public int mode11index { get; set; }
    public List<Modedetails> modedetails { get; set; } = [];

    /// <summary>Anything else stands in a damaged file only.</summary>
    [JsonIgnore]
    public bool IsSound => Array.TrueForAll([CurentModeIndex, mode1Index, mode3Index, mode8AlphabetIndex, mode8NumberDataIndex, mode11index], place => place >= 0)
        && ModeIdSequnce.Split(',').All(id => int.TryParse(id, out _))
        && modedetails.TrueForAll(walk => walk is { CurrentImgIndex: >= 0 } && walk.ImageidList.TrueForAll(id => id is not null))
        && modedetails.DistinctBy(walk => walk.ModeId).Count() == modedetails.Count;
}
