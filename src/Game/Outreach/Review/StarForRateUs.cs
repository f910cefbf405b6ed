using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Review;

/// <summary>A row of stars that a finger lights by sliding over it, and keys one by one. A finger's choice counts a moment after it has left; whoever uses keys confirms it.</summary>
public sealed class StarForRateUs : Component, IPointerDown, IPointerUp
{
    const float SecondsUntilTold = 2;

    /// <summary>Each has a child "Lit". The slider on this object reaches half a star beyond both ends, so that its whole numbers lie on them.</summary>
    public List<SceneObject> Stars { get; set; } = [];

    /// <summary>The number of stars that shine; 0: none yet.</summary>
    public int curr_Star { get; private set; }

    /// <summary>The family has chosen.</summary>
    public event Action<int>? OnClickEvent;

    /// <summary>The choice changed, and may change again.</summary>
    public event Action? Changed;

    public void Light(float place)
    {
        int stars = Math.Clamp((int)place, 1, Stars.Count);
        if (stars != curr_Star)
        {
            for (int i = 0; i < Stars.Count; i++) Stars[i].Need("Lit").Active = i < stars;
            Bounce(Stars[stars - 1]);
        }
        curr_Star = stars;
        Changed?.Invoke();
    }

    public void Tell()
    {
        CancelCall(Tell);
        OnClickEvent?.Invoke(curr_Star);
    }

    public void OnPointerDown(PointerData pointer) => CancelCall(Tell);

    public void OnPointerUp(PointerData pointer)
    {
        Light(Object.Need<Slider>().Value);
        CallAnew(SecondsUntilTold, Tell);
    }

    /// <summary>The page comes by itself, perhaps under a finger that was on its way to something else.</summary>
    protected override void OnFrame() => Object.Need<TouchArea>().TakesTouches = InputController.canInput;

    protected override void OnDisabled() => CancelCall(Tell);

    /// <summary>A wave runs over the stars.</summary>
    internal void Invite() => StartRoutine(Wave());

    IEnumerator<Wait> Wave()
    {
        foreach (var star in Stars)
        {
            Bounce(star);
            yield return Wait.Seconds(.12);
        }
    }

    static void Bounce(SceneObject star)
    {
        star.Scale = new(1.22f);
        star.AnimateScale(1, .3f).Ease(Ease.BackOut);
    }
}
