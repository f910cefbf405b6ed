using Pemko.Engine.Layout;

namespace Pemko.Engine.Text;

/// <summary>Finds the size of a text in its box and cuts it into lines. A side of the box that is 0 is open.</summary>
sealed class LineFitter
{
    const float Step = 0.5f, Rounding = 1e-4f;

    readonly ShapedText text;
    readonly TextStyle style;
    readonly float width, height;

    public LineFitter(ShapedText text, in TextStyle style, float width, float height)
    {
        this.text = text;
        this.style = style;
        this.width = width > 0 ? width : float.PositiveInfinity;
        this.height = height > 0 ? height : float.PositiveInfinity;
        Size = style.BestFit ? FindSize() : style.Size;
        Wrap(this.width / Size);
        if (Lines.Count > 1 && style.Alignment is Alignment.UpperCenter or Alignment.MiddleCenter or Alignment.LowerCenter) Balance();
    }

    public float Size { get; }

    public List<TextLine> Lines { get; } = [];

    public float Pitch => (text.Up + text.Down) * style.LineSpacing * Size;

    public float Height => HeightAt(Size);

    float HeightAt(float size) => (text.Up + text.Down) * (1 + (Lines.Count - 1) * style.LineSpacing) * size;

    float FindSize()
    {
        var largest = style.MaxSize > 0 ? style.MaxSize : style.Size;
        var smallest = Math.Min(style.MinSize, largest);
        if (style.KeepOneLine)
        {
            Wrap(float.PositiveInfinity);
            var whole = Math.Min(width / Math.Max(Rounding, Lines.Max(line => line.Width)), height / HeightAt(1));
            return Math.Clamp(whole, smallest, largest);
        }
        int fits = 0, tooLarge = (int)((largest - smallest) / Step) + 1;
        if (Fits(largest)) return largest;
        while (tooLarge - fits > 1)
        {
            var middle = (fits + tooLarge) / 2;
            if (Fits(smallest + middle * Step)) fits = middle;
            else tooLarge = middle;
        }
        return smallest + fits * Step;
    }

    bool Fits(float size) => Wrap(width / size) && HeightAt(size) <= height + Rounding;

    // In the middle of a button two even lines look better than a long one and a single word.
    void Balance()
    {
        var count = Lines.Count;
        float tooNarrow = 0, wide = Lines.Max(line => line.Width);
        for (var i = 0; i < 8; i++)
        {
            var middle = (tooNarrow + wide) / 2;
            if (Wrap(middle) && Lines.Count == count) wide = middle;
            else tooNarrow = middle;
        }
        Wrap(wide);
    }

    /// <summary>Fills in the lines for a width in font sizes. False when a word had to be cut or sticks out.</summary>
    bool Wrap(float room)
    {
        Lines.Clear();
        var whole = true;
        room += Rounding;
        var start = 0;
        do
        {
            var end = FindEnd(start, room, ref whole);
            var visible = end;
            while (visible > start && Characters.IsBlank(text.Text[visible - 1])) visible--;
            Lines.Add(new(start, visible - start, text.Width(start, visible)));
            start = end;
        }
        while (start < text.Text.Length);
        if (style.AsTyped && text.Text.EndsWith(Characters.LineFeed)) Lines.Add(new(start, 0, 0));
        return whole;
    }

    int FindEnd(int start, float room, ref bool whole)
    {
        int good = 0, possible = 0, visible = start;
        for (var i = start + 1; i <= text.Text.Length; i++)
        {
            if (!Characters.IsBlank(text.Text[i - 1])) visible = i;
            var tooWide = text.Width(start, visible) > room;
            if (tooWide && good > 0) return good;
            if (tooWide) whole = false;
            if (tooWide && possible > 0) return possible;
            var lineBreak = text.Breaks[i];
            if (lineBreak == LineBreak.Must || tooWide && lineBreak != LineBreak.Never) return i;
            if (lineBreak == LineBreak.Good) good = i;
            if (lineBreak == LineBreak.IfNeeded) possible = i;
        }
        return text.Text.Length;
    }
}
