using Pemko.Engine.Scene;

namespace Pemko.Engine.Device;

public static class StorageReading
{
    /// <summary>
    /// Reads a file and makes sense of it. <paramref name="understand"/> throws when it can't: that version is set aside, and the one before gets
    /// its chance. Null when nothing is left, so that the game starts with defaults.
    /// </summary>
    /// <param name="called">What the log calls the file, when its name tells who plays here.</param>
    public static T? Load<T>(this IStorage storage, string name, Func<byte[], T> understand, Log log, string? called = null) where T : class
    {
        for (int version = 0; version < 2 && storage.Read(name) is { } content; version++)
        {
            try { return understand(content); }
            catch (Exception damage)
            {
                log.Error($"{called ?? name} is damaged and was set aside: {damage.GetType().Name}");       // messages may quote what a family wrote
                storage.SetAside(name);
            }
        }
        return null;
    }
}
