using Pemko.Engine.StateMachines;

namespace Pemko.Game.Home.Friends;

/// <summary>Lets the clips beside it choose between two ways by chance, and tells them when they have been taken.</summary>
public sealed class AnimationControlPemkoMainScreen : Component
{
    const string Way = "AnimState";

    StateMachine _currentAnimator => Object.Need<StateMachine>();

    public void setAnimVariable() => _currentAnimator.Set(Way, World.Random.Next(1, 3));

    public void ResetAnimVariable() => _currentAnimator.Set(Way, 0);

    protected override void OnEnabled() => setAnimVariable();
}
