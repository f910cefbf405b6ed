using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Review;

/// <summary>Asks how a family likes the game. Five stars are a feast; with fewer it asks what could be better.</summary>
#pragma warning disable CS8981      // the name is that of the clips and texts that belong to it
public sealed class starforgame : Component
#pragma warning restore CS8981
{
    const string Showings = "AlternateAnimation";
    const int Best = 5;
    const float ThanksSeconds = 3, HintAfter = .5f, HintSeconds = 2, SecondsOfSliding = .5f;

    int starCount;

    public StarForRateUs Stars { get; set; } = null!;
    public Label txt_5starLoveGame { get; set; } = null!;
    public Label Info { get; set; } = null!;
    public Skeleton Pemko { get; set; } = null!;
    public SoundClip? audio_ThumsUp { get; set; }

    /// <summary>Nobody has to wait until the choice counts by itself.</summary>
    public SceneObject Confirm { get; set; } = null!;

    public void OnConfirm(SceneObject button) => this.AnswerPress(button, Stars.Tell, after: .2f);

    protected override void OnEnabled()
    {
        Stars.OnClickEvent += OnRated;
        Stars.Changed += OfferConfirm;
        BackgroundMusicController.Instance.PlayAssetBundleSound("pleaseeeee", BackgroundMusicController.SoundType.vocal);
    }

    protected override void OnStarted()
    {
        InputController.Instance.DisableInputForDelay(World.Preferences.GetInt(Showings) % 2 == 0 ? HintSeconds : SecondsOfSliding);
        CallAfter(HintAfter, Hint);
    }

    protected override void OnDisabled()
    {
        Stars.OnClickEvent -= OnRated;
        Stars.Changed -= OfferConfirm;
        if (starCount == 0) starCount = Stars.curr_Star;
        Reviews.Gave(starCount);
        if (starCount == Best) NativeReview_Manager.Instance.CallAfter(1, NativeReview_Manager.Instance.AskAfterFiveStars);
    }

    /// <summary>Every other time it is shown that the stars can be touched.</summary>
    void Hint()
    {
        int showings = World.Preferences.GetInt(Showings) + 1;
        World.Preferences.SetInt(Showings, showings);
        if (showings % 2 == 1) Stars.Invite();
    }

    void OfferConfirm()
    {
        if (starCount > 0 || Confirm.Active) return;
        Confirm.Active = true;
        Confirm.Scale = new(0);
        Confirm.AnimateScale(1, .3f).Ease(Ease.BackOut);
    }

    void OnRated(int stars)
    {
        if (starCount > 0) return;
        starCount = stars;
        if (stars == Best) Celebrate();
        else
        {
            StackManager.Instance.CloseScreenOf(Object);
            StackManager.Instance.SpawnUIScreen("FeedbackForGame");
        }
    }

    void Celebrate()
    {
        Confirm.Active = false;
        Stars.Object.Need<Slider>().Interactable = false;
        txt_5starLoveGame.setTextWithID("txt_rateThanks");
        Info.setTextWithID("txtRateThanksInfo");
        Pemko.Play("Happy_Jumping");
        Pemko.Queue("Clapping", loop: true);
        World.Effects.Spawn("confetti_levelComplete", Object);
        StartRoutine(AudioManager.Instance.PlayClip(audio_ThumsUp, 0));
        CallAfter(ThanksSeconds, Close);
    }

    void Close() => StackManager.Instance.CloseScreenOf(Object);
}
