namespace Pemko.Game.Shell.Fitting;

/// <summary>Sits on a popup: the letters of its buttons are as large as on the one with the longest words.</summary>
public sealed class EvenButtons : Component
{
    protected override void OnStarted() => CallAfter(0, Even);      // when all have their room

    void Even()
    {
        foreach (var alike in Object.GetInChildren<Button>().SelectMany(button => button.Object.GetInChildren<Label>()).GroupBy(text => text.FontSize))
        {
            float size = alike.Min(text => text.ShownSize);
            foreach (var text in alike) text.MaxSize = size;
        }
    }
}
