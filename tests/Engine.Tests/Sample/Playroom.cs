using Pemko.Engine.Drawing;
using Pemko.Engine.Layout;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Tests.Sample;

/// <summary>Fills the shelf and the strip of stars.</summary>
public class Playroom : Component
{
    static readonly string[] things = ["button-home", "gift-1-closed", "balloon-red", "button-music", "face-qavo", "gift-2-open", "balloon-yellow", "button-garden", "star", "gift-3-closed"];

    protected override void OnStarted()
    {
        var shelf = Object.Find("Shelf/View/Content")!;
        foreach (var thing in things) World.Templates.Create("Prefabs/Card", shelf).Find("Thing")!.Get<Picture>()!.Sprite = "ui/" + thing;
        for (int i = 0; i < 11; i++) AddStar();
    }

    public void AddStar()
    {
        var star = new SceneObject("Star", Object.Find("Stars/Grid"));
        star.Add<Picture>().Sprite = "ui/star";
    }

    public void Freeze() => Object.Find("Stars/Grid")!.Get<GridLayout>()!.Enabled = false;
}
