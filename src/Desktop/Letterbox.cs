using Pemko.Engine.Device;

namespace Pemko.Desktop;

/// <summary>Takes forms to the makers of the game. What is written in them stands in no log.</summary>
static class Letterbox
{
    static readonly HttpClient client = new(new SocketsHttpHandler { AllowAutoRedirect = false }) { Timeout = TimeSpan.FromSeconds(10) };

    public static async Task<bool> Send(string address, IReadOnlyList<KeyValuePair<string, string>> form)
    {
        if (!WebAddress.IsSafe(address)) return false;
        try
        {
            using var content = new FormUrlEncodedContent(form);
            using var answer = await client.PostAsync(new Uri(address), content);
            return answer.IsSuccessStatusCode;
        }
        catch (Exception error) when (error is HttpRequestException or IOException or OperationCanceledException) { return false; }
    }
}
