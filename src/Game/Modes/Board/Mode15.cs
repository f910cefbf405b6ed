using Pemko.Game.Catalogue;
using Pemko.Game.DragDrop;
using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Board;

/// <summary>Lines lead from pictures to the names of their colours.</summary>
public sealed class Mode15 : LineMode
{
    /// <summary>What the patch leaves free on both sides of a long name.</summary>
    const float TextMargins = 52;

    public override void SetUp() => Join(Activity.modeSpriteList, picture => ColourOf(picture).ToLowerInvariant(),
        (block, picture) =>
        {
            ShowPicture(block, picture);
            block.Need<LineBlock>().LineColour = CodeOf(ColourOf(picture))?.colorcode_mode15;       // a blue line from a cherry would say something else
        },
        (block, picture) => ShowColour(block, ColourOf(picture)));

    static string ColourOf(string picture) => CSVDataReader.Instance!.GetColorName(ActivityModel.IdOf(picture));

    static ColorCode? CodeOf(string name) => Activity.colorCodeList.Find(code => NameComparer.IsSame(code.colorName, name));

    /// <summary>The name stands on a patch of its colour, with a darker rim so that it can be read on yellow too.</summary>
    static void ShowColour(SceneObject block, string name)
    {
        ShowText(block, InThisLanguage(name), Color.White);
        block.Need<LineBlock>().Word = name.ToLowerInvariant();
        if (CodeOf(name) is not { } colour) return;
        block.Need<LineBlock>().LineColour = colour.colorcode_mode15;
        var (text, patch) = (TextOf(block), block.Need<Picture>("green_border/Patch/Image"));
        (text.Font, text.FontSize, text.OutlineWidth, text.OutlineColor) = ("", 32, 4, colour.colorcode_mode15 * new Color(.68f, .68f, .68f));
        text.Object.SizeDelta = new(-TextMargins, 0);
        (patch.Object.Active, patch.Tint) = (true, colour.colorcode_mode15);
    }

    /// <summary>The catalogue has names of its own for some colours.</summary>
    static string InThisLanguage(string name) => LocalizationExtention.GetTextFromID(name) is { Length: > 0 } text ? text : name;
}
