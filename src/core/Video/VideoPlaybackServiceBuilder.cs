namespace Quillmark.VideoPlayer;

public class VideoPlaybackServiceBuilder : IShared, IVideoPlaybackServiceBuilder
{
    static VideoPlaybackService? cachedVideoPlaybackService;

    static VideoPlaybackServiceBuilder() => World.Ended += () => cachedVideoPlaybackService = null;

    /// <summary>Gives everybody the service that was built last.</summary>
    public bool reuseInstances = true;

    /// <summary>Makes an object with a <see cref="VideoPlaybackView"/>.</summary>
    public IPrefab videoPlaybackView = new VideoPlaybackPrefab();

    public virtual IVideoPlaybackService Build()
    {
        if (reuseInstances && cachedVideoPlaybackService.IsAlive()) return cachedVideoPlaybackService;
        var home = new SceneObject("VideoPlaybackService");
        cachedVideoPlaybackService = home.Add<VideoPlaybackService>();
        cachedVideoPlaybackService.Init(videoPlaybackView);
        home.KeepAcrossScenes();
        return cachedVideoPlaybackService;
    }
}
