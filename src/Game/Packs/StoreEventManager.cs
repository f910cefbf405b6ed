using Pemko.Game.Shell;

namespace Pemko.Game.Packs;

/// <summary>The store can open the game by a link that names something new, such as "pemko://event?name=springtheme". Screens read the word to show it.</summary>
public sealed class StoreEventManager : Singleton<StoreEventManager>
{
    static readonly string[] known =
    [
        "NewStickers", "pemkogarden", "pemkogardenactivity", "new20images", "multiplemodeimages", "halloweenimages", "applestylus", "pemkogardennewactivity",
        "halfdrawing", "wintertheme", "springtheme", "eastertheme", "winterimages", "newcoloringpages", "newhalfimages", "mothersday", "chocolateday",
    ];

    /// <summary>The word of the last link that was understood, for this run.</summary>
    public string myEventName { get; set; } = "";

    /// <summary>Of a link only one of the known words is ever used.</summary>
    public void onDeepLinkActivated(string url)
    {
        if (url.Split('=') is [_, var word, ..] && known.Contains(word)) myEventName = word;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.KeepsAlive = true;
        TakeLink();
    }

    /// <summary>Somebody may have followed a link while the game ran.</summary>
    protected override void OnFocus(bool focused)
    {
        if (focused) TakeLink();
    }

    void TakeLink() => onDeepLinkActivated(World.Device.TakeLink());
}
