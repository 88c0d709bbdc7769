using System.Diagnostics.CodeAnalysis;
using Quillmark.StreamingAssets;
using R3;

namespace Quillmark.VideoPlayer;

/// <summary>Reference to a video: a file packaged with the app or, if there is none, a video asset.</summary>
public class SerializablePlayableVideo
{
    AssetLoad<Film>? loading;

    public StreamingAssetReference? streamingAssetVideo;

    /// <summary>Name of a video asset. Ignored if a packaged file is set.</summary>
    public string? assetVideo;

    /// <summary>Whether neither a video file nor a video asset is set. <see cref="Play"/> then does nothing.</summary>
    public bool IsEmpty => !HasStreamingFile && assetVideo is null;

    [MemberNotNullWhen(true, nameof(streamingAssetVideo))]
    bool HasStreamingFile => streamingAssetVideo is { relativePath.Length: > 0 };

    /// <summary>Plays the video with the given service.</summary>
    /// <param name="callback">Called when the video has ended or could not be played.</param>
    /// <param name="loadFinished">Called just before the video starts.</param>
    public virtual void Play(IVideoPlaybackService playbackService, Action<VideoPlaybackEndedEventArgs>? callback = null,
        Action? loadFinished = null)
    {
        if (HasStreamingFile)
        {
            loadFinished?.Invoke();
            playbackService.PlayFullscreen(Path.Combine(Files.PackagedFolder, streamingAssetVideo.relativePath), callback);
        }
        else if (assetVideo is not null) PlayAsset(playbackService, assetVideo, callback, loadFinished);
    }

    void PlayAsset(IVideoPlaybackService playbackService, string key, Action<VideoPlaybackEndedEventArgs>? callback, Action? loadFinished)
    {
        LoadAsset(key, load =>
        {
            if (load.Asset is null)
            {
                HandleFailedLoad(key, load.Error);
                callback?.Invoke(new(VideoPlaybackEndedState.Failed, "", 0));
                return;
            }
            loadFinished?.Invoke();
            playbackService.PlayFullscreen(key, releaseAfter: true, callback);
        });
    }

    // Loads the video, unless it is already loaded. Calls the given action when loading has succeeded or failed.
    void LoadAsset(string key, Action<AssetLoad<Film>> completed)
    {
        loading ??= Assets.LoadAsync<Film>(key);
        var load = loading;
        if (load.IsDone) completed(load);
        else Observable.EveryUpdate().Where(_ => load.IsDone).Take(1).Subscribe(_ => completed(load));
    }

    // The next call tries to load the video again.
    void HandleFailedLoad(string key, Exception? error)
    {
        loading = null;
        Log.Error($"[Video] {key}: {error?.Message}");
    }
}
