namespace Pemko.Engine.Device;

public static class WebAddress
{
    /// <summary>Encrypted pages only. Other schemes could start programs or open files of the family.</summary>
    public static bool IsSafe(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme == Uri.UriSchemeHttps;
}
