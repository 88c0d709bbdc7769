namespace Quillmark.Device;

/// <summary>Deep links: links with the app's own URL scheme, with which the system starts the app or notifies it while it runs.</summary>
public static class DeepLinks
{
    static DeepLinks() => World.Ended += () =>
    {
        LaunchLink = "";
        Received = null;
    };

    /// <summary>Link that the app was started with, or an empty string.</summary>
    public static string LaunchLink { get; set; } = "";

    /// <summary>Raised on the main thread when a link arrives while the app runs.</summary>
    public static event Action<string>? Received;

    /// <summary>Called by the platform to pass a link to the running app.</summary>
    public static void Deliver(string link)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Received))
        {
            try { listener(link); }
            catch (Exception error) { Log.Exception(error); }
        }
    }
}
