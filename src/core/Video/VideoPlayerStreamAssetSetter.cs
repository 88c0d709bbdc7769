using Quillmark.StreamingAssets;

namespace Quillmark.VideoPlayer;

/// <summary>Starts a player that stands in a scene on a packaged film.</summary>
public class VideoPlayerStreamAssetSetter : Component
{
    public StreamingAssetReference streamingAsset = new();

    /// <summary>The one on the same object, if none is given.</summary>
    public FilmPlayer? player;

    protected override void OnCreated() => player ??= this.Get<FilmPlayer>();

    protected override void OnStarted()
    {
        if (player is null) return;
        player.Path = Path.Combine(Files.PackagedFolder, streamingAsset.relativePath);
        player.Play();
    }
}
