using Pemko.Game.Family;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Tracing.Pixels;

/// <summary>One button hides the numbers, for children who paint by eye; the other shows where the colour belongs.</summary>
public sealed partial class PixelManager
{
    const string NumbersKey = "IsNumberShow_Mode45";
    const float FlashIn = .3f, FlashOut = 2, HintRest = 2.5f;

    /// <summary>Its two faces: numbers hidden, numbers shown.</summary>
    public SceneObject _numberButton { get; set; } = null!;

    public bool isNumberActive { get; private set; }

    public void OnNumberButtonPressed(SceneObject button)
    {
        CommonAnimationController.Instance.Object_Scale_Animation(button);
        AudioManager.Instance.PlayButtonClickSound();
        Demonstration!.Touched();
        ShowNumbers(!isNumberActive);
        MultiUserController.Instance.Remember(NumbersKey, isNumberActive ? "1" : "0");
    }

    public void OnHintButtonPressed(SceneObject button)
    {
        if (!this.AnswerPress(button, rest: HintRest) || Selected is not { } swatch) return;
        Demonstration!.Touched();
        foreach (var cell in cells.Where(cell => !cell._isFilled && cell.cellColorId == swatch.ID)) StartRoutine(Flash(cell));
    }

    void StartButtons() => ShowNumbers(MultiUserController.Instance.GetCurrentChildValueInt(NumbersKey) == 1);

    void ShowNumbers(bool shows)
    {
        isNumberActive = shows;
        (_numberButton.Children[0].Active, _numberButton.Children[1].Active) = (!shows, shows);
        foreach (var cell in cells) cell.ShowNumber(shows);
        foreach (var swatch in swatches) swatch._idObject.Enabled = shows;
    }

    IEnumerator<Wait> Flash(cellInfo cell)
    {
        var colour = cell.cellColor.Color;
        void Show(float strength) => cell.Shown.Ground = Color.Lerp(Color.White, colour, strength);
        _pixelAnswerBoard.Object.Animate(0, .85f, FlashIn, Show);
        yield return Wait.Seconds(FlashIn);
        _pixelAnswerBoard.Object.Animate(.85f, 0, FlashOut, Show);
    }
}
