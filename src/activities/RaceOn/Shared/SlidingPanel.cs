namespace Mobbi.RacingCars;

/// <summary>A panel that swoops into the picture and out of it again.</summary>
public class SlidingPanel : Component
{
    const float SwoopDistance = 180;
    const float RevealSeconds = .5f;
    const float HideSeconds = .35f;

    public UiRect container = null!;

    /// <summary>Its anchored place.⧉2</summary>
    public Vector2 revealedPosition;
    public Vector2 hiddenPosition = new(0, 350);

    public Axis transitionAxis = Axis.Y;

    Coroutine? sliding;

    public event Action? OnTransitionComplete;

    public enum Axis { X, Y }

    public virtual void RevealUI() => Slide(revealedPosition, RevealSeconds);

    public void HideUI() => Slide(hiddenPosition, HideSeconds);

    protected override void OnCreated() => container.AnchoredPosition = hiddenPosition;

    void Slide(Vector2 target, float seconds)
    {
        var start = container.AnchoredPosition;
        var axis = transitionAxis == Axis.X ? Vector2.UnitX : Vector2.UnitY;
        Over(ref sliding, seconds, progress => container.AnchoredPosition =
            progress == 1 ? target : Vector2.Lerp(start, target, progress) - axis * (SwoopDistance * MathF.Sin(MathF.PI * progress)),
                onComplete: OnTransitionComplete);
    }
}
