namespace Quillmark.VideoPlayer;

/// <summary>Full-screen video player with control buttons that fade out after a short time.</summary>
public class VideoPlaybackView : Component
{
    // Playback time that the rewind and fast-forward buttons skip, in seconds.
    const float SkipSeconds = 15;

    // Delay before the control buttons fade out, in seconds.
    const float TimeOut = 2;

    UIMode mode;
    Coroutine? controlsFade;
    Action? backAction;

    // Whether the user has last resumed the video with the play button. Only then is the video paused and resumed together with the app.
    bool wasPlaying;

    public UiButton playPauseButton = null!;
    public UiButton fastForwardButton = null!;
    public UiButton rewindButton = null!;
    public UiButton backButton = null!;
    public UiButton skipButton = null!;

    /// <summary>UI group of all control buttons of the video player, used to fade them together.</summary>
    public UiGroup controlsGroup = null!;

    public Texture playBtnSprite = null!;
    public Texture pauseBtnSprite = null!;

    public FilmPlayer videoPlayer = null!;

    /// <summary>Fade duration of the control buttons, in seconds.</summary>
    public float transitionTime = .25f;

    public enum UIMode
    {
        /// <summary>Full playback controls: back, play, rewind and fast-forward buttons.</summary>
        Controls = 0,

        /// <summary>Only a button that skips the video.</summary>
        Simple = 1,
    }

    // The last image of the button is its symbol, in front of the background.
    UiImage PlayBtnImage => field ??= playPauseButton.GetAllInChildren<UiImage>(includeInactive: true)[^1];

    public void SetUIMode(UIMode uiMode)
    {
        mode = uiMode;
        if (mode is not (UIMode.Simple or UIMode.Controls)) return;
        backButton.Object.IsActive = mode == UIMode.Controls;
        skipButton.Object.IsActive = mode == UIMode.Simple;
    }

    /// <summary>Shows the control buttons for a short time, or hides them, with a fade.</summary>
    public void SetUiEnabled(bool enabled) => Restart(ref controlsFade, SetUiEnabledRoutine(enabled));

    /// <summary>Sets the callback of the back and skip buttons.</summary>
    public void SetBackButtonAction(Action action) => backAction = action;

    protected override void OnCreated()
    {
        playPauseButton.Clicked += TogglePlayback;
        rewindButton.Clicked += () => Skip(-SkipSeconds);
        fastForwardButton.Clicked += () => Skip(SkipSeconds);
        backButton.Clicked += () => backAction?.Invoke();
        skipButton.Clicked += () => backAction?.Invoke();
    }

    // The previous video may have ended while it was paused.
    protected override void OnEnabled()
    {
        SetUIMode(mode);
        controlsGroup.Alpha = 0;
        PlayBtnImage.Texture = pauseBtnSprite;
    }

    protected override void OnPause(bool isPaused)
    {
        if (!wasPlaying) return;
        if (isPaused) videoPlayer.Pause();
        else
        {
            videoPlayer.Play();
            RunCoroutine(EnsureVideoResumedRoutine());
        }
    }

    void Skip(float seconds) => videoPlayer.Position = Math.Clamp(videoPlayer.Position + seconds, 0, videoPlayer.Length);

    void TogglePlayback()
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

    // Fades from the current opacity, so that the buttons also appear if the player keeps tapping the video.
    IEnumerator<Wait> SetUiEnabledRoutine(bool enabled)
    {
        float startAlpha = controlsGroup.Alpha;
        float endAlpha = enabled ? 1 : 0;
        float duration = MathF.Abs(endAlpha - startAlpha) * transitionTime;
        if (enabled) ShowControls(true);
        for (float elapsed = 0; elapsed < duration; elapsed += Time.UnscaledDelta)
        {
            controlsGroup.Alpha = float.Lerp(startAlpha, endAlpha, elapsed / duration);
            yield return Wait.EndOfFrame;
        }
        controlsGroup.Alpha = endAlpha;
        controlsGroup.IsInteractable = enabled;
        ShowControls(enabled);
        if (enabled) controlsFade = RunCoroutine(UiTimeoutRoutine());
    }

    IEnumerator<Wait> UiTimeoutRoutine()
    {
        yield return Wait.UnscaledSeconds(TimeOut);
        controlsFade = RunCoroutine(SetUiEnabledRoutine(false));
    }

    IEnumerator<Wait> EnsureVideoResumedRoutine()
    {
        yield return Wait.UnscaledSeconds(TimeOut);
        if (wasPlaying && !videoPlayer.IsPlaying) videoPlayer.Play();
    }

    // Hidden buttons are deactivated, so that a tap in their place reaches the video and shows them again.
    void ShowControls(bool isShown)
    {
        bool hasPlaybackControls = isShown && mode == UIMode.Controls;
        backButton.Object.IsActive = hasPlaybackControls;
        rewindButton.Object.IsActive = hasPlaybackControls;
        fastForwardButton.Object.IsActive = hasPlaybackControls;
        playPauseButton.Object.IsActive = hasPlaybackControls;
        skipButton.Object.IsActive = isShown && mode == UIMode.Simple;
    }
}
