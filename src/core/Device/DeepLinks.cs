namespace Quillmark.Device;

/// <summary>Receives deep links: URLs with the app's own scheme that launch the app, or reach it while it is running.</summary>
public static class DeepLinks
{
    static DeepLinks() => World.Ended += () =>
    {
        LaunchLink = "";
        Received = null;
    };

    /// <summary>Deep link that launched the app, or an empty string.</summary>
    public static string LaunchLink { get; set; } = "";

    /// <summary>Raised on the main thread when a deep link arrives while the app is running.</summary>
    public static event Action<string>? Received;

    /// <summary>Delivers a deep link to the running app. Called by the platform.</summary>
    public static void Deliver(string link)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Received))
        {
            try { listener(link); }
            catch (Exception error) { Log.Exception(error); }
        }
    }
}
