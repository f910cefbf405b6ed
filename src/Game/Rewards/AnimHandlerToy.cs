using Pemko.Game.Family;
using Pemko.Game.Shell;

namespace Pemko.Game.Rewards;

/// <summary>
/// A page of the collection book: everything of one kind that there is to win. What the child owns is in colour and stands in front, the newest first. Its
/// things come up one after the other when the page is first seen.
/// </summary>
public sealed class AnimHandlerToy : Component
{
    const int SeenAtOnce = 24, Heard = 16;
    const float UntilEntry = .3f, EntrySeconds = .4f, BetweenEntries = .03f;

    /// <summary>Its things are called "Toy-7".</summary>
    public string Kind { get; set; } = "";
    public int First { get; set; } = 1;
    public int Last { get; set; }

    /// <summary>The folder of their pictures.</summary>
    public string Pictures { get; set; } = "";

    /// <summary>As what they are kept once a child has won them: "Sticker", "Stamp" or "Gift".</summary>
    public string WonAs { get; set; } = "";

    [ResourceName("Prefabs")]
    public string Item { get; set; } = "";

    public SoundSource Source { get; set; } = null!;
    public SoundClip? stickerEntry { get; set; }
    public SoundClip? stickerClick { get; set; }

    public void OnClick(SceneObject thisGameObject)
    {
        if (!InputController.canInput) return;
        InputController.Instance.DisableInputForDelay(.5f);
        var image = Image(thisGameObject);
        if (image.Saturation == 0) return;
        World.Effects.Spawn("Sticker_Tap_Star1", image.Object);
        Source.PlayOneShot(stickerClick);
        image.Object.KillAnimations();
        image.Object.Sequence().Then(image.Object.AnimateScale(1.2f, .375f).Ease(Ease.ExpoOut)).Then(image.Object.AnimateScale(1, .125f).Ease(Ease.ExpoOut));
    }

    protected override void OnStarted()
    {
        for (int i = First; i <= Last; i++)
        {
            var item = World.Templates.Create("Prefabs/" + Item, Object);
            item.Name = $"{Kind}-{i}";
            Image(item).Sprite = $"{Pictures}/{i}";
            item.Need<Button>().Clicked += () => OnClick(item);
        }
        foreach (var (number, _) in MultiUserController.Instance.Won(WonAs).Reverse()) Own($"{Kind}-{number}");
        World.Preferences.SetInt("IsStickerEvent", 1);
        StartRoutine(Enter());
    }

    protected override void OnDisabled()
    {
        foreach (var item in Object.Children)
        {
            Image(item).Object.KillAnimations();
            Image(item).Object.Scale = new(1);
        }
    }

    static Picture Image(SceneObject item) => item.Need<Picture>("Image");

    void Own(string name)
    {
        if (Object.Find(name) is not { } item) return;
        (Image(item).Saturation, Image(item).Silhouette) = (1, Color.Clear);
        item.MakeFirst();
    }

    IEnumerator<Wait> Enter()
    {
        var entering = Object.Children.Take(SeenAtOnce).Select(Image).ToList();
        foreach (var image in entering) image.Object.Scale = default;
        yield return Wait.Seconds(UntilEntry);
        for (int i = 0; i < entering.Count; i++)
        {
            entering[i].Object.AnimateScale(1, EntrySeconds).Ease(Ease.BackOut);
            if (i < Heard) Source.PlayOneShot(stickerEntry, .4f);
            yield return Wait.Seconds(BetweenEntries);
        }
    }
}
