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

    // Displayed movement of the object, in pixels.
    Vector2 movement;

    // Actual place of the object when the touch was last undecided. Relative to its parent, because it may ride on a vehicle.
    (Transform? Parent, Vector3 LocalPosition) restPlace;

    double decisionTime = Time.UnscaledNow;

    bool IsHeld => pointer.IsDown && pointer.Dragged == dragged;

    // The object may have become untouchable in the meantime.
    bool IsUndecided => IsHeld && !pointer.IsDragging && follower.FollowsPointer;

    // Strength of the preview: 1 while the touch is undecided, then falling to 0.
    float Strength => 1 - MathF.Pow((float)(Time.UnscaledNow - decisionTime) / FadeSeconds, 3);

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

    void Apply(Transform transform)
    {
        if ((dragged.Scene.MainCamera ?? Camera.Main) is not { } camera) return;
        if (IsUndecided)
        {
            decisionTime = Time.UnscaledNow;
            restPlace = (transform.Parent, transform.LocalPosition);
        }
        if (IsHeld) movement = pointer.Position - pointer.PressPosition;
        if (pointer.IsDragging && HasLeftRestPlace(transform.Position, camera)) movement = default;
        if (movement != default && Strength > 0) transform.Position = Displace(transform.Position, Strength * movement, camera);
    }

    // Whether the drag has moved the object itself. An object that snaps to its seat only moves a little at first.
    bool HasLeftRestPlace(Vector3 position, Camera camera)
    {
        const float MinFraction = .25f;
        var (parent, localPosition) = restPlace;
        var rest = parent.AliveOrNull()?.PointToWorld(localPosition) ?? localPosition;
        var moved = (camera.ToScreen(position) - camera.ToScreen(rest)).AsVector2();
        return moved.Length() >= MinFraction * movement.Length();
    }

    Vector3 Displace(Vector3 position, Vector2 pixels, Camera camera)
    {
        var target = camera.FromScreen(camera.ToScreen(position) + new Vector3(pixels, 0));
        var clamped = follower.ClampDragPosition(target);
        // An object outside its drag area, for example on a seat below the floor, moves no further away from it.
        return Vector3.Clamp(position, Vector3.Min(target, clamped), Vector3.Max(target, clamped));
    }
}
