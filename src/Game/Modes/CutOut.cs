using System.Numerics;
using Pemko.Engine.Resources.Data;
using Pemko.Game.Catalogue.Jsondata;
using Pemko.Game.Packs;

namespace Pemko.Game.Modes;

/// <summary>Where a piece can be cut out of a picture of the catalogue.</summary>
static class CutOut
{
    /// <summary>The middle of the piece, seen from the middle of the picture, in parts of the picture's size. Of a picture without a layout it is the middle.</summary>
    /// <param name="form">The picture of the form that is cut out; a layout may have a place of its own for it.</param>
    internal static Vector2 Centre(string id, string form)
    {
        if (Layout(id) is not { } drawing) return Vector2.Zero;
        var place = Array.Find(drawing.layers, layer => layer.name.Contains("C_1") || layer.name.Contains("Circle") || layer.name.Contains(form));
        return place == null ? Vector2.Zero : place.CentreIn(drawing.documentSize) / new Vector2(drawing.documentSize.x, drawing.documentSize.y);
    }

    static RootObject? Layout(string id)
    {
        if (SpriteGetter.Instance.GetJsonFileFromPersistantPath(14, id, SpriteGetter.Folder, ".json") is not { } text) return null;
        try { return DataFile.Read($"{id}_layout", text).As<RootObject>(); }
        catch (DataException error)
        {
            World.Current.Log.ErrorOnce(error.Message);
            return null;
        }
    }
}
