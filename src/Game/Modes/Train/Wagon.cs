using Pemko.Game.Characters;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Train;

/// <summary>A wagon shows the shadow of what belongs on it, and the friend in it has an opinion on what it gets.</summary>
public sealed class Wagon : Component
{
    public Companion Rider { get; set; } = null!;

    public SceneObject Shadow { get; set; } = null!;

    public List<SceneObject> Wheels { get; set; } = [];

    internal void WaitFor(string picture)
    {
        Object.Need<DropZone>().dragDropValue = ActivityModel.IdOf(picture);
        Shadow.Need<Picture>().Sprite = picture;
        Rider.Cheers.Shuffle();
        Rider.Appear();
    }

    internal void BeLoaded()
    {
        Shadow.Need<Picture>().Opacity = 0;
        Rider.BeGlad();
    }
}
