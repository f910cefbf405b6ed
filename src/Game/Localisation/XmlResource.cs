using System.Xml;
using System.Xml.Linq;

namespace Pemko.Game.Localisation;

static class XmlResource
{
    /// <summary>None, and a line in the log, when the file is missing or damaged.</summary>
    public static XDocument? Load(string name)
    {
        using var file = World.Current.Resources.Open(name);
        if (file == null) return null;
        try { return XDocument.Load(file); }
        catch (XmlException error)
        {
            World.Current.Log.ErrorOnce($"\"{name}\" is damaged: {error.Message}");
            return null;
        }
    }
}
