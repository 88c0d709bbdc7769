namespace Quillmark.VideoPlayer;

public interface IVideoPlaybackServiceBuilder
{
    IVideoPlaybackService Build();
}
