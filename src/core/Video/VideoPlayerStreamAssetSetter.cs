using Quillmark.StreamingAssets;

namespace Quillmark.VideoPlayer;

/// <summary>Plays a packaged video file on a <see cref="FilmPlayer"/> when the scene starts.</summary>
public class VideoPlayerStreamAssetSetter : Component
{
    public StreamingAssetReference streamingAsset = new();

    /// <summary>Video player to use. By default, the <see cref="FilmPlayer"/> on the same object.</summary>
    public FilmPlayer? player;

    protected override void OnCreated() => player ??= this.Get<FilmPlayer>();

    protected override void OnStarted()
    {
        if (player is null) return;
        player.Path = Path.Combine(Files.PackagedFolder, streamingAsset.relativePath);
        player.Play();
    }
}
