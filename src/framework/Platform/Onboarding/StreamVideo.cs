using Quillmark.VideoPlayer;

/// <summary>Plays a video file packaged with the app as soon as it is ready.</summary>
public class StreamVideo : Component
{
    public FilmPlayer videoPlayer = null!;

    public string videoFile = "FileName.mp4";

    public event Action? OnVideoStarted;

    protected override void OnStarted() => RunCoroutine(PlayWhenPrepared());

    IEnumerator<Wait> PlayWhenPrepared()
    {
        videoPlayer.Path = $"{Files.PackagedFolder}/{videoFile}";
        yield return Wait.NextFrame;
        videoPlayer.Prepare();
        while (!videoPlayer.IsPrepared) yield return Wait.NextFrame;
        videoPlayer.Play();
        OnVideoStarted?.Invoke();
    }

    /// <summary>Pauses and unloads the video, to prepare for the removal of the video player.</summary>
    public void PrepareToDie()
    {
        if (!videoPlayer.IsAlive()) return;
        videoPlayer.Pause();
        videoPlayer.Frame = 0;
        videoPlayer.Path = "";
    }

    protected override void OnDestroyed()
    {
        StopCoroutines();
        if (videoPlayer.IsAlive()) videoPlayer.Stop();
    }
}
