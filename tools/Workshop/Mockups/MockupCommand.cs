namespace Pemko.Workshop.Mockups;

static class MockupCommand
{
    internal const string Help = "  draft MOCKUP.json ART-FOLDER SCREEN   the first draft of a screen's template, from its composed picture";

    internal static int Run(string[] args)
    {
        if (args is not [var mockup, var art, var screen])
        {
            Console.Error.WriteLine(Help);
            return 1;
        }
        Console.Write(MockupConverter.Convert(mockup, art, screen));
        return 0;
    }
}
