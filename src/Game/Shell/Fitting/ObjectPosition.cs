using System.Numerics;

namespace Pemko.Game.Shell.Fitting;

/// <summary>A place of its own for each shape of the screen.</summary>
public sealed class ObjectPosition : FollowsScreen
{
    public Vector2 BelowExtraTallFold6 { get; set; }
    public Vector2 ExtraTallFold6 { get; set; }
    public Vector2 ExtraTall { get; set; }
    public Vector2 Tall { get; set; }
    public Vector2 NormalTall { get; set; }
    public Vector2 Normal { get; set; }
    public Vector2 Wide { get; set; }
    public Vector2 ExtraWide { get; set; }

    /// <summary>Off: the object stays where it is.</summary>
    public bool UpdatedObjectPosition { get; set; }

    protected override void Fit(ResolutionDetector screen)
    {
        if (UpdatedObjectPosition) Object.AnchoredPosition = screen.screenType.Pick(BelowExtraTallFold6, ExtraTallFold6, ExtraTall, Tall, NormalTall, Normal, Wide, ExtraWide);
    }
}
