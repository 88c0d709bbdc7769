namespace Vantaro.Games;

/// <summary>Provides the games SDK of the platform. Defaults to a local stand-in without online services.</summary>
public static class VantaroGamesSdk
{
    static VantaroGamesSdk() => World.Ended += () =>
    {
        Instance = new OfflineGamesSdk();
        OverlayHidden = null;
        LaunchFinished = null;
    };

    public static IVantaroGamesSdk Instance { get; set; } = new OfflineGamesSdk();

    /// <summary>Raised when the platform has finished launching and the app's language has been set.</summary>
    public static event Action? LaunchFinished;

    /// <summary>Raised when the platform's overlay has closed. The player may have switched to another profile in it.</summary>
    public static event Action? OverlayHidden;

    public static void FinishLaunch() => LaunchFinished?.Invoke();

    /// <summary>Raises <see cref="OverlayHidden"/>. Called by the platform when its overlay has closed.</summary>
    public static void HideOverlay() => OverlayHidden?.Invoke();
}
