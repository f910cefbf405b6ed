using Pemko.Engine.Scene;

namespace Pemko.Engine.Device;

public static class StorageReading
{
    /// <summary>
    /// Reads a file and makes sense of it. <paramref name="understand"/> throws when it can't: that version is set aside, and the one before gets
    /// its chance. Null when nothing is left, so that the game starts with defaults.
    /// </summary>
    public static T? Load<T>(this IStorage storage, string name, Func<byte[], T> understand, Log log) where T : class
    {
        for (int version = 0; version < 2 && storage.Read(name) is { } content; version++)
        {
            try { return understand(content); }
            catch (Exception damage)
            {
                log.Error($"{name} is damaged and was set aside: {damage.Message}");
                storage.SetAside(name);
            }
        }
        return null;
    }
}
