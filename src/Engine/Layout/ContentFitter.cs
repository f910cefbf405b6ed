namespace Pemko.Engine.Layout;

/// <summary>Gives its object the size that its content asks for: the layout or the text on the same object.</summary>
public sealed class ContentFitter : Arrangement
{
    public bool FitsWidth { get; set => Set(ref field, value); }
    public bool FitsHeight { get; set => Set(ref field, value); }

    private protected override void Arrange()
    {
        var size = Object.Size;
        if (FitsWidth) size.X = Room.Of(Object, 0).Preferred;
        if (FitsHeight) size.Y = Room.Of(Object, 1, size.X).Preferred;
        Resize(Object, size);
    }
}
