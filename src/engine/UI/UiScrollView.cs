namespace Toybox;

/// <summary>
/// Scroll view for content that is larger than the visible area. Other code can also call the pointer methods, to scroll with a pointer
/// that has pressed another object.
/// </summary>
public class UiScrollView : Component, IPointerDown, IDragBegin, IDrag, IDragEnd
{
    // Fraction of the velocity that remains after one second of inertia.
    const float SpeedRetention = .135f;

    // Resistance when the content is dragged beyond its edge.
    const float Resistance = .55f;

    // Speed at which the measured velocity follows that of the pointer, per second.
    const float VelocityResponse = 10;

    // Speed below which the content stops, in units per second.
    const float MinSpeed = 1;

    // Bit mask of the pointers that drag the content.
    int draggingPointers;

    // The pointer that the content follows, and the start positions of both.
    PointerEvent? leader;
    Vector2 pointerStartPosition;
    Vector2 contentStartPosition;

    // Position of the content in the last frame.
    Vector2 lastPosition;

    Vector2 velocity;

    // Scroll position when the Scrolled event was last raised.
    Vector2? reportedFraction;

    /// <summary>Rectangle that is scrolled. Must be a descendant of the scroll view.</summary>
    public UiRect? Content { get; set; }

    /// <summary>Visible area. By default, the rectangle of the scroll view itself.</summary>
    public UiRect Viewport { get => field.AliveOrNull() ?? Object.GetOrAdd<UiRect>(); set; } = null!;

    public bool IsHorizontal { get; set; }

    public bool IsVertical { get; set; } = true;

    public UiScrollMode ScrollMode { get; set; }

    /// <summary>Time that the content takes to spring back after it was scrolled past its edge, in seconds.</summary>
    public float SpringSeconds { get; set; } = .1f;

    /// <summary>Whether the content keeps moving after it has been released.</summary>
    public bool HasInertia { get; set; } = true;

    /// <summary>Velocity of the content, in units per second.</summary>
    public Vector2 Velocity
    {
        get => velocity;
        set => velocity = value;
    }

    public bool IsDragged => draggingPointers != 0;

    // Whether a pointer touches the content, which stops its inertia. Includes pointers that have pressed a button in the content.
    bool IsTouched
    {
        get
        {
            for (int i = 0; i < Pointers.Fingers.Count; i++)
            {
                if (Pointers.Fingers[i].Dragged == Object) return true;
            }
            return false;
        }
    }

    /// <summary>Raised when the content has moved. The argument is the new <see cref="ScrollFraction"/>.</summary>
    public event Action<Vector2>? Scrolled;

    /// <summary>
    /// Normalised scroll position: 0 is the left or bottom end, 1 the right or top end. Lies outside this range while the content is pulled
    /// past its end (overscroll).
    /// </summary>
    public Vector2 ScrollFraction
    {
        get => Content.IsAlive() ? GetExtent().Fraction : Vector2.Zero;
        set
        {
            if (!Content.IsAlive()) return;
            MoveBy(GetExtent().GetMovementTo(value));
            velocity = Vector2.Zero;
        }
    }

    public virtual void OnPointerDown(PointerEvent pointer) => velocity = Vector2.Zero;

    public virtual void OnDragBegin(PointerEvent pointer)
    {
        if (!IsActiveAndEnabled || !Content.IsAlive()) return;
        pointer.CanClick = false;
        draggingPointers |= GetPointerMask(pointer);
        Follow(pointer, pointer.Position);
        lastPosition = contentStartPosition;
    }

    static int GetPointerMask(PointerEvent pointer) => 1 << pointer.Id;

    /// <summary>Makes the content follow a pointer.</summary>
    /// <param name="from">Initial screen position, from which the movement of the pointer is measured.</param>
    void Follow(PointerEvent pointer, Vector2 from)
    {
        leader = pointer;
        pointerStartPosition = Viewport.PixelToLocal(from) ?? default;
        contentStartPosition = Content!.AnchoredPosition;
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!IsDragged || !Content.IsAlive() || Viewport.PixelToLocal(pointer.Position) is not { } position) return;
        if (pointer != leader && !TryTakeLead(pointer)) return;
        var movement = contentStartPosition + position - pointerStartPosition - Content.AnchoredPosition;
        var correction = GetOverscrollCorrection(movement);
        MoveBy(ScrollMode switch
        {
            UiScrollMode.Unrestricted => movement,
            UiScrollMode.Clamped => movement + correction,
            _ => movement + correction - GetElasticOvershoot(correction),
        });
    }

    // Lets the content follow another pointer. Returns false if that pointer does not move, or the leading one does.
    bool TryTakeLead(PointerEvent pointer)
    {
        bool isLeaderMoving = leader is not null && leader.Delta != Vector2.Zero;
        if (pointer.Delta == Vector2.Zero || isLeaderMoving) return false;
        Follow(pointer, pointer.Position - pointer.Delta);
        return true;
    }

    Vector2 GetElasticOvershoot(Vector2 correction)
    {
        var view = Viewport.Size;
        return new(Dampen(correction.X, view.X), Dampen(correction.Y, view.Y));

        // Reduces the movement beyond the edge: the farther the content has been dragged, the less it follows the pointer.
        static float Dampen(float overscroll, float view) =>
            (1 - 1 / (MathF.Abs(overscroll) * Resistance / MathF.Max(view, 1) + 1)) * view * MathF.Sign(overscroll);
    }

    public virtual void OnDragEnd(PointerEvent pointer)
    {
        // If a pointer did not begin a drag itself, it ends the drags of all pointers.
        bool isDragging = (draggingPointers & GetPointerMask(pointer)) != 0;
        draggingPointers = isDragging ? draggingPointers & ~GetPointerMask(pointer) : 0;
        if (pointer == leader) leader = null;
    }

    /// <summary>Ends all drags and stops the movement of the content.</summary>
    public void Stop()
    {
        draggingPointers = 0;
        velocity = Vector2.Zero;
    }

    protected override void OnDisabled() => Stop();

    // Uses unscaled time, so that the content can also be scrolled while the game is paused.
    protected override void OnLateUpdate()
    {
        if (!Content.IsAlive()) return;
        float seconds = Time.UnscaledDelta;
        if (seconds <= 0) return;
        if (IsDragged)
        {
            var position = Content.AnchoredPosition;
            if (HasInertia)
                velocity = Vector2.Lerp(velocity, (position - lastPosition) / seconds, MathF.Min(seconds * VelocityResponse, 1));
            lastPosition = position;
        }
        else Glide(seconds);
        NotifyScrolled();
    }

    void NotifyScrolled()
    {
        if (Scrolled is null) return;
        var fraction = ScrollFraction;
        if (fraction == reportedFraction) return;
        reportedFraction = fraction;
        try { Scrolled(fraction); }
        catch (Exception error) { Log.Exception(error, this); }
    }

    // Moves the released content: applies inertia, and springs back from beyond the edge.
    void Glide(float seconds)
    {
        var correction = ScrollMode == UiScrollMode.Unrestricted ? Vector2.Zero : GetOverscrollCorrection(Vector2.Zero);
        if (correction == Vector2.Zero && IsTouched) velocity = Vector2.Zero;
        if (correction == Vector2.Zero && velocity == Vector2.Zero) return;
        float x = GlideAlongAxis(correction.X, ref velocity.X, seconds);
        float y = GlideAlongAxis(correction.Y, ref velocity.Y, seconds);
        var movement = new Vector2(x, y);
        MoveBy(ScrollMode == UiScrollMode.Clamped ? movement + GetOverscrollCorrection(movement) : movement);
    }

    // Returns the movement of the released content along one axis.
    float GlideAlongAxis(float correction, ref float speed, float seconds) => correction != 0 && ScrollMode == UiScrollMode.Elastic
        ? SpringBack(correction, ref speed, seconds)
        : Coast(ref speed, seconds);

    float SpringBack(float correction, ref float speed, float seconds)
    {
        // Distance from the edge at which the content jumps to it.
        const float SettledDistance = .05f;
        float movement = Smooth.Damp(0, correction, ref speed, SpringSeconds, seconds);
        bool isStillMoving = MathF.Abs(correction - movement) > SettledDistance || MathF.Abs(speed) > MinSpeed;
        if (isStillMoving) return movement;
        speed = 0;
        return correction;
    }

    float Coast(ref float speed, float seconds)
    {
        speed = HasInertia ? speed * MathF.Pow(SpeedRetention, seconds) : 0;
        if (MathF.Abs(speed) < MinSpeed) speed = 0;
        return speed * seconds;
    }

    void MoveBy(Vector2 movement)
    {
        if (!IsHorizontal) movement.X = 0;
        if (!IsVertical) movement.Y = 0;
        if (movement != Vector2.Zero) Content!.AnchoredPosition += movement;
    }

    // Returns the offset that moves the content back to its edge after a movement, only along the axes that can be scrolled.
    Vector2 GetOverscrollCorrection(Vector2 movement)
    {
        var correction = GetExtent().GetCorrection(movement);
        return new(IsHorizontal ? correction.X : 0, IsVertical ? correction.Y : 0);
    }

    // Returns the bounds of the content and the viewport. Content that is smaller than the viewport is treated as equally large.
    ScrollExtent GetExtent()
    {
        var toView = Content!.Transform.LocalToWorld * Viewport.Transform.WorldToLocal;
        Vector2 a = Vector2.Transform(Content.Area.Min, toView);
        Vector2 b = Vector2.Transform(Content.Area.Max, toView);
        var min = Vector2.Min(a, b);
        var max = Vector2.Max(a, b);
        var missing = Vector2.Max(Viewport.Size - (max - min), Vector2.Zero);
        var area = new UiArea(min - missing * Content.Pivot, max + missing * (Vector2.One - Content.Pivot));
        return new(area, Viewport.Area);
    }
}
