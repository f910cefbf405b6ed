using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Puzzle.Shop;

/// <summary>Pemko goes shopping: the child puts six things of one shape into his trolley.</summary>
public sealed class Mode49 : Mode
{
    public SuperMarketMode_MainContent objContent { get; set; } = null!;

    public override void SetUp() => objContent.Open();

    public override void PlayInstructionSound() => Host.Speak("Find the Shape", isInstruction: true);
}
