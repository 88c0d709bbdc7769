using Quillmark.Device;

namespace Quillmark.Configuration.Remote;

/// <summary>Web request that is retried until it succeeds.</summary>
/// <param name="send">Sends the request.</param>
/// <param name="retryDelay">Delay before a failed request is retried.</param>
/// <param name="reportError">Called with the error of each failed request.</param>
sealed class PersistentRequest(Func<WebRequest> send, Wait retryDelay, Action<string?> reportError)
{
    /// <summary>The successful request, or null if it has not succeeded yet.</summary>
    public WebRequest? Response { get; private set; }

    /// <summary>Coroutine that sends the request until it succeeds. Waits while there is no internet connection.</summary>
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
