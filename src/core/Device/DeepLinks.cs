namespace Quillmark.Device;

/// <summary>Receives deep links: URLs with the app's own scheme, which start the app or are passed to it while it runs.</summary>
public static class DeepLinks
{
    static DeepLinks() => World.Ended += () =>
    {
        LaunchLink = "";
        Received = null;
    };

    /// <summary>Deep link with which the app was started, or an empty string.</summary>
    public static string LaunchLink { get; set; } = "";

    /// <summary>Raised on the main thread when a deep link arrives while the app runs.</summary>
    public static event Action<string>? Received;

    /// <summary>Passes a deep link to the running app. Called by the platform.</summary>
    public static void Deliver(string link)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Received))
        {
            try { listener(link); }
            catch (Exception error) { Log.Exception(error); }
        }
    }
}
