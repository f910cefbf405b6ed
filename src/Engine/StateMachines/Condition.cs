namespace Pemko.Engine.StateMachines;

/// <summary>Asks for a parameter: "Open" is set, "!Open" is not, "BellStatus = 1", "BellStatus != 1".</summary>
public readonly record struct Condition(string Parameter, int Value, bool IsEqual)
{
    /// <summary>Holds without asking for anything.</summary>
    public static readonly Condition Always = new("", 0, true);

    /// <summary>"Open" alone: a trigger is used up by it.</summary>
    public bool IsSwitch => !IsEqual && Value == 0;

    public bool Holds(int parameter) => Parameter == "" || parameter == Value == IsEqual;

    public static Condition Parse(string text)
    {
        if (text.StartsWith('!')) return new(text[1..].Trim(), 0, true);
        int sign = text.IndexOf('=');
        if (sign < 0) return new(text.Trim(), 0, false);
        bool isEqual = sign == 0 || text[sign - 1] != '!';
        if (!int.TryParse(text.AsSpan(sign + 1), out int value))
            throw new FormatException($"\"{text}\" compares with no whole number");
        return new(text[..(isEqual ? sign : sign - 1)].Trim(), value, isEqual);
    }
}
