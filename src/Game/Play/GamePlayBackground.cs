using Pemko.Game.Shell;

namespace Pemko.Game.Play;

/// <summary>The landscape behind activities and rewards. Each time play begins it is another one.</summary>
public sealed class GamePlayBackground : Component
{
    const string Folder = "Prefabs/GamePlayBackground/";

    /// <summary>Two thirds of the pictures' width: a child sees three places of each landscape before the first one comes again.</summary>
    internal const float Step = 1136;

    readonly List<string> lstBgName = ["bg-Pattern1", "bg-Pattern2", "bg-Pattern3"];
    int BgIndex;
    bg_Pattern? landscape;

    public string GameplayBGPatterName => lstBgName[BgIndex];

    /// <summary>Lets the landscape pass, as if Pemko went on to the right.</summary>
    public void MoveGamePlayBackground(float seconds, ValueCurve pace, float way = Step)
    {
        if (landscape is { } passing) Object.Animate(passing.Way, passing.Way + way, seconds, gone => passing.Way = gone).Ease(pace);
    }

    protected override void OnCreated() => lstBgName.Shuffle();

    internal void PrepareNext(Preparation ahead) => ahead.Template(Folder + lstBgName[(BgIndex + 1) % lstBgName.Count]);

    /// <summary>The next landscape takes the place of this one, and goes on where this one would have: else children would mostly see where each begins.</summary>
    public void TurnPage()
    {
        float next = landscape is { } last ? MathF.Round(last.Way / Step + 2) * Step : 0;
        Clear();
        BgIndex = (BgIndex + 1) % lstBgName.Count;
        landscape = World.Templates.Create(Folder + GameplayBGPatterName, Object).Need<bg_Pattern>();
        landscape.Way = next;
    }

    protected override void OnEnabled() => TurnPage();

    protected override void OnDisabled() => Clear();

    void Clear()
    {
        Object.KillAnimations();
        landscape?.Object.Destroy();
    }
}
