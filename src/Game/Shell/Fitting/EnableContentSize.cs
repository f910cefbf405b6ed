namespace Pemko.Game.Shell.Fitting;

/// <summary>Lets a rectangle take the size of its content only after a while, when the content has settled.</summary>
public sealed class EnableContentSize : Component
{
    public ContentFitter? thiscontent { get; set; }
    public float delay { get; set; } = .5f;

    protected override void OnEnabled()
    {
        if (thiscontent == null) return;
        thiscontent.Enabled = false;
        CallAfter(delay, enableContent);
    }

    void enableContent() => thiscontent!.Enabled = true;
}
