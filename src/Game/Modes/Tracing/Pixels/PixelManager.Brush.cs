using System.Numerics;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Tracing.Pixels;

/// <summary>The finger is a brush with one colour: it paints the cells of that colour which it crosses, and no others.</summary>
public sealed partial class PixelManager
{
    const float DropSeconds = .22f, BeforeNextColour = .2f;

    readonly List<cellInfo> _fillSequencePixels = [];
    int notes;

    /// <summary>A colour was completed: the finger must lift before it paints with the next one.</summary>
    bool isSwatchUpdates;

    /// <summary>The finger has just come down.</summary>
    bool isFirstCell;

    /// <summary>The cell on which it is.</summary>
    cellInfo? touched;

    public ColorSwatch? Selected => swatches.Find(swatch => swatch.isSelected);

    /// <summary>Takes a colour; bound to the swatches.</summary>
    public void OnColorClick(SceneObject button)
    {
        if (button.Get<ColorSwatch>() is not { } swatch || !swatches.Contains(swatch)) return;
        AudioManager.Instance.PlayButtonClickSound();
        Demonstration!.Touched();
        Select(swatch);
        OnTried();
    }

    /// <summary>Who can't find the last cells of a colour is shown them after a while.</summary>
    internal void OnTried()
    {
        if (!isGameCompleted) Demonstration!.ArmAfterTry();
    }

    internal void OnBrushDown()
    {
        (isSwatchUpdates, isFirstCell, touched) = (false, true, null);
        Demonstration!.Touched();
    }

    void Select(ColorSwatch swatch)
    {
        foreach (var other in swatches) other.isSelected = other == swatch;
    }

    /// <summary>Comes again and again while the finger stays on a cell.</summary>
    internal void FillBlock(int column, int row)
    {
        bool isFirst = isFirstCell;
        isFirstCell = false;
        if (isSwatchUpdates || Selected is not { } swatch || cells.Find(cell => cell.pixelId_x == column && cell.pixelId_y == row) is not { } cell) return;
        bool isNew = cell != touched;
        touched = cell;
        if (cell._isFilled)
        {
            if (isNew) PlayNote();
            return;
        }
        if (cell.cellColorId != swatch.ID)
        {
            if (isFirst && !swatch.IsCarried) CallPotOf(cell);
            return;
        }
        Demonstration!.ArmAfterAnswer();
        cell._isFilled = true;
        cell.ShowNumber(isNumberActive);
        Drop(cell, cell.cellColor.Color);
        PlayNote();
        _fillSequencePixels.Add(cell);
        if (!cells.Exists(other => other.cellColorId == swatch.ID && !other._isFilled)) RemoveColorSwatch(swatch);
    }

    /// <summary>Another colour belongs here: its pot hops. So it is also found by children who don't read numbers.</summary>
    void CallPotOf(cellInfo cell)
    {
        var pot = swatches.Find(swatch => swatch.ID == cell.cellColorId)!.Object;
        pot.KillAnimations();
        pot.Scale = Vector2.One;
        pot.PunchScale(new(.35f), .6f, 4);
        Host.Play(Activity.pickUpClip);
    }

    /// <summary>The paint spreads from the middle of the cell.</summary>
    void Drop(cellInfo cell, Color colour)
    {
        cell.Shown.Color = colour;
        _pixelAnswerBoard.Object.Animate(.3f, 1, DropSeconds, size => cell.Shown.Size = size).Ease(Ease.BackOut);
    }

    /// <summary>Each cell is a note higher than the one before, until it begins again.</summary>
    void PlayNote() => _audioSource.PlayOneShot(_tapSounds[notes++ % _tapSounds.Count]);

    void RemoveColorSwatch(ColorSwatch swatch)
    {
        isSwatchUpdates = true;
        swatches.Remove(swatch);
        swatch.Leave();
        World.Effects.Spawn("winstar", _colorSwatchContainer, swatch.Object.AnchoredPosition);
        CallAfter(BeforeNextColour, ResetColors);
    }

    void ResetColors()
    {
        if (swatches.Count == 0) OnComplete();
        else if (Selected == null) Select(swatches[0]);     // the child may have been quicker
    }

    Vector2 PlaceOf(cellInfo cell) => Vector2.Transform(_pixelAnswerBoard.MiddleOf(cell.pixelId_x, cell.pixelId_y), _pixelAnswerBoard.Object.ToCanvas);
}
