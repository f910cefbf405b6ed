using System.Numerics;
using Pemko.Engine.Controls;
using Pemko.Engine.Scene;
using Pemko.Engine.Testing;
using Pemko.Game.Catalogue;
using Pemko.Game.DragDrop;
using Pemko.Game.Family;
using Pemko.Game.ModeHost;
using Pemko.Game.Packs;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Modes;

/// <summary>A child who presses Play and gets an activity. It answers with real touches: whatever covers a piece covers it here too.</summary>
sealed class ActivityPlayer : IDisposable
{
    const float MoveSeconds = .25f;

    readonly int mode;

    /// <summary>Those that were answered.</summary>
    readonly HashSet<SceneObject> right = [];

    /// <param name="prepare">Sets what the child did before.</param>
    internal ActivityPlayer(int mode, StageSettings? settings = null, Action? prepare = null)
    {
        this.mode = mode;
        Stage = Tests.Stage.Start(settings);
        Stage.Wait(2.5);
        if (!CSVDataReader.Instance!.isimagebundledownloaded(mode)) FetchPictures();
        GameplayUI.Instance!.NextMode.PlayedModeId.Clear();
        ConstantData.Instance.lstFirstLaunchFixedModes.Add(mode);
        prepare?.Invoke();
        Stage.Tap("btn_play");
        Stage.Until(() => ActivityView.Instance?.Mode != null, 12, $"the board of mode {mode}");
        Host = ActivityView.Instance!;
        Stage.Until(() => !Book_Animation.Instance!.isBookAnimationCalled, 5, "that the book is open");
        Stage.Wait(1.6);
    }

    internal StagePlayer Stage { get; }
    internal ActivityView Host { get; }

    internal List<HelpObjectDetails> Open => Host.helpObjectDetailsList;

    internal ReportCardData Report => ReportCardController.Instance!._ReportCardDataList.SingleOrDefault(card => card.ModeId == mode) ?? new();

    /// <summary>Another activity on the same screen, from its title on; ends when its board has just appeared.</summary>
    internal void Play(int other, Action? prepare = null)
    {
        Stage.Until(() => InputController.canInput, 5, "that the book is open");
        prepare?.Invoke();
        GameUIController.Instance.modeId = other;
        Host.StartActivity();
        Stage.Until(() => Host.Mode != null, 3, $"the board of mode {other}");
    }

    /// <summary>Answers the first open question.</summary>
    internal void AnswerRight()
    {
        if (!WaitsForMe()) return;
        right.Add(Open[0].StartObject!);
        Answer(Open[0].StartObject!, Open[0].EndObject);
    }

    /// <summary>Tries the first open question with what belongs to another one.</summary>
    /// <returns>false: nothing that is left would be wrong</returns>
    internal bool AnswerWrong()
    {
        if (!WaitsForMe()) return false;
        var (piece, target) = (Open[0].StartObject!, Open[0].EndObject);
        if (target == null)
        {
            if (piece.Parent!.Children.FirstOrDefault(card => card.ActiveInScene && card.Get<Button>() != null && !right.Contains(card) && Host.FindQuestion(card) == null) is not { } wrong) return false;
            Answer(wrong);
        }
        else if (Open.Find(other => other.EndObject != target) is { } other) Answer(piece, other.EndObject);
        else return false;
        return true;
    }

    internal void AnswerAll()
    {
        for (int most = 20; !Host.IsLevelCompleted; most--)
        {
            if (most == 0) throw new StageException($"mode {mode} can't be finished");
            AnswerRight();
            Stage.Wait(.3);
        }
    }

    /// <summary>Two fingers tap, drag and hold wherever they like.</summary>
    internal void BeWild(int seed, int times = 300)
    {
        var (chance, down) = (new Random(seed), new bool[2]);
        for (int i = 0; i < times && !Host.IsLevelCompleted; i++)
        {
            int finger = chance.Next(2);
            if (!down[finger]) Stage.Press(Somewhere(chance), finger);
            else if (chance.Next(3) > 0) Stage.Move(Somewhere(chance), chance.NextDouble() / 5, finger);
            else Stage.Release(finger);
            down[finger] = !down[finger] || chance.Next(3) > 0;
            Stage.Wait(chance.NextDouble() / 10);
        }
        for (int finger = 0; finger < 2; finger++) Stage.Release(finger);
        Stage.Wait(1);
    }

    internal Vector2 Somewhere(Random chance) => (new Vector2(chance.NextSingle(), chance.NextSingle()) - new Vector2(.5f)) * new Vector2(780, 500) + Host.centerPanelObj.CanvasMiddle;

    public void Dispose() => Stage.Dispose();

    /// <summary>A family gets the later packs after a few days.</summary>
    void FetchPictures()
    {
        Stage.World.Preferences.SetInt("launchCount", 3);
        DownLoadAssetDeliveryBundle.Instance.CheckForDownloadModeBundles();
        Stage.Until(() => CSVDataReader.Instance!.isimagebundledownloaded(mode), 30, $"the pictures of mode {mode}");
    }

    /// <summary>False: everything is answered.</summary>
    bool WaitsForMe()
    {
        Stage.Until(() => Host.AcceptsTouch || Host.IsLevelCompleted, 5, "that the board takes touches");
        return !Host.IsLevelCompleted;
    }

    internal void Answer(SceneObject piece, SceneObject? target = null)
    {
        Stage.Press(piece.CanvasMiddle);
        if (target != null) Stage.Move(target.CanvasMiddle, MoveSeconds);
        Stage.Release();
    }
}
