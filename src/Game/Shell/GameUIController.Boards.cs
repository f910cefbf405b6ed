using System.Numerics;

namespace Pemko.Game.Shell;

/// <summary>What several boards do with their pieces.</summary>
public sealed partial class GameUIController
{
    const string CardPicture = "green_border/Image", CentrePicture = "Image _parent/Image", Confetti = "conffitee_Blast";

    /// <summary>The children keep the places at which they were laid out.</summary>
    public void DisableLayoutElement(SceneObject targetObj)
    {
        if (targetObj.Get<LayoutGroup>() is { } layout) layout.Enabled = false;
    }

    /// <summary>The pictures of a matched pair fly to the middle and meet there in confetti; after three seconds the middle is empty again. The next pair takes
    /// the place of one that is still there.</summary>
    /// <param name="setSprite">Has no effect; kept for callers.</param>
    public void ObjectMoveInCenterAnimation(bool setSprite, SceneObject Obj1, SceneObject Obj2, SceneObject CenterImageObj)
    {
        var kill = CenterImageObj.Get<DotweenObjectKill>() ?? CenterImageObj.Add<DotweenObjectKill>();
        kill.obj = CenterImageObj;
        var panel = CenterImageObj.Need<Group>();
        panel.AnimateOpacity(1, .1f);
        var mover = CenterImageObj.Find(CentrePicture)!;
        mover.Need<Picture>().Sprite = null;
        kill.tweenToKill?.Kill();
        foreach (var before in mover.Children.Where(c => c.Name is "Obj1" or "Obj2").ToArray()) before.Destroy();
        SceneObject[] flying = [FlyToMiddle(Obj1, "Obj1", mover), FlyToMiddle(Obj2, "Obj2", mover)];
        flying[0].AnimateAnchoredPosition(Vector2.Zero, .7f).Ease(Ease.SineOut).OnComplete(() => ParticleSpawner.ParticlePool.Spawn(Confetti, mover));
        flying[1].AnimateAnchoredPosition(Vector2.Zero, .7f).Ease(Ease.SineOut);
        kill.tweenToKill = panel.AnimateOpacity(0, .3f).Delay(3).OnComplete(() =>
        {
            CenterImageObj.Active = false;
            foreach (var picture in flying) picture.Destroy();
        });
    }

    static SceneObject FlyToMiddle(SceneObject card, string name, SceneObject mover)
    {
        var original = card.Find(CardPicture)!;
        var copy = original.CopyLook(mover);
        copy.Name = name;
        copy.Need<Picture>().NativeSize();
        copy.Scale = Vector2.One;
        copy.Add<DotweenObjectKill>().obj = copy;
        return copy;
    }
}
