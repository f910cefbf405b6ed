using System.Numerics;

namespace Pemko.Game.Shell;

/// <summary>The soft press bounce of buttons, the timer that opens a popup after it, and small motions that draw the eye to something.</summary>
public sealed class CommonAnimationController : Singleton<CommonAnimationController>
{
    const float Tilt = 3;

    public void Object_Scale_Animation(SceneObject thisTransform, float SetDelay = 0) => PressBounce.Play(thisTransform, SetDelay, 1.07f, 1.1f);

    /// <summary>For what is turned round both ways.</summary>
    public void Object_Scale_Animation_1(SceneObject thisTransform, float SetDelay = 0) => PressBounce.Play(thisTransform, SetDelay, 1.07f, 1.1f, isTurned: true);

    public void Popup_Open_Delay(SceneObject thisTransform, float SetDelay, Action<bool>? callback) => PressBounce.Then(thisTransform, SetDelay, callback);

    public void GameLogo_Animation(SceneObject thisTransform) => thisTransform.Sequence()
        .Then(thisTransform.AnimateScale(1.15f, .4f).Ease(Ease.CubicIn))
        .Then(thisTransform.AnimateScale(.95f, .12f).Ease(Ease.CubicIn))
        .Then(thisTransform.AnimateScale(1, .08f).Ease(Ease.CubicIn));

    /// <summary>Hops and shakes its head.</summary>
    public void Object_Shake_Move_Rotate_Animation(SceneObject thisTransform)
    {
        thisTransform.AnimateLocalY(20, .3f).Ease(Ease.QuadIn);
        thisTransform.AnimateScale(1.1f, .2f);
        thisTransform.Sequence().Wait(.2f)
            .Then(thisTransform.AnimateRotation(Tilt, .11f))
            .Then(thisTransform.AnimateRotation(-Tilt, .11f))
            .Then(thisTransform.AnimateRotation(0, .08f))
            .With(thisTransform.AnimateLocalY(0, .35f).Delay(.1f).Ease(Ease.QuadOut))
            .With(thisTransform.AnimateScale(1, .35f).Delay(.1f));
    }

    public void Object_Shake_Rotate_Animation(SceneObject thisTransform) => thisTransform.Sequence()
        .Then(thisTransform.AnimateScale(1.1f, .15f))
        .Then(thisTransform.AnimateRotation(Tilt, .08f))
        .Then(thisTransform.AnimateRotation(-Tilt, .07f))
        .Then(thisTransform.AnimateRotation(0, .05f))
        .With(thisTransform.AnimateScale(1, .15f));

    public void Text_Object_Scale_Fading_Animation(SceneObject thisTransform)
    {
        thisTransform.Need<Label>().AnimateOpacity(1, .6f);
        thisTransform.Sequence().Then(thisTransform.AnimateScale(new Vector2(1.1f, 1.2f), .4f)).Then(thisTransform.AnimateScale(1, .2f));
    }

    public void Object_Question_Shake_Animation(SceneObject thisTransform, float SetDelay)
    {
        thisTransform.AnimateLocalY(5, .15f).Delay(SetDelay);
        thisTransform.AnimateScale(1.07f, .23f).Delay(SetDelay);
        thisTransform.Sequence().Wait(SetDelay)
            .Then(thisTransform.AnimateRotation(-Tilt, .001f))
            .Then(thisTransform.AnimateRotation(Tilt, .15f))
            .Then(thisTransform.AnimateRotation(-Tilt, .15f))
            .Then(thisTransform.AnimateRotation(Tilt, .15f))
            .Then(thisTransform.AnimateRotation(0, .15f))
            .With(thisTransform.AnimateScale(1, .15f))
            .With(thisTransform.AnimateLocalY(0, .15f));
    }
}
