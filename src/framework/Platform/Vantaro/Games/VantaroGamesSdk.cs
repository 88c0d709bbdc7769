namespace Vantaro.Games;

/// <summary>Gives access to the platform's services. Defaults to a local stand-in without online services.</summary>
public static class VantaroGamesSdk
{
    static VantaroGamesSdk() => World.Ended += () =>
    {
        Instance = new OfflineGamesSdk();
        OverlayHidden = null;
        LaunchFinished = null;
    };

    public static IVantaroGamesSdk Instance { get; set; } = new OfflineGamesSdk();

    /// <summary>Raised when the platform has finished its launch and the app's language has been set.</summary>
    public static event Action? LaunchFinished;

    /// <summary>Raised when the platform's overlay closes. The player may have changed the profile in it.</summary>
    public static event Action? OverlayHidden;

    public static void FinishLaunch() => LaunchFinished?.Invoke();

    /// <summary>Raises <see cref="OverlayHidden"/>. Called by the platform when its pages have been closed.</summary>
    public static void HideOverlay() => OverlayHidden?.Invoke();
}
