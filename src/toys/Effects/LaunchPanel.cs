using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>
/// Base class for rocket control panels with a countdown and a launch button. After the countdown, the button flashes until the player
/// presses it.
/// </summary>
/// <example section="Vehicles and rides" seen="SpaceExplorers/Launch">
/// Derive from it. `LaunchPanel.AddTo&lt;T&gt;(canvas, …)`, then `OpenPanel()`
/// </example>
public abstract class LaunchPanel : Component, IPointerDown, IPointerUp, IPointerClick
{
    /// <summary>Unscaled width of the panel, in canvas units. Designed for a canvas that is 2048 units wide.</summary>
    public const float Width = 820;

    /// <summary>Unscaled height of the panel, in canvas units. Designed for a canvas that is 2048 units wide.</summary>
    public const float Height = 440;

    /// <summary>Horizontal offset of the dot-matrix screen from the centre of the panel, in canvas units.</summary>
    const float ScreenX = -180;

    const float SlideSeconds = .6f;

    public UiImage launchScreen = null!;
    public UiImage launchButton = null!;

    /// <summary>Anchored y position of the panel while visible, in canvas units.</summary>
    public float shownY;

    /// <summary>Anchored y position of the panel while hidden, in canvas units.</summary>
    public float hiddenY;

    /// <summary>First number of the countdown, from 1 to 5.</summary>
    public int countdownStart = 5;

    enum Phase { NotReady, Ready, Launched }

    Phase phase;

    // Whether the player holds down the launch button after the countdown.
    bool isButtonHeld;
    Coroutine? launch;
    Coroutine? buttonFlashing;
    Coroutine? slide;

    UiRect Panel => this.Require<UiRect>();

    /// <summary>Whether the countdown is over and the launch button is waiting to be pressed.</summary>
    public bool IsReady => phase == Phase.Ready;

    public bool IsLaunched => phase == Phase.Launched;

    /// <summary>Adds a launch panel to a canvas, hidden below the bottom edge.</summary>
    /// <param name="x">Horizontal offset from the centre of the canvas, in canvas units.</param>
    public static T AddTo<T>(UiRoot canvas, float x, Colour colour, float scale = 1) where T : LaunchPanel, new()
    {
        const float ShownY = 24;
        const float HiddenY = -480;
        var panelRect = canvas.Rect.AddChild("Panel", new(Width, Height), new(x, HiddenY * scale), new(.5f, 0));
        panelRect.Pivot = new(.5f, 0);
        panelRect.Transform.LocalScale = new(scale);
        panelRect.Add<UiImage>().StyleAsPanel(colour);
        AddScreenFrame(panelRect);
        return panelRect.Object.Add<T>(panel =>
        {
            panel.launchScreen = panelRect.AddImage("Screen", LaunchScreenPictures.Countdown[0], new(350, 275), new(ScreenX, 14));
            panel.launchButton = panelRect.AddImage("Launch button", LaunchButtonPictures.Disabled, new(350, 350), new(205, 16));
            panel.launchButton.TouchMargin = 20;
            panel.shownY = ShownY * scale;
            panel.hiddenY = HiddenY * scale;
        });
    }

    static void AddScreenFrame(UiRect panel)
    {
        var frame = panel.AddChild("Frame", new(410, 330), new(ScreenX, 10)).Add<UiImage>();
        frame.StyleAsPanel(new(0x2B3350));
        frame.ReceivesTouches = false;
    }

    /// <summary>Resets the panel to its initial state, with its dot-matrix screen off and the launch button disabled.</summary>
    public void SetupPanel()
    {
        launchScreen.Object.IsActive = false;
        launchButton.Texture = LaunchButtonPictures.Disabled;
        isButtonHeld = false;
        phase = Phase.NotReady;
    }

    public void OpenPanel() => Restart(ref launch, LaunchSequence());

    /// <summary>Stops the countdown and slides the panel off-screen.</summary>
    public void ClosePanel()
    {
        StopCoroutines();
        SetupPanel();
        SlideOut();
    }

    /// <summary>Stops the countdown and hides the panel immediately, without an animation.</summary>
    public void ClosePanelImmediately()
    {
        StopCoroutines();
        if (IsReady) phase = Phase.NotReady;
        Panel.AnchoredPosition = Panel.AnchoredPosition with { Y = hiddenY };
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (IsReady && IsOnButton(pointer))
        {
            buttonFlashing?.Stop();
            launchButton.Texture = LaunchButtonPictures.Pressed;
            isButtonHeld = true;
        }
        if (phase == Phase.NotReady && IsOnButtonOrScreen(pointer)) HandlePressedEarly();
    }

    // The button is not pressed if the finger slides off it before the release.
    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (IsReady && isButtonHeld && !IsOnButton(pointer)) Restart(ref buttonFlashing, FlashButton());
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        const float LeaveDelay = 1;
        HandleTouched();
        if (!IsReady || !IsOnButtonOrScreen(pointer)) return;
        phase = Phase.Launched;
        HandleLaunch();
        After(LeaveDelay, SlideOut);
    }

    protected override void OnCreated() => SetupPanel();

    /// <summary>Called when the countdown starts.</summary>
    protected virtual void HandleCountdownStarted() { }

    /// <summary>Called for each number of the countdown. Override to say the number out loud.</summary>
    protected abstract void HandleCountdownNumber(int number);

    /// <summary>Called each time the launch button flashes.</summary>
    protected virtual void HandleFlash() { }

    /// <summary>Called when the player presses the launch button or the dot-matrix screen before the countdown has ended.</summary>
    protected virtual void HandlePressedEarly() { }

    protected virtual void HandleTouched() { }

    /// <summary>Called when the player launches the rocket, by pressing the button or the dot-matrix screen after the countdown.</summary>
    protected abstract void HandleLaunch();

    /// <summary>
    /// Coroutine that slides the panel in, counts down, and then loops the lift-off animation until the player presses the launch button.
    /// </summary>
    IEnumerator<Wait> LaunchSequence()
    {
        const float WarmUpSeconds = 1.5f, NumberSeconds = 1, FrameSeconds = .3f;
        SlideTo(shownY, Ease.OutBack);
        yield return Wait.Seconds(WarmUpSeconds);
        HandleCountdownStarted();
        launchScreen.Object.IsActive = true;
        for (int number = countdownStart; number > 0; number--)
        {
            ShowNumber(number);
            yield return Wait.Seconds(NumberSeconds);
        }
        EnableButton();
        while (!IsLaunched)
            foreach (var frame in LaunchScreenPictures.Launch)
            {
                launchScreen.Texture = frame;
                yield return Wait.Seconds(FrameSeconds);
            }
    }

    void ShowNumber(int number)
    {
        launchScreen.Texture = LaunchScreenPictures.Countdown[^number];
        HandleCountdownNumber(number);
    }

    void EnableButton()
    {
        phase = Phase.Ready;
        Restart(ref buttonFlashing, FlashButton());
    }

    /// <summary>Coroutine that pops up the launch button and makes it flash until the player presses it.</summary>
    IEnumerator<Wait> FlashButton()
    {
        const float PopSeconds = .2f, FlashSeconds = .4f;
        isButtonHeld = false;
        launchButton.Texture = LaunchButtonPictures.Raised;
        yield return Wait.Seconds(PopSeconds);
        while (!IsLaunched)
        {
            HandleFlash();
            launchButton.Texture = LaunchButtonPictures.Flashing;
            yield return Wait.Seconds(FlashSeconds);
            launchButton.Texture = LaunchButtonPictures.Enabled;
            yield return Wait.Seconds(FlashSeconds);
        }
    }

    bool IsOnButton(PointerEvent pointer) => pointer.ObjectUnderPointer == launchButton.Object;

    bool IsOnButtonOrScreen(PointerEvent pointer) => IsOnButton(pointer) || pointer.ObjectUnderPointer == launchScreen.Object;

    void SlideOut() => SlideTo(hiddenY, Ease.InBack);

    void SlideTo(float targetY, Ease ease)
    {
        var start = Panel.AnchoredPosition;
        Over(ref slide, SlideSeconds, progress =>
        {
            float y = Blend.LerpUnclamped(start.Y, targetY, ease.Evaluate(progress));
            Panel.AnchoredPosition = start with { Y = y };
        });
    }
}
