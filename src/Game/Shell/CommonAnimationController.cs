namespace Pemko.Game.Shell;

/// <summary>The soft press bounce of buttons and the timer that opens a popup after it.</summary>
public sealed class CommonAnimationController : Singleton<CommonAnimationController>
{
    public void Object_Scale_Animation(SceneObject thisTransform, float SetDelay = 0) => PressBounce.Play(thisTransform, SetDelay, 1.07f, 1.1f);

    public void Popup_Open_Delay(SceneObject thisTransform, float SetDelay, Action<bool>? callback) => PressBounce.Then(thisTransform, SetDelay, callback);
}
