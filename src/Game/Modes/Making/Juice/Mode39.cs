using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Making.Juice;

/// <summary>Pemko wants juice: fruits are sorted, put into his trolley, mixed as he wishes, and he gets his glass.</summary>
public sealed class Mode39 : Mode
{
    public static Mode39? Instance => ActivityView.Instance?.Mode as Mode39;

    public FruitBaskets Baskets { get; set; } = null!;
    public FruitTrolley Trolly { get; set; } = null!;
    public JuiceKitchen Kitchen { get; set; } = null!;

    /// <summary>Sorting, trolley, mixer, serving.</summary>
    public int ModeStepId { get; internal set; } = 1;

    /// <summary>The colours of this activity, in the order of their baskets.</summary>
    public List<ImageData39> lstSelectedColorsCategory { get; private set; } = [];

    /// <summary>In the kitchen the button of the mixer is a step of its own.</summary>
    public override string? HelpStep => ModeStepId + (ModeStepId == 3 && Kitchen.IsFilled ? "_1" : "");

    JuiceStep Step => ModeStepId switch { 1 => Baskets, 2 => Trolly, _ => Kitchen };

    public override void SetUp()
    {
        lstSelectedColorsCategory = FruitChoice.Choose();
        Baskets.Open();
    }

    public override IEnumerator<Wait>? OnResultSuccessfully(SceneObject answer, SceneObject target) => Step.Take(answer, target);

    public override void WrongAnimationCall(SceneObject answer, SceneObject target) => Step.Refuse(answer);

    /// <summary>English only: the other languages have no such lines.</summary>
    public override void PlayInstructionSound()
    {
        if (LocaleManager.InEnglish) Speak($"introStep{(ModeStepId == 4 ? 5 : ModeStepId)}");
    }

    internal void Speak(string line) =>
        StartRoutine(BackgroundMusicController.Instance.PlayClip(World.Sounds.Find("voice/Mode39_Content/" + line), BackgroundMusicController.SoundType.vocal, 0, false));

    internal ImageData39 ColourOf(SceneObject fruit) => lstSelectedColorsCategory.Find(colour => colour.Sprite == fruit.Need<Picture>().Sprite)!;
}
