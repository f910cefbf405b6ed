namespace Pemko.Game.Shell.Behaviours;

/// <summary>Puts a picture on its object when that first shows, or each time it shows.</summary>
public sealed class LoadWebpImage : Component
{
    bool isCheckedEnable;

    public bool isCheckEnableEveryTime { get; set; }

    [ResourceName("Texture")]
    public string? AssignSprite { get; set; }

    /// <summary>Shows another picture, also when it has shown one already.</summary>
    public void ResetImagesAfterSet(string picture)
    {
        (isCheckedEnable, AssignSprite) = (false, picture);
        OnEnabled();
    }

    protected override void OnEnabled()
    {
        if (isCheckedEnable || AssignSprite == null || Get<Picture>() is not { } picture) return;
        picture.Sprite = AssignSprite;
        isCheckedEnable = !isCheckEnableEveryTime;
    }
}
