namespace Quillmark.VideoPlayer;

/// <summary>Creates the service that plays full-screen videos.</summary>
public class VideoPlaybackServiceBuilder : ISharedOnCopy, IVideoPlaybackServiceBuilder
{
    static VideoPlaybackService? cachedVideoPlaybackService;

    static VideoPlaybackServiceBuilder() => World.Ended += () => cachedVideoPlaybackService = null;

    /// <summary>Whether <see cref="Build"/> creates the video service only once, and then returns the same instance each time.</summary>
    public bool reuseInstances = true;

    /// <summary>Prefab of the full-screen video player. Requires a <see cref="VideoPlaybackView"/>.</summary>
    public IPrefab videoPlaybackView = new VideoPlaybackPrefab();

    public virtual IVideoPlaybackService Build()
    {
        if (reuseInstances && cachedVideoPlaybackService.IsAlive()) return cachedVideoPlaybackService;
        var sceneObject = new SceneObject(name: "VideoPlaybackService");
        cachedVideoPlaybackService = sceneObject.Add<VideoPlaybackService>();
        cachedVideoPlaybackService.Init(videoPlaybackView);
        sceneObject.KeepAcrossScenes();
        return cachedVideoPlaybackService;
    }
}
