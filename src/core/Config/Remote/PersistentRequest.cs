using Quillmark.Device;

namespace Quillmark.Configuration.Remote;

/// <summary>Web request that is retried until it succeeds.</summary>
/// <param name="send">Sends the request.</param>
/// <param name="retryDelay">Delay before a failed request is retried.</param>
/// <param name="reportError">Called with the error of each failed request.</param>
sealed class PersistentRequest(Func<WebRequest> send, Wait retryDelay, Action<string?> reportError)
{
    /// <summary>The successful web request, or null until one succeeds.</summary>
    public WebRequest? Response { get; private set; }

    /// <summary>Coroutine that retries the web request until it succeeds. Pauses while the device is offline.</summary>
    public IEnumerator<Wait> Run()
    {
        while (true)
        {
            var request = send();
            yield return Wait.For(request);
            if (request.HasSucceeded)
            {
                Response = request;
                yield break;
            }
            reportError(request.Error);
            yield return Wait.Until(static () => Connectivity.IsConnected);
            yield return retryDelay;
        }
    }
}
