using Pemko.Game.Shell;

namespace Pemko.Game.Home.Friends;

/// <summary>Zuli looks in. Beside a notch she comes less far, but is larger.</summary>
public sealed class MainScreenRabbitSpine : Visitor
{
    public float scaleForNormalDevices { get; set; } = 20;
    public float scaleForNotchDevices { get; set; } = 25;

    public SoundClip? RabbitIntro { get; set; }
    public SoundClip? RabbitLaugh { get; set; }

    static bool HasNotch => GameUIController.Instance.isNotchDevice;

    protected override Visit PlanVisit(string character, bool isBelow) =>
        new("Entry", "Intro", HasNotch ? scaleForNotchDevices : scaleForNormalDevices, new(HasNotch ? -40 : -100, HasChildsName ? 250 : 170), 52);

    protected override SoundClip? WordsAt(string happened) => happened switch
    {
        "Rabbit_Lipsing" => RabbitIntro,
        "Rabbit_Smiling" => RabbitLaugh,
        _ => null,
    };
}
