using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.Family;

namespace Pemko.Game.Modes.Making.Juice;

/// <summary>
/// The table with the mixer. Pemko thinks of a juice of two colours, and the child mixes it, the lower one first. The other files have how everyone gets here,
/// and how he gets his glass and leaves with it.
/// </summary>
public sealed partial class JuiceKitchen : JuiceStep
{
    const float InBox = 100, WaitsForPress = 10, TriesAgain = 1;

    /// <summary>Any fruit fits into the mixer.</summary>
    const string MixerKey = "mixer", GlassKey = "glass";

    readonly List<SceneObject> mixed = [];
    readonly Dictionary<SceneObject, SceneObject> home = [];

    /// <summary>His juice, from the bottom.</summary>
    internal List<ImageData39> finalJuiceColorPair { get; private set; } = [];
    SceneObject? inJar;
    int wrongPairCount;

    /// <summary>A fruit waits in the mixer for its button.</summary>
    internal bool IsFilled => inJar != null;

    public Mixer Mixer { get; set; } = null!;

    /// <summary>Takes the fruits.</summary>
    public DropZone ObjectContainer { get; set; } = null!;

    public JuiceGlass imgGlass { get; set; } = null!;

    public SoundClip? FruitputinJar { get; set; }
    public SoundClip? Glass_Change_Flash { get; set; }

    public override IEnumerator<Wait> Take(SceneObject thing, SceneObject target) => Mode.ModeStepId == 4 ? Serve(thing) : PutInto(thing);

    /// <summary>The button of the mixer.</summary>
    public void OnMixerSwitchClick()
    {
        if (inJar == null || !Host.AcceptsTouch) return;
        CancelCall(PressByItself);
        World.Preferences.SetInt("isMixerSwitchHelpCompleted", 1);
        Host.DisableHelp();
        StartRoutine(Blend());
    }

    /// <summary>Not while the child has something else in its hand.</summary>
    void PressByItself()
    {
        if (inJar == null) return;
        if (Host.AcceptsTouch) OnMixerSwitchClick();
        else CallAfter(TriesAgain, PressByItself);
    }

    IEnumerator<Wait> PutInto(SceneObject fruit)
    {
        CancelCall(PressByItself);
        if (inJar != null) GoHome(inJar);
        inJar = fruit;
        Host.Speak(Mode.ColourOf(fruit).Name);
        fruit.Bring(Mixer.targetPlace, new(0, 190), .25f);
        yield return Wait.Seconds(.25);
        fruit.AnimateAnchoredPosition(Vector2.Zero, .35f).Ease(Ease.BounceOut);
        yield return Wait.Seconds(.18);
        Host.Play(FruitputinJar);
        fruit.PunchScale(new(.14f, -.14f), .5f, 4);
        Mixer.Jar.PunchPosition(new(0, -5), .4f, 4);
        yield return Wait.Seconds(.3);
        AskNext();
        CallAfter(WaitsForPress, PressByItself);
    }

    /// <summary>Nothing fits into the mixer meanwhile, or a fruit that was brought there would hop in by itself when it is over.</summary>
    IEnumerator<Wait> Blend()
    {
        using var rest = Host.Rest();
        ObjectContainer.dragDropValue = "";
        var fruit = inJar!;
        var juice = Mode.ColourOf(fruit);
        Pemko.Perform("Juice Mode/Idle_To_Look_Mixer1", "Juice Mode/Idle_To_Look_Mixer2");
        yield return Wait.For(Mixer.StartRoutine(Mixer.Mix(juice, fruit)));
        yield return Wait.For(Mixer.StartRoutine(Mixer.Pour(imgGlass, mixed.Count, juice)));
        World.Effects.Spawn("juice fizz", imgGlass.Object, new(0, 45 * mixed.Count - 30));
        (inJar, fruit.Active) = (null, false);
        mixed.Add(fruit);
        if (mixed.Count == 2)
        {
            if (mixed.Select(Mode.ColourOf).SequenceEqual(finalJuiceColorPair)) yield return Wait.For(StartRoutine(OfferGlass()));
            else yield return Wait.For(StartRoutine(Refuse()));
        }
        if (Mode.ModeStepId != 4) ObjectContainer.dragDropValue = MixerKey;
        AskNext();
    }

    /// <summary>Not what he thought of. What is right stays in the glass, and the other fruits are back in their box.</summary>
    IEnumerator<Wait> Refuse()
    {
        if (wrongPairCount++ == 0) ReportCardController.Instance.UpdateTotalWrongCount();
        yield return Wait.Seconds(.3);
        Pemko.Refuse();
        yield return Wait.Seconds(.9);
        Host.Play(Glass_Change_Flash);
        World.Effects.Spawn("Glass_Change_flash", imgGlass.Object);
        int right = Mode.ColourOf(mixed[0]) == finalJuiceColorPair[0] ? 1 : 0;
        for (int layer = 1; layer >= right; layer--)
        {
            imgGlass.Empty(layer, .25f);
            GoHome(mixed[layer]);
            mixed.RemoveAt(layer);
            yield return Wait.Seconds(.25);
        }
    }

    void GoHome(SceneObject fruit)
    {
        fruit.KillAnimations();
        fruit.SetParent(home[fruit], keepPlace: false);
        (fruit.Active, fruit.AnchoredPosition, fruit.Rotation, fruit.Scale, fruit.SizeDelta) = (true, Vector2.Zero, 0, Vector2.Zero, new(InBox));
        Offer(fruit);
        fruit.AnimateScale(1, .4f).Ease(Ease.BackOut);
        if (inJar == fruit) inJar = null;
    }

    /// <summary>It can be taken out of the box.</summary>
    void Offer(SceneObject fruit)
    {
        fruit.Name = "Ans_" + Mode.ColourOf(fruit).ColorCode;
        fruit.Need<Group>().TakesTouches = true;
    }

    /// <summary>The hand shows the fruit that is next in his juice, or the button when one is in the mixer.</summary>
    void AskNext()
    {
        if (Mode.ModeStepId == 4) Ask(imgGlass.Object, PemkoDropContainer.Object);
        else if (inJar != null) Ask(Mixer.Switch);
        else
        {
            var box = home.Keys.Where(fruit => fruit.Parent == home[fruit]).ToList();
            Ask(box.Find(fruit => Mode.ColourOf(fruit) == finalJuiceColorPair[mixed.Count]) ?? box[0], ObjectContainer.Object);
        }
    }
}
