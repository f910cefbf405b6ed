/*
 * Toy.Play gives a friend the value of the toy's Activity before his first clip, while GardenEntry
 * reads Intro to see who still takes part in the opening.
 */
namespace Pemko.Game.Garden;

/// <summary>What a friend does in the garden.</summary>
public enum Status
{
    Idle,
    Intro,
    IdleWalkingLeft,
    IdleWalkingRight,
    HappyIdleWalkingRight,
    HappyIdleWalkingLeft,
    FaceDragActivity,
    TummyDragActivity,
    SkateRampActivity,
    CarActivity,
    BallonActivity,
    PianoActivity,
    WoobleToyActivity,
    BathTubActivity,
    FootBallActivity,
    CarpetActivity,
    BenchActivity,
    TableActivity,
    TrampolineActivity,
    HorseActivity,
    PlaneActivity,
    SwingActivity,
    EggFunActivity,
    AnimalMaskActivity,
}
