using System.Xml.Linq;

namespace Pemko.Game.Family;

/// <summary>What the present child has collected and done.</summary>
public sealed partial class MultiUserController
{
    /// <summary>"StickersData", "StampsData", "GiftsData" or "ReportData", the oldest entry first.</summary>
    public XElement? getCurrentChildData(string section) => profile?.Section(section);

    /// <param name="kind">"Sticker", "Stamp" or "Gift".</param>
    /// <returns>The newest first, each with its place on the board; gifts have none</returns>
    public IEnumerable<(int Number, string Place)> Won(string kind) =>
        (getCurrentChildData($"{kind}sData")?.Elements() ?? []).Reverse().Select(won =>
            (int.TryParse((string?)won.Attribute($"{kind}Name"), out int number) ? number : 0, (string?)won.Attribute($"{kind}ParentName") ?? ""));

    public void OnWriteStickersData(string name, string parentName) =>
        Append("StickersData", "Sticker", new("StickerName", name), new("StickerParentName", parentName));

    public void OnWriteStampData(string name, string parentName) => Append("StampsData", "Stamp", new("StampName", name), new("StampParentName", parentName));

    public void OnWriteGiftData(string name) => Append("GiftsData", "Gift", new XAttribute("GiftName", name));

    public void OnWriteReportData(string Equation, string ModeName, int Retry)
    {
        var now = World.Clock.Wall;
        Append("ReportData", "Report", new("Date", now.ToString("dd-MM-yyyy")),
            new("time", now.ToString("hh:mm:ss tt")), new("Equation", Equation), new("ModeName", ModeName), new("Retry", Retry));
    }

    public void OnDeleteReportData()
    {
        getCurrentChildData("ReportData")?.RemoveNodes();
        SaveCurrentChild();
    }

    void Append(string list, string kind, params XAttribute[] attributes)
    {
        profile?.Append(list, kind, attributes);
        SaveCurrentChild();
    }
}
