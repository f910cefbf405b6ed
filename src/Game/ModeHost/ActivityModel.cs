using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.ModeHost;

/// <summary>What the current activity is made of, and what its pieces share. <c>ActivityModel.Pictures.cs</c> fetches the pictures.</summary>
public sealed partial class ActivityModel : LiveInstance<ActivityModel>
{
    /// <summary>The pictures in the order in which they were fetched: names for <see cref="Picture.Sprite"/>, which end with the id of the picture.</summary>
    public List<string> modeSpriteList { get; } = [];

    /// <summary>The opposite of each picture that has one.</summary>
    public List<string> modeSpriteList_Opposite { get; } = [];

    /// <summary>The colours that pictures and buckets can have. Orange is learned in English only.</summary>
    public List<ColorCode> colorCodeList { get; private set; } = [];

    /// <summary>Right answers so far, and those that complete the activity.</summary>
    public int CorrectCount { get; set; }
    public int TotalCheckMarkCount { get; set; }

    /// <summary>The piece that is dragged or from which a line is drawn. There is only one at a time.</summary>
    public SceneObject? SelectedObj { get; set; }

    public bool isDragObject => SelectedObj.Exists();

    public SoundClip? pickUpClip { get; set; }
    public SoundClip? dragDropClip { get; set; }

    /// <summary>They take turns: nothing else is heard so often.</summary>
    public List<SoundClip> CorrectClips { get; set; } = [];
    public SoundClip? correctClip => CorrectClips.Count == 0 ? null : CorrectClips[(Math.Abs(GameUIController.Instance.modeId) + CorrectCount) % CorrectClips.Count];

    public SoundClip? wrongClip { get; set; }
    public SoundClip? tickClip { get; set; }
    public SoundClip? confettiClip { get; set; }
    public SoundClip? imageFlip_clip { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        colorCodeList = World.Resources.Json<List<ColorCode>>("DataFiles/Colours") ?? [];
        if (!LocaleManager.InEnglish) colorCodeList.RemoveAll(colour => colour.colorName == "Orange");
    }
}
