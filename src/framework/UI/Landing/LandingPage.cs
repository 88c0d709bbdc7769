using Mobbi.Settings;
using Quillmark.AnnouncementsUI;
using Quillmark.Core;

namespace Mobbi.UI;

/// <summary>The title page: bricks burst from its middle, then it waits for somebody who wants to play.</summary>
public class LandingPage : Component
{
    public static readonly string SceneName = "SCN_01_LandingPage";

    // Seconds in which the music fades: when the page is left, and else.
    const float MusicOut = 1, MusicFade = .25f;

    // Seconds from one pulse of the start button to the next.
    const float Pulse = 3;

    /// <summary>What hangs on it are the bricks, in the places where they will come to rest.</summary>
    public Transform brickParent = null!;

    /// <summary>The picture of the start button; the button itself is the whole page.</summary>
    public Transform startButton = null!;

    public UiButton fullScreenButton = null!;

    public UiImage coverImage = null!;

    public string nextSceneName = "";

    public LandingPageNavigation navigation = null!;

    public LandingCanvas landingCanvas = null!;

    public SoundSource musicLoop = null!, sfx = null!;

    public SoundClip? brickBlast, buttonPlay, uiIn;

    Brick[] brickObjects = [];
    DelayedCall? pulse;
    bool isReady;

    public void LoadNextScene()
    {
        if (!isReady || !fullScreenButton.IsInteractable) return;
        // No way leads back from the menu, wherever the child came from.
        ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(new TerminatingNavigationCommand());
        sfx.PlayOneShot(buttonPlay);
        pulse?.Cancel();
        fullScreenButton.IsInteractable = false;
        // The cover is still clear, but already keeps fingers off the other buttons.
        coverImage.Alpha = 0;
        coverImage.Object.IsActive = true;
        startButton.PunchScale(new(.5f), 1, vibrato: 5, elasticity: .25f).Eased(Ease.OutElastic);
        After(.35f, () =>
        {
            if (musicLoop.IsPlaying)
            {
                Tweening.Kill(musicLoop);
                musicLoop.FadeTo(0, MusicOut).WhenDone(musicLoop.Stop);
            }
            FadeOutThen(() => Scenes.Load(nextSceneName));
        });
    }

    /// <summary>Covers the page. As long as it is not ready, nothing happens.</summary>
    public void FadeOutThen(Action? onComplete)
    {
        if (!isReady) return;
        pulse?.Cancel();
        coverImage.Cover(onComplete);
    }

    public void FadeInThen(Action? onComplete) => coverImage.Uncover(onComplete);

    public void PulseStartButton() => startButton.PunchScale(new(.3f), .5f, vibrato: 2, elasticity: 1).Eased(Ease.InOutQuad);

    public void HandleUIOpened() => sfx.PlayOneShot(uiIn);

    public void HandleCrossPromoOpened()
    {
        FadeMusic(.3f);
        sfx.PlayOneShot(uiIn);
    }

    public void HandleCrossPromoClosed() => FadeMusic(1);

    protected override void OnCreated()
    {
        coverImage.Alpha = 1;
        coverImage.Object.IsActive = true;
        brickObjects = [.. brickParent.Children.Select(child => child.Object.Get<UiRect>()).OfType<UiRect>().Select(PackUp)];
        // Until the page is ready, nothing would happen behind the gate for grown-ups.
        navigation.parentCenterButton.Object.IsActive = false;
    }

    protected override void OnStarted() => Run(Begin());

    protected override void OnUpdate()
    {
        if (!isReady) return;
        foreach (var brick in brickObjects) brick.Update(Time.Delta);
    }

    protected override void OnDestroyed()
    {
        pulse?.Cancel();
        navigation.OnUiOpened -= HandleUIOpened;
        navigation.OnCrossPromoOpened -= HandleCrossPromoOpened;
        navigation.OnCrossPromoClosed -= HandleCrossPromoClosed;
    }

    // Puts a brick into the middle of the page, from where they all burst.
    static Brick PackUp(UiRect rect)
    {
        rect.Object.IsActive = false;
        rect.Transform.LocalAngles = new(0, 0, Chance.Between(-45f, 45));
        var place = rect.AnchoredPosition + new Vector2(Chance.Between(-20f, 20), Chance.Between(-20f, 20));
        var brick = new Brick(rect, place, speed: Chance.Between(-4f, 4));
        rect.AnchoredPosition = Vector2.Zero;
        return brick;
    }

    IEnumerator<Wait> Begin()
    {
        landingCanvas.Reset();
        if (BackgroundMusic.IsAllowed)
        {
            musicLoop.Volume = 0;
            musicLoop.Play();
            musicLoop.FadeTo(1, MusicFade);
        }
        FadeInThen(null);
        navigation.OnUiOpened += HandleUIOpened;
        navigation.OnCrossPromoOpened += HandleCrossPromoOpened;
        navigation.OnCrossPromoClosed += HandleCrossPromoClosed;
        yield return Wait.Seconds(.5f);

        sfx.PlayOneShot(brickBlast);
        foreach (var brick in brickObjects)
        {
            var rect = brick.RectTransform;
            rect.Object.IsActive = true;
            Tweening.To(rect, () => rect.AnchoredPosition, brick.TargetPosition, Chance.Between(2.25f, 3), at => rect.AnchoredPosition = at)
                .Eased(Ease.OutExpo);
        }
        yield return Wait.Seconds(2);

        pulse = CallEvery(Pulse, PulseStartButton, first: 2);
        landingCanvas.EnableSidePanelDisplay();
        isReady = navigation.parentCenterButton.Object.IsActive = true;
    }

    void FadeMusic(float volume)
    {
        if (!musicLoop.IsPlaying) return;
        Tweening.Kill(musicLoop);
        musicLoop.FadeTo(volume, MusicFade);
    }

    /// <summary>Flies to its place, and turns there slowly for ever.</summary>
    public sealed class Brick(UiRect rect, Vector2 target, float speed)
    {
        public UiRect RectTransform => rect;

        public Vector2 TargetPosition => target;

        /// <summary>Degrees a second.</summary>
        public float RotationSpeed => speed;

        public void Update(float deltaTime) => rect.Transform.Rotate(z: speed * deltaTime);
    }
}
