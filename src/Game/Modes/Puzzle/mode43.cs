using Pemko.Game.Family;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Puzzle;

/// <summary>Lines join what belongs together: a dog and its bone, a king and his crown. The report card leaves it out.</summary>
public sealed class mode43 : LineMode
{
    const string Folder = "partners/", Partner = "_1";
    const int Pairs = 3;

    public override void SetUp()
    {
        var things = new UsedObjects(Row.Id).Take(Things(), Pairs);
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
        if (ConstantData.GetCurrentLocaleCode == "EN") Host.Speak("Match the pictures", isInstruction: true);
    }

    /// <summary>Whatever has a partner.</summary>
    IEnumerable<string> Things()
    {
        var names = World.Resources.In("Texture/" + Folder.TrimEnd('/')).Select(Path.GetFileNameWithoutExtension).OfType<string>().ToHashSet();
        return names.Where(name => names.Contains(name + Partner)).Order(StringComparer.Ordinal);
    }
}
