namespace Pemko.Game.Shell.Behaviours;

/// <summary>Lets its object grow again and again, to try out how a pulse looks.</summary>
public sealed class TestAnimation : Component
{
    protected override void OnEnabled() => Object.AnimateScale(1.2f, .5f).Loop().OnlyWhileShown();
}
