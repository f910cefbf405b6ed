using Pemko.Engine.StateMachines;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests;

/// <summary>The rooms and the garden, as the workshop writes them from the art.</summary>
public class PlaceTests
{
    [Theory]
    [InlineData("pemkoroomrewamp")]
    [InlineData("pemkogarden")]
    public void Every_thing_can_make_its_motions(string pack)
    {
        using var stage = Stage.Start();
        AssetBundleDownloader.Instance.SetAssetPackInQueueForDownload(new() { Name = pack });
        stage.Until(() => AssetBundleManager.Instance.isBundleContains(pack), 10);

        Assert.Equal("", string.Join("\n", stage.World.Templates.Check()));
        foreach (var file in stage.World.Resources.In($"Prefabs/{pack}/drawn"))
        {
            var place = stage.World.Templates.Create(Path.ChangeExtension(file, null), GameUIController.Instance.UICanvas);
            foreach (var machine in place.GetInChildren<StateMachine>(includeHidden: true)) PlayAll(machine);
            stage.Step();       // fails at what the game complained about
            place.Destroy();
        }
    }

    static void PlayAll(StateMachine machine)
    {
        machine.Object.Active = true;
        foreach (var motion in machine.Data!.States.Values)
        {
            machine.PlayAtOnce(motion.Name);
            foreach (var (_, picture) in motion.Tracks.SelectMany(track => track.Texts ?? [])) Assert.True(machine.World.Resources.Has($"Texture/{picture}"), picture);
        }
    }
}
