namespace Toybox;

/// <summary>
/// Scroll view for content that is larger than the visible area. Other code can call its pointer methods, to scroll with a pointer that has
/// pressed another object.
/// </summary>
public class UiScrollView : Component, IPointerDown, IDragBegin, IDrag, IDragEnd
{
    readonly ScrollDrag drag = new();
    readonly ScrollMotion motion = new();

    // Scroll position when the Scrolled event was last raised.
    Vector2? reportedFraction;

    /// <summary>Scrollable content. Must be a descendant of the scroll view.</summary>
    public UiRect? Content { get; set; }

    /// <summary>Visible area. Defaults to the rectangle of the scroll view itself.</summary>
    public UiRect Viewport { get => field.AliveOrNull() ?? Object.GetOrAdd<UiRect>(); set; } = null!;

    public bool IsHorizontal { get; set; }

    public bool IsVertical { get; set; } = true;

    public UiScrollMode ScrollMode { get; set; }

    /// <summary>Time for overscrolled content to spring back, in seconds.</summary>
    public float SpringSeconds { get => motion.SpringSeconds; set => motion.SpringSeconds = value; }

    /// <summary>Whether the content keeps scrolling after it has been released.</summary>
    public bool HasInertia { get => motion.HasInertia; set => motion.HasInertia = value; }

    /// <summary>Scroll velocity, in units per second.</summary>
    public Vector2 Velocity { get => motion.Velocity; set => motion.Velocity = value; }

    public bool IsDragged => drag.IsActive;

    /// <summary>Raised when the content has moved. The argument is the new <see cref="ScrollFraction"/>.</summary>
    public event Action<Vector2>? Scrolled;

    /// <summary>
    /// Normalised scroll position: 0 is the left or bottom end, 1 the right or top end. Outside this range while the content is
    /// overscrolled.
    /// </summary>
    public Vector2 ScrollFraction
    {
        get => Content.IsAlive() ? ScrollExtent.Measure(Content, Viewport).Fraction : Vector2.Zero;
        set
        {
            if (!Content.IsAlive()) return;
            Move(Content, ScrollExtent.Measure(Content, Viewport).GetMovementTo(value));
            Velocity = Vector2.Zero;
        }
    }

    public virtual void OnPointerDown(PointerEvent pointer) => Velocity = Vector2.Zero;

    public virtual void OnDragBegin(PointerEvent pointer)
    {
        if (!IsActiveAndEnabled || !Content.IsAlive()) return;
        pointer.CanClick = false;
        drag.Begin(pointer, Viewport, Content);
        motion.BeginDrag(Content.AnchoredPosition);
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!IsDragged || !Content.IsAlive()) return;
        if (drag.TrackMovement(pointer, Viewport, Content) is { } movement) Move(Content, LimitDrag(Content, movement));
    }

    public virtual void OnDragEnd(PointerEvent pointer) => drag.End(pointer);

    /// <summary>Ends all drags and stops the movement of the content.</summary>
    public void Stop()
    {
        drag.EndAll();
        Velocity = Vector2.Zero;
    }

    protected override void OnDisabled() => Stop();

    // Uses unscaled time, so that the content can also be scrolled while the game is paused.
    protected override void OnLateUpdate()
    {
        float seconds = Time.UnscaledDelta;
        if (!Content.IsAlive() || seconds <= 0) return;
        if (IsDragged) motion.Measure(Content.AnchoredPosition, seconds);
        else Glide(Content, seconds);
        NotifyScrolled();
    }

    // Returns the movement of the content for a movement of the pointer, which can drag it beyond its edge.
    Vector2 LimitDrag(UiRect content, Vector2 movement)
    {
        if (ScrollMode == UiScrollMode.Unrestricted) return movement;
        var correction = GetOverscrollCorrection(content, movement);
        var clampedMovement = movement + correction;
        return ScrollMode == UiScrollMode.Clamped ? clampedMovement : clampedMovement - GetElasticOvershoot(correction);
    }

    // Moves the released content: applies inertia, and springs back from beyond the edge.
    void Glide(UiRect content, float seconds)
    {
        var correction = ScrollMode == UiScrollMode.Unrestricted ? Vector2.Zero : GetOverscrollCorrection(content, Vector2.Zero);
        if (correction == Vector2.Zero && IsTouched()) Velocity = Vector2.Zero;
        if (correction == Vector2.Zero && Velocity == Vector2.Zero) return;
        var movement = motion.Advance(ScrollMode == UiScrollMode.Elastic ? correction : Vector2.Zero, seconds);
        Move(content, ScrollMode == UiScrollMode.Clamped ? movement + GetOverscrollCorrection(content, movement) : movement);
    }

    // Whether a pointer touches the content, which stops its inertia. Includes pointers that have pressed a button in the content.
    bool IsTouched()
    {
        for (int i = 0; i < Pointers.Fingers.Count; i++)
            if (Pointers.Fingers[i].Dragged == Object) return true;
        return false;
    }

    void Move(UiRect content, Vector2 movement)
    {
        var possibleMovement = KeepScrollableAxes(movement);
        if (possibleMovement != Vector2.Zero) content.AnchoredPosition += possibleMovement;
    }

    // Returns the offset that moves the content back to its edge after a movement, only along the axes that can be scrolled.
    Vector2 GetOverscrollCorrection(UiRect content, Vector2 movement) =>
        KeepScrollableAxes(ScrollExtent.Measure(content, Viewport).GetCorrection(movement));

    Vector2 KeepScrollableAxes(Vector2 offset) => new(IsHorizontal ? offset.X : 0, IsVertical ? offset.Y : 0);

    Vector2 GetElasticOvershoot(Vector2 correction) =>
        new(ScrollPhysics.Dampen(correction.X, Viewport.Width), ScrollPhysics.Dampen(correction.Y, Viewport.Height));

    void NotifyScrolled()
    {
        if (Scrolled is null) return;
        var fraction = ScrollFraction;
        if (fraction == reportedFraction) return;
        reportedFraction = fraction;
        try { Scrolled(fraction); }
        catch (Exception error) { Log.Exception(error, this); }
    }
}
