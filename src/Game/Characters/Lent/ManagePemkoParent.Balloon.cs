using Pemko.Engine.StateMachines;
using Pemko.Game.Shell;

namespace Pemko.Game.Characters.Lent;

/// <summary>He holds a balloon and lets it go on the count of three.</summary>
public sealed partial class ManagePemkoParent
{
    const string Count = "Intro/15 One two three";

    /// <summary>From the beginning of the count to "three".</summary>
    const float CountSeconds = 3.4f;

    /// <summary>Balloons let go so far; they take turns between two ways.</summary>
    int BallonPath;

    /// <summary>"Let's have some fun!", "I'll let this balloon go on the count of three!", "One, two, three!"</summary>
    public SoundClip? letshavesomeFun { get; set; }
    public SoundClip? realaseBallon { get; set; }
    public SoundClip? count123 { get; set; }

    public SoundClip? BalloonRealeaseSound { get; set; }

    /// <summary>The one in his hand.</summary>
    public SceneObject BalloonwithHand { get; set; } = null!;

    public IEnumerator<Wait> StartBalloonReleaseAnimation()
    {
        yield return Wait.Seconds(.5);
        TakeBalloon();
        yield return SlideIn(new((450 - World.View.CanvasSize.X) / 2, Ground), Whole);
        Rig.Play(IsEnglish ? "Intro/Pe_Release_Balloon" : "Intro/Pe_Release_Balloon_Laugh");
        if (IsEnglish)
        {
            yield return At("Intro/Lets have some fun");
            Mouth.PlayOneShot(letshavesomeFun);
            yield return At("Intro/Release this balloon on the count of three");
            Mouth.PlayOneShot(realaseBallon);
        }
        else Mouth.PlayOneShot(releaseBalloonlaugh);
        yield return At(Count);
        Mouth.PlayOneShot(count123);
        yield return Wait.Seconds(CountSeconds);
        LetGo();
        yield return At("Intro/Hahaha2");
        Mouth.PlayOneShot(laughPemko);
        yield return Over();
        yield return Wait.Seconds(.5);
        yield return SlideOut();
    }

    /// <summary>It is larger than the one that belongs to the animation.</summary>
    void TakeBalloon()
    {
        BalloonwithHand.Active = true;
        Rig.Show("held-r", "");
    }

    /// <summary>The balloon stays on the board and goes with it.</summary>
    void LetGo()
    {
        var balloon = World.Templates.Create("Prefabs/Rewards/Balloon", Object.Parent);
        (balloon.CanvasPosition, balloon.Scale, balloon.Rotation) = (BalloonwithHand.CanvasPosition, Object.Scale, BalloonwithHand.Rotation);
        balloon.Need<StateMachine>("BalloonContainer/BalloonAnim").Trigger("release_" + (++BallonPath % 2 == 1 ? 1 : 2));
        BalloonwithHand.Active = false;
        BackgroundMusicController.Instance._SFX?.PlayOneShot(BalloonRealeaseSound);
    }
}
