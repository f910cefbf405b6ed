using System.Numerics;

namespace Pemko.Engine.Skeletons;

/// <summary>What a file of a character may say: its rig, its further faces, or what all friends have in common.</summary>
sealed record RigFile
{
    public sealed record BoneLine(string Name, string? Parent = null, float X = 0, float Y = 0, float Rotation = 0, float Length = 0, bool Upright = false);

    public sealed record SlotLine(string Slot, string Bone, string Picture = "", float X = 0, float Y = 0, bool Flip = false);

    public sealed record PictureLine(string File, Vector2 Pivot, Vector2 Size);

    /// <summary>How far parts shift when the character turns, looks aside and nods.</summary>
    public sealed record ViewLines
    {
        public Dictionary<string, Vector2> Turn { get; init; } = [];
        public Dictionary<string, Vector2> Look { get; init; } = [];
        public Dictionary<string, Vector2> Nod { get; init; } = [];
    }

    public string? Name { get; init; }
    public float? Scale { get; init; }
    public BoneLine[] Bones { get; init; } = [];
    public SlotLine[] Slots { get; init; } = [];
    public Dictionary<string, PictureLine> Pictures { get; init; } = [];
    public Dictionary<string, string[]> Orders { get; init; } = [];
    public Dictionary<string, Vector2> Turn { get; init; } = [];
    public ViewLines Views { get; init; } = new();
    public Dictionary<string, Dictionary<string, string>> Skins { get; init; } = [];
    public LifeFile? Life { get; init; }
    public UsualBody? Usual { get; init; }
}

/// <summary>What characters do by themselves. <see cref="LifeSettings"/> applies it to a rig.</summary>
sealed record LifeFile
{
    public sealed record BreathLines(float Seconds = 2.4f, Dictionary<string, float>? Tracks = null);

    public sealed record BlinkLines((float From, float To)? Every = null, (string Eyes, float Seconds)[]? Steps = null, string[]? Open = null);

    public sealed record TalkLines(float Rate = 10, string[]? Mouths = null);

    public sealed record FollowerLine(Vector2? Tip = null, float? Turned = null, float? Moved = null, float? Limit = null, float? Stiff = null, float? Damp = null);

    public BreathLines Breathe { get; init; } = new();
    public BlinkLines Blink { get; init; } = new();
    public TalkLines Talk { get; init; } = new();

    /// <summary>Parts that hang loosely.</summary>
    public Dictionary<string, FollowerLine> Follow { get; init; } = [];

    /// <summary>Numbers of single characters, such as those of long ears.</summary>
    public Dictionary<string, Dictionary<string, FollowerLine>> Own { get; init; } = [];
}
