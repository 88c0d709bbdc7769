namespace Toybox;

/// <summary>
/// Draws a pressed object at the pointer while the touch may still be a tap, so that it follows the finger immediately. Only affects
/// rendering. After a tap, the object springs back.
/// </summary>
/// <param name="follower">Component of the dragged object.</param>
sealed class DragPreview(PointerEvent pointer, SceneObject dragged, IFollowsPointer follower)
{
    /// <summary>Time in which the preview fades out when the touch has turned out to be a tap or a drag, in seconds.</summary>
    const float FadeSeconds = .15f;

    /// <summary>Remaining distance at which an object has caught up with the pointer, as a fraction of the pointer's movement.</summary>
    const float MaxLag = .25f;

    // Offset from the pointer to the object when the touch was last undecided, in pixels.
    Vector2 grip = pointer.GrabOffset;

    // Screen position at which the pointer holds the object, in pixels.
    Vector2 heldPosition;

    double decisionTime = Time.UnscaledNow;
    bool hasCaughtUp;

    bool IsHeld => pointer.IsDown && pointer.Dragged == dragged;

    // The object may have become untouchable in the meantime.
    bool IsUndecided => IsHeld && !pointer.IsDragging && follower.FollowsPointer;

    // Strength of the preview: 1 while the touch is undecided, then falling to 0.
    float Strength => hasCaughtUp ? 0 : 1 - MathF.Pow((float)(Time.UnscaledNow - decisionTime) / FadeSeconds, 3);

    /// <summary>
    /// Starts the preview for a new press. Has no effect if the pressed object does not follow the pointer, or already follows another one.
    /// </summary>
    public static void Begin(PointerEvent pointer)
    {
        if (pointer.Dragged is not { } dragged || !PointerListeners.CanBeDragged(dragged) || IsHeldByAnother(pointer, dragged)) return;
        if (PointerListeners.FindFollower(dragged) is not { } follower) return;
        var preview = new DragPreview(pointer, dragged, follower);
        new VisualTweener(VisualEffect.DragPreview, dragged.Transform, float.MaxValue, (transform, _) => preview.Apply(transform))
            .While(() => preview.Strength > 0);
    }

    static bool IsHeldByAnother(PointerEvent pointer, SceneObject dragged)
    {
        foreach (var other in PressedPointers.All)
            if (other != pointer && other.Dragged == dragged) return true;
        return false;
    }

    // Once the touch is decided, the object moves smoothly to its actual place: after a tap, or if the drag leaves it on its seat at first.
    void Apply(Transform transform)
    {
        if (Strength <= 0 || (dragged.Scene.MainCamera ?? Camera.Main) is not { } camera) return;
        var actualPosition = camera.ToScreen(transform.Position).AsVector2();
        if (IsUndecided)
        {
            decisionTime = Time.UnscaledNow;
            grip = actualPosition - pointer.PressPosition;
        }
        if (IsHeld) heldPosition = pointer.Position + grip;
        float maxDistance = MaxLag * Vector2.Distance(pointer.Position, pointer.PressPosition);
        hasCaughtUp = pointer.IsDragging && Vector2.Distance(actualPosition, heldPosition) < maxDistance;
        // A tapped object may already be on its way to another place, and must not be held back.
        var offset = pointer.MayBeTap ? pointer.Position - pointer.PressPosition : heldPosition - actualPosition;
        Move(transform, Strength * offset, camera);
    }

    void Move(Transform transform, Vector2 pixels, Camera camera)
    {
        var position = transform.Position;
        var target = camera.FromScreen(camera.ToScreen(position) + new Vector3(pixels, 0));
        var clamped = follower.ClampDragPosition(target);
        // An object outside its drag area, for example on a seat below the floor, moves no further away from it.
        transform.Position = Vector3.Clamp(position, Vector3.Min(target, clamped), Vector3.Max(target, clamped));
    }
}
