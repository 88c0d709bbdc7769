namespace Quillmark.Device;

/// <summary>Links of the app's own scheme, with which the system opens the app or reaches it while it runs.</summary>
public static class DeepLinks
{
    static DeepLinks() => World.Ended += () => (LaunchLink, Received) = ("", null);

    /// <summary>The link that the app was opened with, or an empty text.</summary>
    public static string LaunchLink { get; set; } = "";

    /// <summary>Raised on the main thread.</summary>
    public static event Action<string>? Received;

    /// <summary>How the platform hands over a link while the app runs.</summary>
    public static void Deliver(string link)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Received))
            try { listener(link); }
            catch (Exception error) { Log.Exception(error); }
    }
}
