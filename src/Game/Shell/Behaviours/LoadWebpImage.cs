namespace Pemko.Game.Shell.Behaviours;

/// <summary>Puts a picture on its object when that first shows, or each time it shows.</summary>
public sealed class LoadWebpImage : Component
{
    bool isCheckedEnable;

    public bool isCheckEnableEveryTime { get; set; }

    [ResourceName("Texture")]
    public string? AssignSprite { get; set; }

    protected override void OnEnabled()
    {
        if (isCheckedEnable || AssignSprite == null || Get<Picture>() is not { } picture) return;
        picture.Sprite = AssignSprite;
        isCheckedEnable = !isCheckEnableEveryTime;
    }
}
