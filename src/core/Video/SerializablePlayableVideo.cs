using Quillmark.StreamingAssets;
using R3;

namespace Quillmark.VideoPlayer;

/// <summary>A film that a scene names: a packaged file, or else an asset.</summary>
public class SerializablePlayableVideo
{
    AssetLoad<Film>? loading;

    public StreamingAssetReference? streamingAssetVideo;

    /// <summary>The name of a film.</summary>
    public string? assetVideo;

    /// <summary>It names nothing, and playing it does nothing.</summary>
    public bool IsEmpty => streamingAssetVideo is not { relativePath.Length: > 0 } && assetVideo is null;

    /// <param name="callback">Hears how it ended, also if it could not begin.</param>
    /// <param name="loadFinished">Called when it is about to begin.</param>
    public virtual void Play(IVideoPlaybackService playbackService, Action<VideoPlaybackEndedEventArgs>? callback = null,
        Action? loadFinished = null)
    {
        if (streamingAssetVideo is { relativePath.Length: > 0 } file)
        {
            loadFinished?.Invoke();
            playbackService.PlayFullscreen(Path.Combine(Files.PackagedFolder, file.relativePath), callback);
        }
        else if (assetVideo is not null) PlayAsset(playbackService, assetVideo, releaseAfter: true, callback, loadFinished);
    }

    void PlayAsset(IVideoPlaybackService service, string key, bool releaseAfter, Action<VideoPlaybackEndedEventArgs>? callback,
        Action? loadFinished) =>
        LoadAsset(key, completed: () =>
        {
            loadFinished?.Invoke();
            service.PlayFullscreen(key, releaseAfter, callback);
        }, failure: () => callback?.Invoke(new(VideoPlaybackEndedState.Failed, "", 0)));

    void LoadAsset(string key, Action completed, Action failure)
    {
        var load = loading ??= Assets.Load<Film>(key);
        if (load.IsDone) Finish();
        else Observable.EveryUpdate().Where(_ => load.IsDone).Take(1).Subscribe(_ => Finish());

        void Finish()
        {
            if (load.Asset is not null)
            {
                completed();
                return;
            }
            // The next one who asks tries again.
            loading = null;
            Log.Error($"[Video] {key}: {load.Error?.Message}");
            failure();
        }
    }
}
