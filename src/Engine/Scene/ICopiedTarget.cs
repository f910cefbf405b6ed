namespace Pemko.Engine.Scene;

/// <summary>What stands between an event and a component, such as a call with its arguments: it goes along when its component is copied.</summary>
interface ICopiedTarget
{
    ICopiedTarget CopyFor(Func<object?, object?> copyOf);
}
