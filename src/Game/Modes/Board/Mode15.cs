using Pemko.Game.Catalogue;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Board;

/// <summary>Lines lead from pictures to the names of their colours.</summary>
public sealed class Mode15 : LineMode
{
    public override void SetUp() => Join(Activity.modeSpriteList, picture => ColourOf(picture).ToLowerInvariant(),
        (block, picture) => ShowPicture(block, picture),
        (block, picture) => ShowColour(block, ColourOf(picture)));

    static string ColourOf(string picture) => CSVDataReader.Instance!.GetColorName(ActivityModel.IdOf(picture));

    /// <summary>The name stands on a patch of its colour, with a darker rim so that it can be read on yellow too.</summary>
    static void ShowColour(SceneObject block, string name)
    {
        ShowText(block, name, Color.White);
        block.Need<LineBlock>().Word = name.ToLowerInvariant();
        if (Activity.colorCodeList.Find(code => NameComparer.IsSame(code.colorName, name)) is not { } colour) return;
        var (text, patch) = (TextOf(block), block.Need<Picture>("green_border/Content/Image"));
        (text.Font, text.FontSize, text.OutlineWidth, text.OutlineColor) = ("", 34, 7, colour.colorcode_mode15 * new Color(.68f, .68f, .68f));
        (patch.Object.Active, patch.Tint) = (true, colour.colorcode_mode15);
    }
}
