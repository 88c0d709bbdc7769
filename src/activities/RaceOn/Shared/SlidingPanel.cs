namespace Mobbi.RacingCars;

/// <summary>UI panel that slides into and out of view.</summary>
public class SlidingPanel : Component
{
    /// <summary>Amplitude of the swing that makes the sliding panel overshoot, in canvas units.</summary>
    const float SwoopDistance = 180;

    const float RevealSeconds = .5f;
    const float HideSeconds = .35f;

    public UiRect container = null!;

    /// <summary>Anchored position of the visible panel.</summary>
    public Vector2 revealedPosition;

    /// <summary>Anchored position of the hidden panel.</summary>
    public Vector2 hiddenPosition = new(0, 350);

    public Axis transitionAxis = Axis.Y;

    Coroutine? sliding;

    public event Action? OnTransitionComplete;

    public enum Axis { X, Y }

    public virtual void RevealUI() => SlideTo(revealedPosition, RevealSeconds);

    public void HideUI() => SlideTo(hiddenPosition, HideSeconds);

    protected override void OnCreated() => container.AnchoredPosition = hiddenPosition;

    void SlideTo(Vector2 target, float seconds)
    {
        var start = container.AnchoredPosition;
        var axis = transitionAxis == Axis.X ? Vector2.UnitX : Vector2.UnitY;
        Over(ref sliding, seconds, progress =>
        {
            var swoop = axis * (SwoopDistance * MathF.Sin(MathF.PI * progress));
            container.AnchoredPosition = progress == 1 ? target : Vector2.Lerp(start, target, progress) - swoop;
        }, onComplete: () => OnTransitionComplete?.Invoke());
    }
}
