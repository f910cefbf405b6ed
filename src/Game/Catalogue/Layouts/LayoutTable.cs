using System.Numerics;

namespace Pemko.Game.Catalogue.Layouts;

/// <summary>How the boards of each mode may be laid out, with the sizes of their pictures in canvas units.</summary>
static class LayoutTable
{
    const LayoutType Normal = LayoutType.normal, Vertical = LayoutType.vertical, Horizontal = LayoutType.horizontal;

    /// <param name="isWide">The screen is more than twice as wide as high, which gives the halves of mode 6 room for a third column.</param>
    public static List<ModeImageSizeData> Create(bool isWide) =>
    [
        new(1, Usual),
        new(2, [Of(Horizontal, 6, (224, 189)), Of(Vertical, 4, (260, 222))]),
        new(3, Usual),
        new(4, [Of(Normal, 4, (72, 60))]),
        new(5, [Of(Vertical, 4, (260, 220)), Of(Horizontal, 4, (180, 152)), Of(Horizontal, 8, (180, 152))]),
        new(6, isWide ? [Of(Horizontal, 6, (220, 180)), Of(Vertical, 4, (220, 180))] : [Of(Vertical, 4, (220, 180))]),
        new(7, Usual),
        new(8, Usual),
        new(9, [Of(Normal, 4, (100, 184))]),
        new(10, [Of(Normal, 4, (160, 116), (48, 60))]),
        new(11, Usual),
        new(12, [Of(Horizontal, 4, (180, 152)), Of(Horizontal, 5, (150, 128))]),
        new(13, [Of(Normal, 4, (156, 132))]),
        new(14, [Of(Vertical, 4, (180, 152)), Of(Horizontal, 4, (218, 178)), Of(Horizontal, 6, (218, 178))]),
        new(15, Usual),
        new(16, [Of(Horizontal, 4, (172, 144)), Of(Horizontal, 8, (148, 124))]),
        new(17, [Of(Normal, 6)]),
        new(18, Free),
        new(21, [Of(Normal, 8), Of(Vertical, 4)]),
        new(23, [Of(Normal, 6)]),
        new(26, Free),
        new(27, Usual),
    ];

    /// <summary>Each mode has records of its own, for a mode may change them.</summary>
    static List<ModeImageLayoutData> Usual => [Of(Normal, 4, (168, 142))];

    static List<ModeImageLayoutData> Free => [Of(Normal, 6), Of(Vertical, 4), Of(Horizontal, 4)];

    static ModeImageLayoutData Of(LayoutType type, int count, params (float Width, float Height)[] sizes) =>
        new() { layoutType = type, imageCount = count, imageSizeList = [.. sizes.Select(size => new Vector2(size.Width, size.Height))] };
}
