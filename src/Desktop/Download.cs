namespace Pemko.Desktop;

/// <summary>Files from the web. Only over a connection that nobody can read or change on the way.</summary>
static class Download
{
    static readonly HttpClient client = new(new SocketsHttpHandler { AllowAutoRedirect = false }) { Timeout = TimeSpan.FromMinutes(30) };

    /// <param name="received">Told from time to time how many bytes have come; not on the game's thread.</param>
    public static async Task<byte[]?> Fetch(string address, Action<long> received)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme != Uri.UriSchemeHttps) return null;
        try
        {
            using var answer = await client.GetAsync(uri, HttpCompletionOption.ResponseHeadersRead);
            if (!answer.IsSuccessStatusCode) return null;
            using var content = await answer.Content.ReadAsStreamAsync();
            using var whole = new MemoryStream();
            var part = new byte[1 << 16];
            for (int count; (count = await content.ReadAsync(part)) > 0; received(whole.Length)) whole.Write(part, 0, count);
            return whole.ToArray();
        }
        catch (Exception error) when (error is HttpRequestException or IOException or OperationCanceledException) { return null; }
    }
}
