namespace Vantaro.Games;

/// <summary>Provides the platform on which the app runs. By default, a local replacement without online services.</summary>
public static class VantaroGamesSdk
{
    static VantaroGamesSdk() => World.Ended += () =>
    {
        Instance = new OfflinePlatform();
        OverlayHidden = null;
        LaunchFinished = null;
    };

    public static IVantaroGamesSdk Instance { get; set; } = new OfflinePlatform();

    /// <summary>Raised when the platform has been started and the app's language has been set.</summary>
    public static event Action? LaunchFinished;

    /// <summary>Raised when the player returns from the pages of the platform, where the profile may have been changed.</summary>
    public static event Action? OverlayHidden;

    public static void FinishLaunch() => LaunchFinished?.Invoke();

    /// <summary>Raises <see cref="OverlayHidden"/>. Called by the platform when its pages have been closed.</summary>
    public static void HideOverlay() => OverlayHidden?.Invoke();
}
