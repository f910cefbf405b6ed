using Pemko.Engine.Device;

namespace Pemko.Desktop;

/// <summary>Files from the web. Only over a connection that nobody can read or change on the way.</summary>
static class Download
{
    /// <summary>A line that has been silent for this long won't speak again.</summary>
    static readonly TimeSpan longestSilence = TimeSpan.FromSeconds(30);

    static readonly HttpClient client = new(new SocketsHttpHandler { AllowAutoRedirect = false }) { Timeout = longestSilence };

    /// <param name="most">Whoever sends more bytes sends something else.</param>
    /// <param name="received">Told from time to time how many bytes have come; not on the game's thread.</param>
    public static async Task<byte[]?> Fetch(string address, long most, Action<long> received)
    {
        if (!WebAddress.IsSafe(address)) return null;
        try
        {
            using var answer = await client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead);
            if (!answer.IsSuccessStatusCode) return null;
            using var content = await answer.Content.ReadAsStreamAsync();
            using var whole = new MemoryStream();
            using var silence = new CancellationTokenSource();
            var part = new byte[1 << 16];
            for (int count = 1; count > 0 && whole.Length <= most; received(whole.Length))
            {
                silence.CancelAfter(longestSilence);
                count = await content.ReadAsync(part, silence.Token);
                whole.Write(part, 0, count);
            }
            return whole.Length > most ? null : whole.ToArray();
        }
        catch (Exception error) when (error is HttpRequestException or IOException or OperationCanceledException) { return null; }
    }
}
