namespace Toybox;

/// <summary>
/// Base class for interactive UI elements, such as buttons. An element shrinks while pressed, and springs back when released.
/// </summary>
public abstract class UiControl : Component, IPointerDown, IPointerUp, IPointerExit
{
    static readonly RgbaColour disabledTint = new(1, 1, 1, Alpha: .45f);

    PressSpring spring;

    // The pointer that holds the element, or null.
    PointerEvent? holder;

    public UiRect Rect => Object.GetOrAdd<UiRect>();

    /// <summary>Whether the element is enabled and reacts to touches.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether the element is semi-transparent while <see cref="IsInteractable"/> is false.</summary>
    public bool FadesWhenDisabled { get; set; } = true;

    /// <summary>How much the element shrinks while pressed, as a fraction of its size.</summary>
    public float PressDepth { get; set; } = .08f;

    /// <summary>Whether the element is pressed, and will be clicked on release.</summary>
    public bool IsHeld => IsPressed && CanInteract;

    /// <summary>Whether the element reacts to touches: it and all its parent groups are active and interactable.</summary>
    public bool CanInteract => IsInteractable && IsActiveAndEnabled && UiGroup.AllowsInteraction(Transform);

    /// <summary>Scale and tint for the current state, such as pressed or disabled.</summary>
    internal (float Scale, RgbaColour Tint) Appearance =>
        (1 - PressDepth * spring.Progress, IsInteractable || !FadesWhenDisabled ? RgbaColour.White : disabledTint);

    // Whether the element is pressed. Independent of CanInteract, since a disabled element also shrinks as feedback.
    bool IsPressed => holder is { IsDown: true, CanClick: true };

    public virtual void OnPointerDown(PointerEvent pointer) => holder = pointer;

    public virtual void OnPointerUp(PointerEvent pointer) => EndPress(pointer);

    public virtual void OnPointerExit(PointerEvent pointer) => EndPress(pointer);

    // Resets the press, since a copy of a pressed element is not pressed itself.
    protected override void OnCreated() => ResetPress();

    // Uses unscaled time, so that the animation also runs while the game is paused.
    protected override void OnUpdate() => spring.Step(target: IsPressed ? 1 : 0, Time.UnscaledDelta);

    protected override void OnDisabled() => ResetPress();

    void ResetPress()
    {
        holder = null;
        spring = default;
    }

    // Ignores all pointers except the one that holds the element.
    void EndPress(PointerEvent pointer)
    {
        if (holder == pointer) holder = null;
    }
}
