using Pemko.Engine.Controls;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Skeletons;

/// <summary>Moves all running skeletons on in their part of the frame, and later, when everything has found its place, what hangs on them.</summary>
sealed class SkeletonSteps
{
    readonly Roster<Skeleton> skeletons = new();
    readonly Roster<SkeletonAttachment> attachments = new();

    public SkeletonSteps(World world)
    {
        world.AddStep(FramePhase.Skeletons, () => skeletons.Tell(static skeleton => skeleton.Advance()));
        world.Service<ScrollSteps>();       // layouts and what is scrolled come first
        world.AddStep(FramePhase.Layout, () => attachments.Tell(static attachment => attachment.Follow()));
    }

    public void Add(Skeleton skeleton) => skeletons.Add(skeleton);

    public void Remove(Skeleton skeleton) => skeletons.Remove(skeleton);

    public void Add(SkeletonAttachment attachment) => attachments.Add(attachment);

    public void Remove(SkeletonAttachment attachment) => attachments.Remove(attachment);
}
