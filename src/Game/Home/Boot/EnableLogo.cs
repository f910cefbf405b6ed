namespace Pemko.Game.Home.Boot;

/// <summary>What the clip of the name calls.</summary>
public sealed class EnableLogo : Component
{
    public SceneObject logo { get; set; } = null!;
    public LoadingScreen AnimationController { get; set; } = null!;

    public void EnableLogoImage() => logo.Active = true;

    public void AnimationFinish() => AnimationController.OnAnimationCompletes();
}
