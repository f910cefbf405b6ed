namespace Pemko.Game.DragDrop;

/// <summary>The white card under a picture, in the look that fits what happens to it.</summary>
public sealed class Card : Component
{
    public CardLook Look
    {
        get;
        set
        {
            field = value;
            Object.Need<Picture>().Sprite = value switch
            {
                CardLook.Picked => "ui/card-picked",
                CardLook.Right => "ui/card-right",
                CardLook.Wrong => "ui/card-wrong",
                CardLook.Target => "ui/card-target",
                _ => "ui/card",
            };
        }
    }
}
