using Quillmark.VideoPlayer;

/// <summary>Plays a packaged film as soon as it is ready.</summary>
public class StreamVideo : Component
{
    public FilmPlayer videoPlayer = null!;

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

    protected override void OnStarted() => Run(PlayWhenPrepared());

    protected override void OnDestroyed()
    {
        StopCoroutines();
        if (videoPlayer.IsAlive()) videoPlayer.Stop();
    }

    IEnumerator<Wait> PlayWhenPrepared()
    {
        videoPlayer.Path = $"{Files.PackagedFolder}/{videoFile}";
        yield return Wait.Frame;
        videoPlayer.Prepare();
        while (!videoPlayer.IsPrepared) yield return Wait.Frame;
        videoPlayer.Play();
        OnVideoStarted?.Invoke();
    }
}
