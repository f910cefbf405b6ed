using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Gate;

/// <summary>Stands on a button, which then asks for a grown-up and leads where <see cref="GateTargets"/> says.</summary>
public sealed class OpensGate : Component
{
    public NEXTOPEN_PARENTSHARESCREEN Target { get; set; }

    Button Button => Object.Need<Button>();

    protected override void OnEnabled() => Button.Clicked += Press;

    protected override void OnDisabled() => Button.Clicked -= Press;

    void Press() => this.AnswerPress(Object, () => GateTargets.Ask(Target));
}
