using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Puzzle;

/// <summary>Lines join what belongs together: a dog and its bone, a king and his crown. The report card leaves it out.</summary>
public sealed class mode43 : LineMode
{
    const string Folder = "partners/", Partner = "_1";
    const int Pairs = 3;

    /// <summary>A cat likes the fish at the rod and the milk of the cow as well.</summary>
    static readonly string[] likesOfCats = ["Cat", "Cow", "Fishing Rod"];

    public override void SetUp()
    {
        var used = new UsedObjects(Row.Id);
        var open = used.Open(Things(), Pairs);
        open.Shuffle();
        var things = Rivals.Part(open, Pairs, (one, other) => likesOfCats.Contains(one) && likesOfCats.Contains(other));
        used.Add(things);
        Join(things, null,
            (block, thing) => ShowPicture(block, Folder + thing + Partner, null),
            (block, thing) => ShowPicture(block, Folder + thing, null),
            answers =>
            {
                if (answers[0] == things[0]) (answers[0], answers[1]) = (answers[1], answers[0]);       // the first line is never a straight one
            });
        foreach (var question in Host.helpObjectDetailsList) question.IsCounted = false;
    }

    public override void PlayInstructionSound()
    {
        if (LocaleManager.InEnglish) Host.Speak("Match the pictures", isInstruction: true);
    }

    /// <summary>Whatever has a partner.</summary>
    IEnumerable<string> Things()
    {
        var names = World.Resources.In("Texture/" + Folder.TrimEnd('/')).Select(Path.GetFileNameWithoutExtension).OfType<string>().ToHashSet();
        return names.Where(name => names.Contains(name + Partner)).Order(StringComparer.Ordinal);
    }
}
