using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>The child makes an ice cream just as it likes, and Pemko eats it.</summary>
public sealed class Mode40 : Mode
{
    public Mode40_Content objContent { get; set; } = null!;

    public override string? HelpStep => objContent.HelpStep;

    public override void SetUp() => objContent.Open();

    public override IEnumerator<Wait>? OnResultSuccessfully(SceneObject answer, SceneObject target) => objContent.Use(answer);

    /// <summary>Nothing is wrong here.</summary>
    public override void WrongAnimationCall(SceneObject answer, SceneObject target) { }
}
