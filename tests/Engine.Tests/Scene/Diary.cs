using Pemko.Engine.Scene;

namespace Pemko.Engine.Tests.Scene;

/// <summary>Writes down the steps of its life.</summary>
class Diary : Component
{
    public List<string> Pages = [];
    public Dictionary<string, Action> Acts = [];

    public void Call() => Note("called");

    protected void Note(string step)
    {
        Pages.Add($"{Object.Name} {step}");
        if (Acts.TryGetValue(step, out var act)) act();
    }

    protected override void OnCreated() => Note("created");
    protected override void OnEnabled() => Note("enabled");
    protected override void OnStarted() => Note("started");
    protected override void OnFrame() => Note("frame");
    protected override void OnResized() => Note("resized");
    protected override void OnDisabled() => Note("disabled");
    protected override void OnDestroyed() => Note("destroyed");
}
