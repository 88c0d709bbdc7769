using Quillmark.AnnouncementsUI;
using Quillmark.Core;

namespace Mobbi.UI;

/// <summary>
/// Controller of the title screen. After an intro animation, in which toy bricks burst from the centre, the screen waits for a tap on the
/// start button.
/// </summary>
public class LandingPage : Component
{
    public static readonly string SceneName = "SCN_01_LandingPage";

    // Interval between two pulse animations of the start button, in seconds.
    const float PulseInterval = 3;

    /// <summary>Parent of the toy bricks in the intro animation. Their initial positions are the targets to which they fly.</summary>
    public Transform brickParent = null!;

    /// <summary>Visible start button of the title screen. Taps are handled by <see cref="fullScreenButton"/>.</summary>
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
        coverImage.Alpha = 1;
        coverImage.Object.IsActive = true;
        var bricks = brickParent.Children.Select(child => child.Object.Get<UiRect>()).OfType<UiRect>();
        brickObjects = [.. bricks.Select(Brick.HideInCentre)];
        // The button has no effect during the intro.
        navigation.parentCenterButton.Object.IsActive = false;
    }

    protected override void OnStarted() => RunCoroutine(PlayIntro());

    IEnumerator<Wait> PlayIntro()
    {
        landingCanvas.Reset();
        if (BackgroundMusic.IsAllowed) music.FadeIn();
        FadeInThen(onComplete: null);
        AddListeners();
        yield return Wait.Seconds(.5f);

        sfx.PlayOneShot(brickBlast);
        foreach (var brick in brickObjects) brick.FlyToTarget();
        yield return Wait.Seconds(2);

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
        pulse = CallEvery(PulseInterval, PulseStartButton, first: 2);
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
        if (!isReady || !fullScreenButton.IsInteractable) return;
        // This prevents the back button from returning from the main menu to the title screen.
        ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(new TerminatingNavigationCommand());
        sfx.PlayOneShot(buttonPlay);
        EndInteraction();
        startButton.PunchScale(new(.5f), seconds: 1, vibrato: 5, elasticity: .25f).WithEase(Ease.OutElastic);
        After(.35f, () =>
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
        coverImage.Alpha = 0;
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
        music.FadeTo(.3f);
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

    /// <summary>Toy brick of the title screen's intro animation, which flies to its target position while it rotates slowly.</summary>
    public sealed class Brick(UiRect rect, Vector2 target, float rotationSpeed)
    {
        public UiRect RectTransform => rect;

        public Vector2 TargetPosition => target;

        /// <summary>Rotation speed of the brick, in degrees per second.</summary>
        public float RotationSpeed => rotationSpeed;

        /// <summary>
        /// Hides a brick in the centre of the screen, where the animation starts. Its initial position becomes its target position.
        /// </summary>
        internal static Brick HideInCentre(UiRect rect)
        {
            rect.Object.IsActive = false;
            rect.Transform.LocalEulerAngles = new(0, 0, GameRandom.Range(-45f, 45));
            var target = rect.AnchoredPosition + new Vector2(GameRandom.Range(-20f, 20), GameRandom.Range(-20f, 20));
            var brick = new Brick(rect, target, rotationSpeed: GameRandom.Range(-4f, 4));
            rect.AnchoredPosition = Vector2.Zero;
            return brick;
        }

        /// <summary>Shows the brick, and makes it fly from the centre of the screen to its target position.</summary>
        internal void FlyToTarget()
        {
            rect.Object.IsActive = true;
            float duration = GameRandom.Range(2.25f, 3);
            Tweening.To(rect, () => rect.AnchoredPosition, target, duration, position => rect.AnchoredPosition = position)
                .WithEase(Ease.OutExpo);
        }

        public void Update(float deltaTime) => rect.Transform.Rotate(z: rotationSpeed * deltaTime);
    }
}
