namespace Quillmark.VideoPlayer;

/// <summary>Plays full-screen videos with a <see cref="VideoPlaybackView"/>.</summary>
public class VideoPlaybackService : Component, IVideoPlaybackService
{
    readonly GenerationCounter loading = new();
    VideoPlaybackView view = null!;
    Action<VideoPlaybackEndedEventArgs>? currentOnCompleteCallback;
    AssetLoad<Film>? _currentAsyncClip;

    FilmPlayer Player => view.videoPlayer;

    public virtual void PlayFullscreen(string? url, Action<VideoPlaybackEndedEventArgs>? callback = null)
    {
        if (Player.IsPlaying) return;
        if (string.IsNullOrEmpty(url))
        {
            LogMissingVideo();
            return;
        }
        MakeWayFor(callback);
        Play(() => Player.Path = url);
    }

    public virtual void PlayFullscreen(object? key, bool releaseAfter = true, Action<VideoPlaybackEndedEventArgs>? callback = null)
    {
        if (Player.IsPlaying) return;
        if (key is null)
        {
            LogMissingVideo();
            return;
        }
        MakeWayFor(callback);
        RunCoroutine(PlayAsset($"{key}", releaseAfter));
    }

    public virtual void PlayFullscreen(Film clip, Action<VideoPlaybackEndedEventArgs>? callback = null)
    {
        if (Player.IsPlaying) return;
        MakeWayFor(callback);
        Play(() => Player.SelectedFilm = clip);
    }

    public virtual void SetUIMode(VideoPlaybackView.UIMode uiMode) => view.SetUIMode(uiMode);

    public virtual void StopVideoPlayback()
    {
        if (!view.Object.IsActiveInHierarchy) return;
        int frame = Player.Frame;
        int count = Player.FrameCount;
        FinishVideoPlayback(VideoPlaybackEndedState.Stopped, count == 0 ? 0 : (float)frame / count);
    }

    internal void Init(IPrefab viewReference)
    {
        view = viewReference.Instantiate(Transform).Get<VideoPlaybackView>()!;
        Player.EndReached += () => FinishVideoPlayback(VideoPlaybackEndedState.Completed, 1);
        Player.Failed += Fail;
        view.Object.IsActive = false;
        view.SetBackButtonAction(StopVideoPlayback);
    }

    static void LogMissingVideo() => Log.Error("[Video] No video file provided.");

    // Ends a video that is paused or still loading, and stores the callback of the next one.
    void MakeWayFor(Action<VideoPlaybackEndedEventArgs>? callback)
    {
        StopVideoPlayback();
        loading.Cancel();
        currentOnCompleteCallback = callback;
    }

    IEnumerator<Wait> PlayAsset(string key, bool releaseAfter)
    {
        var request = loading.StartNew();
        var load = Assets.LoadAsync<Film>(key);
        while (!load.IsDone) yield return Wait.NextFrame;
        if (!request.IsCurrent) yield break;
        if (releaseAfter) _currentAsyncClip = load;
        if (load.Asset is { } film) Play(() => Player.SelectedFilm = film);
        else Fail();
    }

    void Play(Action setFilm)
    {
        if (Player.IsPlaying) return;
        view.Object.IsActive = true;
        setFilm();
        ScreenWakeLock.IsHeld = true;
        Player.Play();
        if (Player.IsPlaying) view.SetUiEnabled(true);
    }

    // The callback is also called on failure, so that the app continues without the video.
    void Fail()
    {
        Log.Error("[Video] Could not load video file.");
        FinishVideoPlayback(VideoPlaybackEndedState.Failed, 0);
    }

    void FinishVideoPlayback(VideoPlaybackEndedState state, float fraction)
    {
        var args = new VideoPlaybackEndedEventArgs(state, Player.Path, fraction);
        view.Object.IsActive = false;
        if (Player.SelectedFilm is not null) Player.SelectedFilm = null;
        _currentAsyncClip?.Release();
        _currentAsyncClip = null;
        ScreenWakeLock.IsHeld = false;
        // The callback is cleared before the call, since it may start the next video.
        var callback = currentOnCompleteCallback;
        currentOnCompleteCallback = null;
        callback?.Invoke(args);
    }
}
