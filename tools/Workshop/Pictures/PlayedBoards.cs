using Pemko.Engine.Scene;
using Pemko.Engine.Testing;
using Pemko.Game;
using Pemko.Game.Catalogue;
using Pemko.Game.ModeHost;

namespace Pemko.Workshop.Pictures;

/// <summary>Boards as the game's own rules choose them, once all picture packs have arrived.</summary>
sealed class PlayedBoards : IDisposable
{
    readonly StagePlayer stage;
    readonly ActivityModel activity;

    public PlayedBoards(int seed)
    {
        stage = new(GameStart.Open, new() { Seed = seed, Size = new(1920, 1200) });
        stage.World.Preferences.SetInt("launchCount", 9);
        stage.Until(() => CSVDataReader.Instance.downloadImageBundleList.Count == 5);
        activity = new SceneObject("Activity").Add<ActivityModel>();
    }

    public StagePlayer Stage => stage;

    /// <summary>The activities that get pictures from the catalogue.</summary>
    public static IEnumerable<ModeRow> Modes => ModeTable.All.Where(row => row.Pictures is not (PictureChoice.None or PictureChoice.TrainLoad) && row.Id is < 30 and not 8);

    /// <summary>The pictures of the next board.</summary>
    public List<string> Next(ModeRow mode)
    {
        activity.GetModelDetails(mode);
        return [.. activity.modeSpriteList];
    }

    public void Dispose() => stage.Dispose();
}
