using Pemko.Engine.Controls;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Skeletons;

/// <summary>Moves all running skeletons on in their part of the frame, and later, when everything has found its place, what hangs on them.</summary>
sealed class SkeletonSteps
{
    readonly List<Skeleton?> skeletons = [];
    readonly List<SkeletonAttachment> attachments = [];

    public SkeletonSteps(World world)
    {
        world.AddStep(FramePhase.Skeletons, Step);
        world.Service<ScrollSteps>();       // layouts and what is scrolled come first
        world.AddStep(FramePhase.Layout, Attach);
    }

    public void Add(Skeleton skeleton) => skeletons.Add(skeleton);

    /// <summary>Leaves a gap, since a listener may switch skeletons off while they are stepped.</summary>
    public void Remove(Skeleton skeleton) => skeletons[skeletons.IndexOf(skeleton)] = null;

    public void Add(SkeletonAttachment attachment) => attachments.Add(attachment);

    public void Remove(SkeletonAttachment attachment) => attachments.Remove(attachment);

    void Step()
    {
        for (int i = 0, count = skeletons.Count; i < count; i++) skeletons[i]?.Advance();
        skeletons.RemoveAll(static s => s == null);
    }

    void Attach()
    {
        foreach (var attachment in attachments) attachment.Follow();
    }
}
