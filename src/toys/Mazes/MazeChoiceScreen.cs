using Mobbi;

namespace Toybox.Toys.Mazes;

/// <summary>
/// Vehicle selection screen that is shown before each maze. The vehicles drop in one by one and wiggle. The selected one drives off to the
/// right, and the others vanish in dust. Override the handlers to play sounds.
/// </summary>
public class MazeChoiceScreen : Component
{
    /// <summary>Height above its final position at which a dropping vehicle kicks up dust, in canvas units.</summary>
    const float LandingHeight = 100;

    const float DropSeconds = .75f;

    /// <summary>Delay between the last vehicle dropping in and the first wiggle, in seconds.</summary>
    const float WiggleDelay = 1.5f;

    const float WiggleSeconds = 3;

    /// <summary>
    /// Buttons of the selectable vehicles. Each needs a <see cref="UiButton"/>, and a <see cref="UiImage"/> whose texture is also used in
    /// the maze.
    /// </summary>
    public UiRect[] buttons = [];

    /// <summary>Dust particle effect for each vehicle, in the order of <see cref="buttons"/>.</summary>
    public ParticleSystem[] dustParticles = [];

    public UiImage selectionPanelImage = null!;

    public float dropDelay = .25f;

    /// <summary>Speed at which the selected vehicle drives off, in canvas units per second.</summary>
    public float driveSpeed = 1000;

    Vector2[] targetPositions = [];

    /// <summary>Raised when the selected vehicle has driven off-screen. The argument is the vehicle's texture.</summary>
    public event Action<Texture>? OnPlayerSelection;

    Vector2 HalfScreen => this.Require<UiRect>().Size / 2;

    public void HandleTransitionIn()
    {
        StopCoroutines();
        selectionPanelImage.Alpha = 1;
        for (int i = 0; i < buttons.Length; i++)
        {
            var button = buttons[i];
            button.Require<UiButton>().IsInteractable = false;
            button.Transform.LocalEulerAngles = default;
            button.AnchoredPosition = targetPositions[i] + new Vector2(0, HalfScreen.Y + button.Height);
            button.Object.IsActive = true;
        }
        RunCoroutine(ShowSelectionRoutine());
    }

    public virtual void HandleTransitionAway() => StopCoroutines();

    public void HandleTimeOut()
    {
        bool canChoose = Array.TrueForAll(buttons, static button => button.Require<UiButton>().IsInteractable);
        if (canChoose) WiggleButtons();
    }

    public void HandleButtonClick(UiRect selectedButton)
    {
        int chosen = Array.IndexOf(buttons, selectedButton);
        StopCoroutines();
        HandleChoice(chosen);
        selectedButton.Transform.LocalEulerAngles = default;
        foreach (var button in buttons) button.Require<UiButton>().IsInteractable = false;
        for (int i = 0; i < buttons.Length; i++)
            if (i != chosen) VanishInDust(i);
        FadeOutPanel();
        DriveOff(selectedButton);
    }

    protected override void OnCreated() => targetPositions = [.. buttons.Select(static button => button.AnchoredPosition)];

    protected virtual void HandleDrop(int index) { }

    protected virtual void HandleLanding(int index) { }

    /// <summary>Called after the last vehicle has started to drop in.</summary>
    protected virtual void HandleAllDropped() { }

    protected virtual void HandleWiggle() { }

    /// <summary>Called when the player selects a vehicle, before it drives off.</summary>
    /// <param name="index">Index of the selected vehicle in <see cref="buttons"/>.</param>
    protected virtual void HandleChoice(int index) { }

    protected virtual void HandleDrivenOff() { }

    IEnumerator<Wait> ShowSelectionRoutine()
    {
        for (int i = 0; i < buttons.Length; i++)
        {
            HandleDrop(i);
            DropButton(i);
            yield return Wait.Seconds(dropDelay);
        }
        HandleAllDropped();
        yield return Wait.Seconds(WiggleDelay);
        WiggleButtons();
    }

    Coroutine DropButton(int index)
    {
        var button = buttons[index];
        Vector2 start = button.AnchoredPosition;
        Vector2 end = targetPositions[index];
        bool hasLanded = false;
        return Over(DropSeconds, progress =>
        {
            button.AnchoredPosition = Vector2.Lerp(start, end, Easing.Bounce.Out(progress));
            if (hasLanded || MathF.Abs(button.AnchoredPosition.Y - end.Y) >= LandingHeight) return;
            hasLanded = true;
            dustParticles[index].Play();
            HandleLanding(index);
        }, onComplete: () => button.Require<UiButton>().IsInteractable = true);
    }

    /// <summary>Makes the vehicles wiggle from side to side, with neighbours tilting in opposite directions.</summary>
    void WiggleButtons()
    {
        const float MaxAngle = 60, Frequency = 50;
        HandleWiggle();
        float amplitude = MaxAngle;
        Over(WiggleSeconds, progress =>
        {
            // The factors of all frames are multiplied, so the vehicles come to rest long before the end.
            amplitude *= 1 - progress;
            float angle = MathF.Sin(Frequency * progress) * amplitude;
            for (int i = 0; i < buttons.Length; i++)
                buttons[i].Transform.LocalEulerAngles = new(0, 0, i % 2 == 0 ? angle : -angle);
        });
    }

    void VanishInDust(int index)
    {
        dustParticles[index].Play();
        buttons[index].Object.IsActive = false;
    }

    Coroutine FadeOutPanel() => Over(1, progress => selectionPanelImage.Alpha = 1 - progress);

    Coroutine DriveOff(UiRect button)
    {
        Vector2 start = button.AnchoredPosition;
        Vector2 end = start with { X = HalfScreen.X + button.Width / 2 };
        float seconds = Vector2.Distance(start, end) / driveSpeed;
        return Over(seconds, Drive, FinishSelection);

        void Drive(float progress) => button.AnchoredPosition = Vector2.Lerp(start, end, Easing.Quadratic.In(progress));

        void FinishSelection()
        {
            HandleDrivenOff();
            OnPlayerSelection?.Invoke(button.Require<UiImage>().Texture!);
        }
    }
}
