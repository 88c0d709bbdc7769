using Quillmark.VideoPlayer;

/// <summary>Plays a packaged film as soon as it is ready.</summary>
public class StreamVideo : Component
{
    public FilmPlayer? videoPlayer;

    public string videoFile = "FileName.mp4";

    public event Action? OnVideoStarted;

    /// <summary>Lets go of the film, and leaves the player as new.</summary>
    public void PrepareToDie()
    {
        if (!videoPlayer.IsAlive()) return;
        videoPlayer.Pause();
        videoPlayer.Frame = 0;
        videoPlayer.Path = "";
    }

    protected override void OnStarted() => Run(Prepare());

    protected override void OnDestroyed()
    {
        StopRoutines();
        if (videoPlayer.IsAlive()) videoPlayer.Stop();
    }

    IEnumerator<Wait> Prepare()
    {
        videoPlayer!.Path = $"{Files.Packaged}/{videoFile}";
        yield return Wait.Frame;
        videoPlayer.Prepare();
        Run(PlayWhenPrepared(videoPlayer));
    }

    IEnumerator<Wait> PlayWhenPrepared(FilmPlayer player)
    {
        while (!player.IsPrepared) yield return Wait.Frame;
        player.Play();
        OnVideoStarted?.Invoke();
    }
}
