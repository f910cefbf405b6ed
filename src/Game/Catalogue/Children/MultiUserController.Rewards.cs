/*
 * Writes stickers, stamps, gifts and reports into sections of the current child's document. The
 * OnWrite methods only choose section and attributes; Append adds the entry, drops the oldest
 * beyond the limit and saves the profile. With no child loaded or the section missing, nothing is
 * written.
 */
using System.Globalization;
using System.Xml.Linq;

namespace Pemko.Game.Catalogue.Children;

/// <summary>What the present child has collected and done. The newest fifty of each kind stay.</summary>
public sealed partial class MultiUserController
{
    const int MostEntries = 50;

    /// <summary>"StickersData", "StampsData", "GiftsData" or "ReportData", the oldest entry first.</summary>
    public XElement? getCurrentChildData(string section) => xdoc_currentUser?.Root?.Element(section);

    public void OnWriteStickersData(string name, string parentName) =>
        Append("StickersData", "Sticker", new("StickerName", name), new("StickerParentName", parentName));

    public void OnWriteStampData(string name, string parentName) => Append("StampsData", "Stamp", new("StampName", name), new("StampParentName", parentName));

    public void OnWriteGiftData(string name) => Append("GiftsData", "Gift", new XAttribute("GiftName", name));

    public void OnWriteReportData(string Equation, string ModeName, int Retry)
    {
        // Read once, so that date and time can't fall on different sides of midnight.
        var now = World.Clock.Wall;
        // The invariant culture keeps the text alike in all languages: 15:04:05 becomes "03:04:05
        // PM".
        Append("ReportData", "Report", new("Date", now.ToString("dd-MM-yyyy", CultureInfo.InvariantCulture)),
            new("time", now.ToString("hh:mm:ss tt", CultureInfo.InvariantCulture)), new("Equation", Equation), new("ModeName", ModeName), new("Retry", Retry));
    }

    void Append(string section, string kind, params XAttribute[] attributes)
    {
        if (getCurrentChildData(section) is not { } entries) return;
        entries.Add(new XElement(kind, attributes));
        // New entries go to the end, so the first is the oldest: the 51st pushes it out.
        if (entries.Elements().Count() > MostEntries) entries.Elements().First().Remove();
        SaveCurrentChild();
    }
}
