using System.Net;
using System.Net.Sockets;

/// <summary>A web server on this machine that answers as a test wants it to, be it badly.</summary>
sealed class LocalServer : IDisposable
{
    readonly HttpListener listener = new();

    public LocalServer(Func<HttpListenerRequest, HttpListenerResponse, Task> answer)
    {
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}/";
        }
        listener.Prefixes.Add(Address);
        listener.Start();
        _ = Listen(answer);
    }

    public string Address { get; }

    public void Dispose() => listener.Abort();

    /// <summary>Waits for something that the network does, in real time.</summary>
    public static void Await(IOperation operation)
    {
        for (var end = DateTime.UtcNow.AddSeconds(20); !operation.IsDone; Thread.Sleep(2)) Assert.True(DateTime.UtcNow < end, "It takes too long.");
    }

    async Task Listen(Func<HttpListenerRequest, HttpListenerResponse, Task> answer)
    {
        while (listener.IsListening)
        {
            var call = await listener.GetContextAsync();
            _ = Task.Run(async () =>
            {
                try
                {
                    await answer(call.Request, call.Response);
                    call.Response.Close();
                }
                catch (Exception) { call.Response.Abort(); }
            });
        }
    }
}
