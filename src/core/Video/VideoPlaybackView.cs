namespace Quillmark.VideoPlayer;

/// <summary>What is seen while a film runs: the picture, and buttons that show for a while and go again.</summary>
public class VideoPlaybackView : Component
{
    const float SkipSeconds = 15;
    const float TimeOut = 2;

    UIMode mode;
    Coroutine? controlsFade;
    Action? backAction;
    bool wasPlaying;

    public UiButton playPauseButton = null!;
    public UiButton fastForwardButton = null!;
    public UiButton rewindButton = null!;
    public UiButton backButton = null!;
    public UiButton skipButton = null!;

    /// <summary>Holds the controls, and fades them.</summary>
    public UiGroup controlsGroup = null!;

    public Texture playBtnSprite = null!;
    public Texture pauseBtnSprite = null!;

    public FilmPlayer videoPlayer = null!;

    /// <summary>How long the controls take to come or go, in seconds.</summary>
    public float transitionTime = .25f;

    public enum UIMode
    {
        /// <summary>Back, play, and leaps to and fro.</summary>
        Controls = 0,

        /// <summary>Only a button that skips the film.</summary>
        Simple = 1,
    }

    // The sign lies on the button's plate.
    UiImage PlayBtnImage => field ??= playPauseButton.GetAllBelow<UiImage>(inactive: true)[^1];

    public void SetUIMode(UIMode uiMode)
    {
        mode = uiMode;
        if (mode is not (UIMode.Simple or UIMode.Controls)) return;
        backButton.Object.IsActive = mode == UIMode.Controls;
        skipButton.Object.IsActive = mode == UIMode.Simple;
    }

    /// <summary>Shows the controls for a while, or takes them away.</summary>
    public void SetUiEnabled(bool enabled)
    {
        controlsFade?.Stop();
        controlsFade = null;
        var transition = Run(SetUiEnabledRoutine(enabled));
        // Without any time to fade, the next one has begun already.
        controlsFade ??= transition;
    }

    /// <summary>What the back and the skip button do.</summary>
    public void SetBackButtonAction(Action action) => backAction = action;

    protected override void OnCreated()
    {
        playPauseButton.Clicked += PlayPauseVideo;
        rewindButton.Clicked += () => AdvanceVideoTime(-SkipSeconds);
        fastForwardButton.Clicked += () => AdvanceVideoTime(SkipSeconds);
        backButton.Clicked += () => backAction?.Invoke();
        skipButton.Clicked += () => backAction?.Invoke();
    }

    // The film before may have been left in a pause.
    protected override void OnEnabled()
    {
        SetUIMode(mode);
        PlayBtnImage.Texture = pauseBtnSprite;
    }

    protected override void OnPause(bool isPaused)
    {
        if (!wasPlaying) return;
        if (isPaused) videoPlayer.Pause();
        else
        {
            videoPlayer.Play();
            Run(EnsureVideoResumedRoutine());
        }
    }

    void AdvanceVideoTime(float seconds) => videoPlayer.Time = Math.Clamp(videoPlayer.Time + seconds, 0, videoPlayer.Length);

    void PlayPauseVideo()
    {
        if (videoPlayer.IsPaused) Play();
        else Pause();
    }

    void Play()
    {
        if (!videoPlayer.IsPaused) return;
        videoPlayer.Play();
        wasPlaying = true;
        PlayBtnImage.Texture = pauseBtnSprite;
        SetUiEnabled(true);
    }

    void Pause()
    {
        if (videoPlayer.IsPaused) return;
        videoPlayer.Pause();
        wasPlaying = false;
        PlayBtnImage.Texture = playBtnSprite;
        SetUiEnabled(true);
    }

    IEnumerator<Wait> SetUiEnabledRoutine(bool enabled)
    {
        if (enabled) ShowControls(mode == UIMode.Controls);
        for (float elapsed = 0; elapsed < transitionTime; elapsed += Time.UnscaledDelta)
        {
            controlsGroup.Alpha = enabled ? elapsed / transitionTime : 1 - elapsed / transitionTime;
            yield return Wait.FrameEnd;
        }
        controlsGroup.Alpha = enabled ? 1 : 0;
        controlsGroup.IsInteractable = enabled;
        if (mode == UIMode.Simple) skipButton.Object.IsActive = enabled;
        else ShowControls(enabled);
        if (enabled) controlsFade = Run(UiTimeoutRoutine());
    }

    IEnumerator<Wait> UiTimeoutRoutine()
    {
        yield return Wait.UnscaledSeconds(TimeOut);
        controlsFade = Run(SetUiEnabledRoutine(false));
    }

    IEnumerator<Wait> EnsureVideoResumedRoutine()
    {
        yield return Wait.UnscaledSeconds(TimeOut);
        if (wasPlaying && !videoPlayer.IsPlaying) videoPlayer.Play();
    }

    void ShowControls(bool isShown) =>
        playPauseButton.Object.IsActive = fastForwardButton.Object.IsActive = rewindButton.Object.IsActive = isShown;
}
