using Quillmark.AnnouncementsUI;
using Quillmark.Core;

namespace Mobbi.UI;

/// <summary>
/// Controller of the title screen. Plays an intro animation in which toy bricks burst from the centre, and then waits for a tap on the
/// start button.
/// </summary>
public partial class LandingPage : Component
{
    public static readonly string SceneName = "SCN_01_LandingPage";

    // Delay between the start of the scene and the flight of the bricks, in seconds.
    const float BrickFlightDelay = .5f;

    // Delay between the start of the bricks' flight and the end of the intro, in seconds. The bricks are still flying slowly then.
    const float IntroEndDelay = 2;

    // Delay before the first pulse animation of the start button, in seconds.
    const float FirstPulseDelay = 2;

    // Interval between two pulse animations of the start button, in seconds.
    const float PulseInterval = 3;

    // Delay between the tap on the start button and the fade-out, in seconds.
    const float FadeOutDelay = .35f;

    // Volume of the music while another screen covers the title screen.
    const float CrossPromoMusicVolume = .3f;

    /// <summary>Parent of the toy bricks in the intro animation. Each brick's position in the layout is the target of its flight.</summary>
    public Transform brickParent = null!;

    /// <summary>Visible start button. It only shows where to tap: the taps are handled by <see cref="fullScreenButton"/>.</summary>
    public Transform startButton = null!;

    public UiButton fullScreenButton = null!;

    public UiImage coverImage = null!;

    public string nextSceneName = "";

    public LandingPageNavigation navigation = null!;

    public LandingCanvas landingCanvas = null!;

    public SoundSource musicLoop = null!;
    public SoundSource sfx = null!;

    public SoundClip? brickBlast;
    public SoundClip? buttonPlay;
    public SoundClip? uiIn;

    TitleMusic music = null!;
    Brick[] brickObjects = [];
    DelayedCall? pulse;
    bool isReady;

    protected override void OnCreated()
    {
        music = new(musicLoop);
        ShowCover(alpha: 1);
        var bricks = brickParent.Children.Select(child => child.Object.Get<UiRect>()).OfType<UiRect>();
        brickObjects = [.. bricks.Select(Brick.CreateHiddenInCentre)];
        // During the intro, the button would have no effect.
        navigation.parentCenterButton.Object.IsActive = false;
    }

    protected override void OnStarted() => RunCoroutine(PlayIntro());

    IEnumerator<Wait> PlayIntro()
    {
        landingCanvas.Reset();
        if (BackgroundMusic.IsAllowed) music.FadeIn();
        FadeInThen(onComplete: null);
        AddListeners();
        yield return Wait.Seconds(BrickFlightDelay);

        sfx.PlayOneShot(brickBlast);
        foreach (var brick in brickObjects) brick.FlyToTarget();
        yield return Wait.Seconds(IntroEndDelay);

        BeginInteraction();
    }

    void AddListeners()
    {
        navigation.OnUiOpened += HandleUIOpened;
        navigation.OnCrossPromoOpened += HandleCrossPromoOpened;
        navigation.OnCrossPromoClosed += HandleCrossPromoClosed;
    }

    void BeginInteraction()
    {
        pulse = CallEvery(PulseInterval, PulseStartButton, FirstPulseDelay);
        landingCanvas.EnableSidePanelDisplay();
        navigation.parentCenterButton.Object.IsActive = true;
        isReady = true;
    }

    public void PulseStartButton() => startButton.PunchScale(new(.3f), seconds: .5f, vibrato: 2, elasticity: 1).WithEase(Ease.InOutQuad);

    protected override void OnUpdate()
    {
        if (!isReady) return;
        foreach (var brick in brickObjects) brick.Update(Time.Delta);
    }

    public void LoadNextScene()
    {
        // The start button can be tapped at the same time as a button for parents.
        if (!isReady || !fullScreenButton.IsInteractable || NavigationUtils.IsAgeGateOpen) return;
        // This prevents the back button from returning from the main menu to the title screen.
        ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(new TerminatingNavigationCommand());
        sfx.PlayOneShot(buttonPlay);
        EndInteraction();
        startButton.PunchScale(new(.5f), seconds: 1, vibrato: 5, elasticity: .25f).WithEase(Ease.OutElastic);
        After(FadeOutDelay, () =>
        {
            music.FadeOut();
            coverImage.FadeInCover(() => Scenes.Load(nextSceneName));
        });
    }

    void EndInteraction()
    {
        pulse?.Cancel();
        fullScreenButton.IsInteractable = false;
        // The cover is transparent at first, but already blocks the other buttons.
        ShowCover(alpha: 0);
    }

    void ShowCover(float alpha)
    {
        coverImage.Alpha = alpha;
        coverImage.Object.IsActive = true;
    }

    public void FadeInThen(Action? onComplete) => coverImage.FadeOutCover(onComplete);

    /// <summary>
    /// Fades out the title screen, and then calls <paramref name="onComplete"/>. Has no effect during the intro animation.
    /// </summary>
    public void FadeOutThen(Action? onComplete)
    {
        if (!isReady) return;
        pulse?.Cancel();
        coverImage.FadeInCover(onComplete);
    }

    public void HandleUIOpened() => sfx.PlayOneShot(uiIn);

    public void HandleCrossPromoOpened()
    {
        music.FadeTo(CrossPromoMusicVolume);
        sfx.PlayOneShot(uiIn);
    }

    public void HandleCrossPromoClosed() => music.FadeTo(1);

    protected override void OnDestroyed()
    {
        pulse?.Cancel();
        RemoveListeners();
    }

    void RemoveListeners()
    {
        navigation.OnUiOpened -= HandleUIOpened;
        navigation.OnCrossPromoOpened -= HandleCrossPromoOpened;
        navigation.OnCrossPromoClosed -= HandleCrossPromoClosed;
    }
}
