namespace Toybox;

/// <summary>What answers to a finger: it gives way while it is held, and springs back.</summary>
public abstract class UiControl : Component, IPointerDown, IPointerUp, IPointerExit
{
    // How the spring pulls and how fast it calms down: it overshoots once, a little.
    const float SpringStiffness = 900;
    const float SpringDamping = 34;

    static readonly Tint disabledTint = new(1, 1, 1, .45f);

    float pressed;
    float speed;
    PointerEvent? holder;

    public UiRect Rect => Object.GetOrAdd<UiRect>();

    /// <summary>Switched off, it pales and does not answer.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Off for one that shows in its own way when it does not answer.</summary>
    public bool FadesWhenDisabled { get; set; } = true;

    /// <summary>The part of its size that it gives way when it is held.</summary>
    public float PressDepth { get; set; } = .08f;

    /// <summary>A finger is on it now, and may still become a click.</summary>
    public bool IsHeld => IsPressed && CanInteract;

    /// <summary>Switched on, interactable, and so are all groups above it.</summary>
    public bool CanInteract => IsInteractable && IsActiveAndEnabled && UiGroup.AllowsInteraction(Transform);

    /// <summary>How it shows what state it is in.</summary>
    internal (float Scale, Tint Tint) Appearance =>
        (1 - PressDepth * pressed, IsInteractable || !FadesWhenDisabled ? Tint.White : disabledTint);

    // One that does not answer just now gives way all the same: the finger has been felt.
    bool IsPressed => holder is { IsDown: true, CanClick: true };

    public virtual void OnPointerDown(PointerEvent pointer) => holder = pointer;

    public virtual void OnPointerUp(PointerEvent pointer) => EndPress(pointer);

    public virtual void OnPointerExit(PointerEvent pointer) => EndPress(pointer);

    // The copy of a pressed one is not pressed.
    protected override void OnCreated() => (holder, pressed, speed) = (null, 0, 0);

    // Also while play stands still.
    protected override void OnUpdate()
    {
        float target = IsPressed ? 1 : 0;
        if (pressed == target && speed == 0) return;
        speed += ((target - pressed) * SpringStiffness - speed * SpringDamping) * Time.UnscaledDelta;
        pressed += speed * Time.UnscaledDelta;
        if (MathF.Abs(pressed - target) < .002f && MathF.Abs(speed) < .05f)
        {
            pressed = target;
            speed = 0;
        }
    }

    protected override void OnDisabled() => (holder, pressed, speed) = (null, 0, 0);

    // Another finger may still hold it.
    void EndPress(PointerEvent pointer)
    {
        if (holder == pointer) holder = null;
    }
}
