using Pemko.Engine.Input;
using Pemko.Engine.Motion;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Controls;

/// <summary>A switch.</summary>
public sealed class Toggle : Selectable, IPointerClick
{
    const float SlideSeconds = .15f;

    bool isOn;
    float? reach;

    public Toggle() => Press = PressLook.Soft;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value || !value && Group is { AllowsNone: false } && Group.IsOnlyOne(this)) return;
            isOn = value;
            if (value && Group.Exists()) Group.SwitchOffOthers(this);
            if (!IsCreated) return;
            Show(IsRunning ? SlideSeconds : 0);
            Changed?.Invoke(value);
        }
    }

    /// <summary>Of the toggles of a group only one is on.</summary>
    public ToggleGroup? Group { get; set; }

    /// <summary>Shown while it is on, and while it is off.</summary>
    public SceneObject? OnMark { get; set; }
    public SceneObject? OffMark { get; set; }

    /// <summary>Slides to the other side of its parent's middle; it stands right when on.</summary>
    public SceneObject? Knob { get; set; }

    /// <summary>A hand or a key has switched it.</summary>
    public event Action<bool>? Switched;

    /// <summary>Told whoever changed it, code too.</summary>
    public event Action<bool>? Changed;

    public void OnPointerClick(PointerData pointer)
    {
        if (Interactable) OnSubmit();
    }

    private protected override void OnSubmit()
    {
        bool before = isOn;
        IsOn = !before;
        if (isOn != before) Switched?.Invoke(isOn);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Group?.Add(this);
        Show(0);
    }

    protected override void OnDestroyed() => Group?.Remove(this);

    void Show(float seconds)
    {
        if (OnMark.Exists()) OnMark.Active = isOn;
        if (OffMark.Exists()) OffMark.Active = !isOn;
        if (!Knob.Exists()) return;
        Knob.KillAnimations();
        var place = Knob.AnchoredPosition;
        reach ??= MathF.Abs(place.X);           // now it stands still; later it may be on its way
        float x = isOn ? reach.Value : -reach.Value;
        if (seconds > 0) Knob.AnimateAnchoredX(x, seconds);
        else Knob.AnchoredPosition = place with { X = x };
    }
}
