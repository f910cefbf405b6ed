using System.Numerics;
using Pemko.Engine.Resources.Pictures;
using Pemko.Game.Family;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Tracing.Pixels;

/// <summary>
/// A picture is painted by numbers, cell by cell: beside it lies the finished one. Here is how the board is filled; the other files have the brush, the two
/// buttons, the hand that shows how it goes, and the end.
/// </summary>
public sealed partial class PixelManager : Mode
{
    const float Slide = .6f, Outside = 900, PotSize = .9f;

    /// <summary>The tray has room for this many pots and the frame around one; more of them are smaller.</summary>
    const float PotsInRow = 5.5f;

    /// <summary>In the order in which their colours first occur, row by row from above.</summary>
    readonly List<cellInfo> cells = [];
    readonly List<ColorSwatch> swatches = [];
    (Vector2 Left, Vector2 Right, Vector2 Buttons) home;

    public SceneObject LeftPanel { get; set; } = null!;
    public SceneObject RightPanel { get; set; } = null!;
    public SceneObject Buttons { get; set; } = null!;

    /// <summary>They hold a panel only as long as there are two.</summary>
    public List<SceneObject> Posts { get; set; } = [];

    /// <summary>The finished picture, and the one to paint.</summary>
    public CellSheet _pixelQuestionBoard { get; set; } = null!;
    public CellSheet _pixelAnswerBoard { get; set; } = null!;

    public PixelBrush Brush { get; set; } = null!;

    public SceneObject _colorSwatchContainer { get; set; } = null!;
    public ColorSwatch Swatch { get; set; } = null!;

    [ResourceName("Texture")]
    public List<string> _lstQuestionsTextures { get; set; } = [];

    public SoundSource _audioSource { get; set; } = null!;
    public List<SoundClip> _tapSounds { get; set; } = [];
    public SoundClip? _completeSound { get; set; }

    public string QuestionTexture { get; private set; } = "";

    public override void SetUp()
    {
        home = (LeftPanel.AnchoredPosition, RightPanel.AnchoredPosition, Buttons.AnchoredPosition);
        Demonstration = new(this, _handHelp, Demonstrate, ResetHintObjects, isOptional: true);
        Begin();
    }

    /// <summary>For templates to bind: the next picture takes the place of this one.</summary>
    public void ResetGameData()
    {
        Demonstration!.Hide();
        StopRoutines();
        foreach (var swatch in swatches) swatch.Object.Destroy();
        swatches.Clear();
        cells.Clear();
        _fillSequencePixels.Clear();
        foreach (var part in new[] { LeftPanel, RightPanel, Buttons }) part.KillAnimations();
        (LeftPanel.AnchoredPosition, RightPanel.AnchoredPosition, Buttons.AnchoredPosition) = home;
        (LeftPanel.Active, RightPanel.Scale, isGameCompleted) = (true, Vector2.One, false);
        _pixelAnswerBoard.LineWidth = _pixelQuestionBoard.LineWidth;
        ShowPosts(true);
        Begin();
    }

    void Begin()
    {
        var used = new UsedObjects(45);
        var open = used.Open(_lstQuestionsTextures.Select(name => name[(name.LastIndexOf('/') + 1)..]));
        QuestionTexture = World.Random.AnyOf(open);
        used.Add(QuestionTexture);
        Fill(World.Pictures.Pixels(_lstQuestionsTextures.Find(name => name.EndsWith('/' + QuestionTexture))!)!);
        FillSelectionPanel();
        StartButtons();
        Come(LeftPanel, -Outside);
        Come(RightPanel, Outside);
        Demonstration!.Arm();
    }

    static void Come(SceneObject panel, float from)
    {
        float home = panel.AnchoredPosition.X;
        panel.AnchoredPosition += new Vector2(from, 0);
        panel.AnimateAnchoredX(home, Slide).Ease(Ease.CubicOut);
    }

    /// <summary>Every opaque pixel becomes a cell; the colours get their numbers in the order in which a reader meets them.</summary>
    void Fill(PixelTexture picture)
    {
        var colours = new List<Pixel>();
        var (paint, model) = (new Cell?[picture.Height, picture.Width], new Cell?[picture.Height, picture.Width]);
        for (int y = picture.Height - 1; y >= 0; y--)
            for (int x = 0; x < picture.Width; x++)
            {
                var colour = picture[x, y];
                if (colour.A != byte.MaxValue) continue;
                if (!colours.Contains(colour)) colours.Add(colour);
                int number = colours.IndexOf(colour) + 1;
                model[y, x] = new() { Color = colour.Color, TextColor = cellInfo.InkOn(colour) };
                paint[y, x] = new() { TextColor = cellInfo.InkOn(default) };
                cells.Add(new(x, y, number, colour, paint[y, x]!, model[y, x]!));
            }
        (_pixelAnswerBoard.Cells, _pixelQuestionBoard.Cells) = (paint, model);
    }

    void FillSelectionPanel()
    {
        foreach (var colour in cells.DistinctBy(cell => cell.cellColorId))
        {
            var swatch = Swatch.Object.Copy(_colorSwatchContainer).Need<ColorSwatch>();
            swatch.Object.Name = $"ColorSwatch_{swatches.Count}";
            swatch.SetData(colour.cellColorId, colour.cellColor);
            swatch.Object.Active = true;
            swatches.Add(swatch);
        }
        _colorSwatchContainer.Scale = new(PotSize * Math.Min(1, PotsInRow / swatches.Count));
        Select(swatches[0]);
    }
}
