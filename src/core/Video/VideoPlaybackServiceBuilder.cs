namespace Quillmark.VideoPlayer;

/// <summary>Builder for the service that plays full-screen videos.</summary>
public class VideoPlaybackServiceBuilder : ISharedOnCopy, IVideoPlaybackServiceBuilder
{
    static VideoPlaybackService? cachedVideoPlaybackService;

    static VideoPlaybackServiceBuilder() => World.Ended += () => cachedVideoPlaybackService = null;

    /// <summary>Whether <see cref="Build"/> always returns the same video service, instead of creating a new one each time.</summary>
    public bool reuseInstances = true;

    /// <summary>Prefab of the full-screen video player. Must contain a <see cref="VideoPlaybackView"/>.</summary>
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
