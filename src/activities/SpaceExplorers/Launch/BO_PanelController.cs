namespace Mobbi.SpaceExplorers;

/// <summary>Counts down on its little screen, and then flashes its button until somebody presses it.</summary>
public sealed class BO_PanelController : Component, IPointerDown, IPointerUp, IPointerClick
{
    const float BtnAnimationDelay = .4f, ImageDelay = .3f, CountDownDelay = 1, SlideTime = .6f;

    public BlastOff blastOff = null!;
    public UiImage launchScreen = null!, btnLaunch = null!;
    public SoundSource countDownAudioSource = null!;

    /// <summary>How high it stands, and where it hides.</summary>
    public float shownAt, hiddenAt;

    NumberReader countdownAudio = null!;
    Routine? launch, launchBtnReady, slide;
    bool hasTouchedLaunchBtn;

    UiRect Panel => this.The<UiRect>();

    /// <summary>The countdown is over, and the button flashes.</summary>
    public bool IsReady { get; private set; }

    public bool IsLaunched { get; private set; }

    /// <summary>Shut, and dark.</summary>
    public void SetupPanel()
    {
        launchScreen.Object.IsActive = false;
        btnLaunch.Picture = PanelPictures.ButtonDisabled;
        IsReady = IsLaunched = hasTouchedLaunchBtn = false;
    }

    public void OpenPanel() => Restart(ref launch, LaunchSequence());

    public void InstaClosePanel()
    {
        StopRoutines();
        IsReady = false;
        Panel.AnchoredPosition = Panel.AnchoredPosition with { Y = hiddenAt };
    }

    void IPointerDown.OnPointerDown(PointerEvent finger)
    {
        bool isButton = finger.Under == btnLaunch.Object;
        if (isButton && IsReady)
        {
            launchBtnReady?.Stop();
            btnLaunch.Picture = PanelPictures.ButtonPressed;
            hasTouchedLaunchBtn = true;
        }
        else if (!IsReady && !IsLaunched && (isButton || finger.Under == launchScreen.Object)) Sound.Fire("UI_Panel_Error");
    }

    // The finger has slid off the button.
    void IPointerUp.OnPointerUp(PointerEvent finger)
    {
        if (hasTouchedLaunchBtn && IsReady && finger.Under != btnLaunch.Object) Restart(ref launchBtnReady, Flash());
    }

    void IPointerClick.OnPointerClick(PointerEvent finger)
    {
        blastOff.game.ResetTimeout();
        if (!IsReady || finger.Under != btnLaunch.Object && finger.Under != launchScreen.Object) return;
        // Once is enough.
        IsReady = false;
        IsLaunched = true;
        Sound.Fire("UI_Panel_Button_Press");
        blastOff.InitBlastOffSequence();
        After(1, () => Slide(hiddenAt, Ease.InBack));
    }

    protected override void OnCreated()
    {
        countdownAudio = new(countDownAudioSource);
        SetupPanel();
    }

    IEnumerator<Wait> LaunchSequence()
    {
        Slide(shownAt, Ease.OutBack);
        yield return Wait.Seconds(1.5f);
        blastOff.AnimateEngineParticles();
        launchScreen.Object.IsActive = true;
        int number = PanelPictures.Countdown.Length;
        foreach (var digit in PanelPictures.Countdown)
        {
            launchScreen.Picture = digit;
            countdownAudio.Read(number--);
            yield return Wait.Seconds(CountDownDelay);
        }
        IsReady = true;
        Restart(ref launchBtnReady, Flash());
        while (!IsLaunched)
            foreach (var frame in PanelPictures.Launch)
            {
                launchScreen.Picture = frame;
                yield return Wait.Seconds(ImageDelay);
            }
    }

    IEnumerator<Wait> Flash()
    {
        hasTouchedLaunchBtn = false;
        btnLaunch.Picture = PanelPictures.ButtonPopIt;
        yield return Wait.Seconds(.2f);
        while (!IsLaunched)
        {
            Sound.Fire("UI_Panel_Button_Flash");
            btnLaunch.Picture = PanelPictures.ButtonFlashedWithLights;
            yield return Wait.Seconds(BtnAnimationDelay);
            btnLaunch.Picture = PanelPictures.ButtonEnabled;
            yield return Wait.Seconds(BtnAnimationDelay);
        }
    }

    void Slide(float to, Ease ease)
    {
        var start = Panel.AnchoredPosition;
        Over(ref slide, SlideTime, share => Panel.AnchoredPosition = start with { Y = Blend.Beyond(start.Y, to, ease.At(share)) });
    }
}
