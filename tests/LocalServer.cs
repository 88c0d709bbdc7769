using System.Net;
using System.Net.Sockets;

/// <summary>A web server on this machine that answers as a test wants it to, be it badly.</summary>
sealed class LocalServer : IDisposable
{
    /// <summary>Seconds after which a test gives up on the network. Only a fault takes that long, even on a busy machine.</summary>
    public const int TimeoutSeconds = 120;

    readonly HttpListener listener;

    public LocalServer(Func<HttpListenerRequest, HttpListenerResponse, Task> answer)
    {
        (listener, Url) = Open();
        _ = Listen(answer);
    }

    public string Url { get; }

    public void Dispose() => listener.Abort();

    /// <summary>Waits for something that the network does, in real time.</summary>
    public static void Await(IAsyncOperation operation)
    {
        for (var end = DateTime.UtcNow.AddSeconds(TimeoutSeconds); !operation.IsDone; Thread.Sleep(2))
            Assert.True(DateTime.UtcNow < end, "It takes too long.");
    }

    // Tests in another process may take a port between our finding it free and listening on it.
    static (HttpListener, string) Open(int attempts = 10)
    {
        string url;
        using (var tcpListener = new TcpListener(IPAddress.Loopback, 0))
        {
            tcpListener.Start();
            url = $"http://127.0.0.1:{((IPEndPoint)tcpListener.LocalEndpoint).Port}/";
        }
        var listener = new HttpListener { Prefixes = { url } };
        try { listener.Start(); }
        catch (HttpListenerException) when (attempts > 1) { return Open(attempts - 1); }
        return (listener, url);
    }

    async Task Listen(Func<HttpListenerRequest, HttpListenerResponse, Task> answer)
    {
        while (listener.IsListening)
        {
            var context = await listener.GetContextAsync();
            _ = Task.Run(async () =>
            {
                try
                {
                    await answer(context.Request, context.Response);
                    context.Response.Close();
                }
                catch (Exception) { context.Response.Abort(); }
            });
        }
    }
}
