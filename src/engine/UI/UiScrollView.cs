namespace Toybox;

/// <summary>
/// Lets a finger move a content that is larger than its view. Derive from it to take part in drags; whoever wants to lead it calls the same
/// methods with any finger.
/// </summary>
public class UiScrollView : Component, IPointerDown, IDragBegin, IDrag, IDragEnd
{
    // The share of its speed that a content keeps in a second, and how it resists beyond its edge.
    const float SpeedRetention = .135f;
    const float Resistance = .55f;

    // A bit for each finger that drags it. One of them leads.
    int fingerBits;
    PointerEvent? leader;
    Vector2 pressedAt;
    Vector2 contentAtPress;
    Vector2 last;
    Vector2 velocity;
    float lastState = -1;

    /// <summary>What moves. It hangs below the view.</summary>
    public UiRect? Content { get; set; }

    /// <summary>What the content is seen through; its own rectangle if nothing else is set.</summary>
    public UiRect Viewport { get => field.OrNull() ?? Object.GetOrAdd<UiRect>(); set; } = null!;

    public bool IsHorizontal { get; set; }

    public bool IsVertical { get; set; } = true;

    public UiScrollMode ScrollMode { get; set; }

    /// <summary>Seconds that it takes to spring back from beyond the edge.</summary>
    public float SpringTime { get; set; } = .1f;

    /// <summary>Glides on when the finger leaves.</summary>
    public bool HasInertia { get; set; } = true;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity
    {
        get => velocity;
        set => velocity = value;
    }

    public bool IsDragged => fingerBits != 0;

    // A finger rests on it, perhaps on a button that it holds.
    bool IsTouched
    {
        get
        {
            for (int i = 0; i < Pointers.Fingers.Count; i++)
                if (Pointers.Fingers[i].Dragged == Object) return true;
            return false;
        }
    }

    /// <summary>Raised when the content has moved, with the new <see cref="Position"/>.</summary>
    public event Action<Vector2>? Moved;

    /// <summary>
    /// Which part is seen: 0 is the left or lower end, 1 the right or upper one. Beyond its edges it leaves 0..1.
    /// </summary>
    public Vector2 Position
    {
        get
        {
            if (!Content.IsAlive()) return Vector2.Zero;
            var content = Bounds();
            var view = Viewport.Area;
            return new(Share(view.Min.X - content.Min.X, content.Width - view.Width),
                Share(view.Min.Y - content.Min.Y, content.Height - view.Height));

            static float Share(float hidden, float all) => all > .01f ? hidden / all : hidden > 0 ? 1 : 0;
        }
        set
        {
            if (!Content.IsAlive()) return;
            var content = Bounds();
            var view = Viewport.Area;
            var hidden = Vector2.Max(content.Size - view.Size, Vector2.Zero);
            MoveBy(view.Min - value * hidden - content.Min);
            velocity = Vector2.Zero;
        }
    }

    public virtual void OnPointerDown(PointerEvent pointer) => velocity = Vector2.Zero;

    public virtual void OnDragBegin(PointerEvent pointer)
    {
        if (!IsActiveAndEnabled || !Content.IsAlive()) return;
        pointer.CanClick = false;
        fingerBits |= BitOf(pointer);
        Follow(pointer, pointer.Position);
        last = contentAtPress;
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!IsDragged || !Content.IsAlive() || Viewport.ToLocal(pointer.Position) is not { } now) return;
        if (pointer != leader)
        {
            // As long as that one moves, others only go along.
            if (pointer.Delta == Vector2.Zero || leader is not null && leader.Delta != Vector2.Zero) return;
            Follow(pointer, pointer.Position - pointer.Delta);
        }
        var wanted = contentAtPress + now - pressedAt - Content.AnchoredPosition;
        var beyond = Overscroll(wanted);
        var view = Viewport.Size;
        MoveBy(ScrollMode switch
        {
            UiScrollMode.Unrestricted => wanted,
            UiScrollMode.Clamped => wanted + beyond,
            _ => wanted + beyond - new Vector2(Give(beyond.X, view.X), Give(beyond.Y, view.Y)),
        });

        // The further out, the less it follows.
        static float Give(float beyond, float view) =>
            (1 - 1 / (MathF.Abs(beyond) * Resistance / MathF.Max(view, 1) + 1)) * view * MathF.Sign(beyond);
    }

    public virtual void OnDragEnd(PointerEvent pointer)
    {
        // Whoever ends what another has begun ends it all.
        fingerBits = (fingerBits & BitOf(pointer)) != 0 ? fingerBits & ~BitOf(pointer) : 0;
        if (pointer == leader) leader = null;
    }

    /// <summary>Ends a drag and the glide, without a finger.</summary>
    public void Stop() => (fingerBits, velocity) = (0, Vector2.Zero);

    // Also while play stands still.
    protected override void OnLateUpdate()
    {
        if (!Content.IsAlive()) return;
        float seconds = Time.UnscaledDelta;
        if (seconds <= 0) return;
        if (IsDragged)
        {
            var now = Content.AnchoredPosition;
            if (HasInertia) velocity = Vector2.Lerp(velocity, (now - last) / seconds, MathF.Min(seconds * 10, 1));
            last = now;
        }
        else SpringBack(seconds);
        NotifyScrolled();
    }

    protected override void OnDisabled() => Stop();

    static int BitOf(PointerEvent pointer) => 1 << pointer.Id;

    /// <param name="from">Where the finger takes the content.</param>
    void Follow(PointerEvent pointer, Vector2 from)
    {
        leader = pointer;
        pressedAt = Viewport.ToLocal(from) ?? default;
        contentAtPress = Content!.AnchoredPosition;
    }

    void SpringBack(float seconds)
    {
        var beyond = ScrollMode == UiScrollMode.Unrestricted ? Vector2.Zero : Overscroll(Vector2.Zero);
        if (beyond == Vector2.Zero && IsTouched) velocity = Vector2.Zero;
        if (beyond == Vector2.Zero && velocity == Vector2.Zero) return;
        var offset = new Vector2(SpringBack(beyond.X, ref velocity.X, seconds), SpringBack(beyond.Y, ref velocity.Y, seconds));
        MoveBy(ScrollMode == UiScrollMode.Clamped ? offset + Overscroll(offset) : offset);
    }

    float SpringBack(float beyond, ref float speed, float seconds)
    {
        if (beyond != 0 && ScrollMode == UiScrollMode.Elastic)
        {
            float way = Smooth.Damp(0, beyond, ref speed, SpringTime, seconds);
            if (MathF.Abs(beyond - way) > .05f || MathF.Abs(speed) > 1) return way;
            speed = 0;
            return beyond;
        }
        speed = HasInertia ? speed * MathF.Pow(SpeedRetention, seconds) : 0;
        if (MathF.Abs(speed) < 1) speed = 0;
        return speed * seconds;
    }

    void MoveBy(Vector2 direction)
    {
        if (!IsHorizontal) direction.X = 0;
        if (!IsVertical) direction.Y = 0;
        if (direction != Vector2.Zero) Content!.AnchoredPosition += direction;
    }

    void NotifyScrolled()
    {
        if (Moved is null) return;
        var position = Position;
        float sum = position.X * 7919 + position.Y;
        if (sum == lastState) return;
        lastState = sum;
        try { Moved(position); }
        catch (Exception error) { Log.Exception(error, this); }
    }

    // How far the content would have to come back after such a move to fill the view again.
    Vector2 Overscroll(Vector2 move)
    {
        var content = Bounds();
        var view = Viewport.Area;
        return new(IsHorizontal ? Back(content.Min.X + move.X, content.Max.X + move.X, view.Min.X, view.Max.X) : 0,
            IsVertical ? Back(content.Min.Y + move.Y, content.Max.Y + move.Y, view.Min.Y, view.Max.Y) : 0);

        static float Back(float low, float height, float from, float to) =>
            low > from + .001f ? from - low : height < to - .001f ? to - height : 0;
    }

    // The content as the view sees it. One that is smaller than the view counts as large as it, on the side where its pivot is.
    UiArea Bounds()
    {
        var toView = Content!.Transform.ToWorld * Viewport.Transform.FromWorld;
        Vector2 a = Vector2.Transform(Content.Area.Min, toView);
        Vector2 b = Vector2.Transform(Content.Area.Max, toView);
        var low = Vector2.Min(a, b);
        var high = Vector2.Max(a, b);
        var missing = Vector2.Max(Viewport.Size - (high - low), Vector2.Zero);
        return new(low - missing * Content.Pivot, high + missing * (Vector2.One - Content.Pivot));
    }
}
