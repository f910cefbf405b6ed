using Pemko.Engine.StateMachines;
using Pemko.Game.Parents.Gate;
using Pemko.Game.Shell;

namespace Pemko.Game.Home;

/// <summary>The game's name comes with a bounce, once; grown-ups who press it choose a language.</summary>
public sealed class LogoAnimation : Component
{
    public void languageChangeButton(SceneObject thisGameObject) => this.AnswerPress(thisGameObject, () => GateTargets.Ask(NEXTOPEN_PARENTSHARESCREEN.SelectLangugage), after: .65f, rest: .9f, strong: true);

    protected override void OnStarted() => CallAfter(2, () => Object.Need<StateMachine>().Enabled = false);
}
