using System.Net;
using System.Net.Sockets;

/// <summary>
/// Test double for a web server: a local HTTP server that answers requests with a delegate, which can also simulate errors.
/// </summary>
sealed class LocalServer : IDisposable
{
    /// <summary>Timeout of network operations, in seconds. Long enough that only a real fault exceeds it, even on a busy machine.</summary>
    public const int TimeoutSeconds = 120;

    readonly HttpListener listener;

    public LocalServer(Func<HttpListenerRequest, HttpListenerResponse, Task> respond)
    {
        (listener, Url) = Open();
        _ = Listen(respond);
    }

    public string Url { get; }

    public void Dispose() => listener.Abort();

    /// <summary>
    /// Waits in real time until a network operation is complete, and returns the operation. Throws an exception after <see
    /// cref="TimeoutSeconds"/>.
    /// </summary>
    public static T WaitUntilDone<T>(T operation) where T : IAsyncOperation
    {
        var deadline = DateTime.UtcNow.AddSeconds(TimeoutSeconds);
        while (!operation.IsDone)
        {
            Assert.True(DateTime.UtcNow < deadline, "The network operation has timed out.");
            Thread.Sleep(2);
        }
        return operation;
    }

    static int FindFreePort()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    // Starts a listener on a free port, and returns it with its address. Retries with other ports, because another process can take the
    // port before the listener starts.
    static (HttpListener Listener, string Url) Open(int attempts = 10)
    {
        string url = $"http://127.0.0.1:{FindFreePort()}/";
        var listener = new HttpListener { Prefixes = { url } };
        try { listener.Start(); }
        catch (HttpListenerException) when (attempts > 1) { return Open(attempts - 1); }
        return (listener, url);
    }

    async Task Listen(Func<HttpListenerRequest, HttpListenerResponse, Task> respond)
    {
        while (listener.IsListening)
        {
            var context = await listener.GetContextAsync();
            _ = Task.Run(async () =>
            {
                try
                {
                    await respond(context.Request, context.Response);
                    context.Response.Close();
                }
                catch (Exception) { context.Response.Abort(); }
            });
        }
    }
}
