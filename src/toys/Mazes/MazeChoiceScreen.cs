using Mobbi;

namespace Toybox.Toys.Mazes;

/// <summary>
/// The vehicles to choose from before each maze. They drop in one after the other and wiggle; the chosen one drives off to the right, and
/// the others vanish in dust. It is silent: a play set sounds its moments by overriding the handlers.
/// </summary>
public class MazeChoiceScreen : Component
{
    /// <summary>Units of the canvas above its place at which a button raises dust.</summary>
    const float LandingHeight = 100;

    /// <summary>Each has a <see cref="UiButton"/>, and a <see cref="UiImage"/> whose picture goes into the maze.</summary>
    public UiRect[] buttons = [];

    /// <summary>One for each button.</summary>
    public ParticleSystem[] dust = [];

    public UiImage selectionPanelImage = null!;

    public float dropDelay = .25f;

    /// <summary>Units of the canvas that the chosen one drives off in a second.</summary>
    public float driveSpeed = 1000;

    Vector2[] targetPositions = [];

    /// <summary>The chosen vehicle has driven off.</summary>
    public event Action<Texture>? OnPlayerSelection;

    Vector2 HalfScreen => this.Require<UiRect>().Size / 2;

    public void WithButtons(Action<UiRect> callback) => Array.ForEach(buttons, callback);

    public void HandleTransitionIn()
    {
        StopCoroutines();
        selectionPanelImage.Alpha = 1;
        for (int i = 0; i < buttons.Length; i++)
        {
            var button = buttons[i];
            button.Require<UiButton>().IsInteractable = false;
            button.Transform.LocalAngles = default;
            button.AnchoredPosition = targetPositions[i] + new Vector2(0, HalfScreen.Y + button.Height);
            button.Object.IsActive = true;
        }
        Run(ShowSelectionRoutine());
    }

    public virtual void HandleTransitionAway() => StopCoroutines();

    public void HandleTimeOut()
    {
        if (Array.TrueForAll(buttons, static button => button.Require<UiButton>().IsInteractable)) Run(WiggleButtons(0));
    }

    public void HandleButtonClick(UiRect selectedButton)
    {
        int chosen = Array.IndexOf(buttons, selectedButton);
        StopCoroutines();
        HandleChoice(chosen);
        selectedButton.Transform.LocalAngles = default;
        for (int i = 0; i < buttons.Length; i++)
        {
            buttons[i].Require<UiButton>().IsInteractable = false;
            if (i == chosen) continue;
            dust[i].Play();
            buttons[i].Object.IsActive = false;
        }
        FadeOutPanel();
        DriveOff(selectedButton);
    }

    protected override void OnCreated() => targetPositions = [.. buttons.Select(static button => button.AnchoredPosition)];

    protected virtual void HandleDrop(int index) { }

    protected virtual void HandleLanding(int index) { }

    /// <summary>The last button is on its way.</summary>
    protected virtual void HandleAllDropped() { }

    protected virtual void HandleWiggle() { }

    /// <summary>The vehicle sets out right after this.</summary>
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
        Run(WiggleButtons(1.5f));
        HandleAllDropped();
    }

    Coroutine DropButton(int index)
    {
        var button = buttons[index];
        Vector2 start = button.AnchoredPosition;
        Vector2 end = targetPositions[index];
        bool hasLanded = false;
        return Over(.75f, progress =>
        {
            button.AnchoredPosition = Vector2.Lerp(start, end, Easing.Bounce.Out(progress));
            if (hasLanded || MathF.Abs(button.AnchoredPosition.Y - end.Y) >= LandingHeight) return;
            hasLanded = true;
            dust[index].Play();
            HandleLanding(index);
        }, onComplete: () => button.Require<UiButton>().IsInteractable = true);
    }

    IEnumerator<Wait> WiggleButtons(float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        HandleWiggle();
        float degrees = 60;
        yield return Over(3, progress =>
        {
            degrees *= 1 - progress;
            float angle = MathF.Sin(50 * progress) * degrees;
            for (int i = 0; i < buttons.Length; i++) buttons[i].Transform.LocalAngles = new(0, 0, i % 2 == 0 ? angle : -angle);
        });
    }

    Coroutine FadeOutPanel() => Over(1, progress => selectionPanelImage.Alpha = 1 - progress);

    Coroutine DriveOff(UiRect button)
    {
        Vector2 start = button.AnchoredPosition;
        Vector2 end = start with { X = HalfScreen.X + button.Width / 2 };
        return Over(Vector2.Distance(start, end) / driveSpeed,
            progress => button.AnchoredPosition = Vector2.Lerp(start, end, Easing.Quadratic.In(progress)), onComplete: () =>
            {
                HandleDrivenOff();
                OnPlayerSelection?.Invoke(button.Require<UiImage>().Texture!);
            });
    }
}
