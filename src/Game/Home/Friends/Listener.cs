using Pemko.Engine.Resources.Templates;

namespace Pemko.Game.Home.Friends;

/// <summary>A friend who looks over to whoever speaks, and is glad about it.</summary>
public sealed class Listener : Component, IChecked
{
    const string Left = "Home_Hear_Left", Right = "Home_Hear_Right";
    const float Between = .17f;

    Skeleton Skeleton => Object.Need<Skeleton>();

    /// <summary>Not all at once: friends are no choir.</summary>
    internal static void HearFrom(SceneObject speaker)
    {
        float wait = 0;
        foreach (var listener in speaker.World.Root.GetInChildren<Listener>())
            if (listener.Object != speaker && listener.IsRunning) listener.StartRoutine(listener.LookOver(speaker, wait += Between));
    }

    IEnumerable<string> IChecked.FindFaults() => from name in new[] { Left, Right } where !Skeleton.Has(name) select $"{Skeleton.Rig} can't do \"{name}\"";

    /// <summary>The sides are those of the listener, who looks at us.</summary>
    IEnumerator<Wait> LookOver(SceneObject speaker, float wait)
    {
        yield return Wait.Seconds(wait);
        if (Get<Errand>() is { IsAway: true } || Get<LionSpineMainScreenController>() is { isShowIntroLionAnimation: true }) yield break;
        Skeleton.Play(speaker.CanvasPosition.X > Object.CanvasPosition.X ? Left : Right);
    }
}
