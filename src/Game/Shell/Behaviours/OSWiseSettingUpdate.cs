namespace Pemko.Game.Shell.Behaviours;

/// <summary>Shows or hides an object, or changes its picture, depending on the store that the game comes from. There is one store.</summary>
public sealed class OSWiseSettingUpdate : Component
{
    public SceneObject? thisGameObject { get; set; }

    public bool isObjectDisable { get; set; }
    public bool isObjectDisableGoogle { get; set; }

    public bool isChangeSprite { get; set; }

    [ResourceName("Texture")]
    public string? spriteGoogle { get; set; }

    protected override void OnEnabled()
    {
        if (isObjectDisable && thisGameObject != null) thisGameObject.Active = !isObjectDisableGoogle;
        if (isChangeSprite && Get<Picture>() is { } picture) picture.Sprite = spriteGoogle;
    }
}
