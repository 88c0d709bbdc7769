namespace Vantaro.Games;

/// <summary>The platform that the app is played on: by itself the computer, which keeps everything to itself.</summary>
public static class VantaroGamesSdk
{
    static VantaroGamesSdk() => World.Ended += () =>
    {
        Instance = new OfflinePlatform();
        OverlayHidden = null;
        LaunchFinished = null;
    };

    public static IVantaroGamesSdk Instance { get; set; } = new OfflinePlatform();

    /// <summary>The platform has started, and the app speaks the player's language.</summary>
    public static event Action? LaunchFinished;

    /// <summary>The player comes back from the platform's own pages, perhaps as somebody else.</summary>
    public static event Action? OverlayHidden;

    public static void FinishLaunch() => LaunchFinished?.Invoke();

    /// <summary>How the platform tells that its pages are closed.</summary>
    public static void HideOverlay() => OverlayHidden?.Invoke();
}
