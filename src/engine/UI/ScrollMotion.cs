namespace Toybox;

/// <summary>
/// Scroll motion of a view's content. Measures the velocity during a drag. After the release, applies inertia and springs back from an
/// overscroll.
/// </summary>
sealed class ScrollMotion
{
    // Speed at which the measured velocity follows that of the content, per second.
    const float VelocityResponse = 10;

    Vector2 velocity;

    // Position of the content in the last frame.
    Vector2 lastPosition;

    /// <summary>Scroll velocity, in units per second.</summary>
    public Vector2 Velocity { get => velocity; set => velocity = value; }

    /// <inheritdoc cref="UiScrollView.HasInertia"/>
    public bool HasInertia { get; set; } = true;

    /// <inheritdoc cref="UiScrollView.SpringSeconds"/>
    public float SpringSeconds { get; set; } = .1f;

    /// <summary>Starts measuring the velocity of the dragged content.</summary>
    public void BeginDrag(Vector2 position) => lastPosition = position;

    /// <summary>Updates the velocity from the position of the dragged content. Must be called once per frame.</summary>
    public void Measure(Vector2 position, float seconds)
    {
        if (HasInertia) velocity = Vector2.Lerp(velocity, (position - lastPosition) / seconds, MathF.Min(seconds * VelocityResponse, 1));
        lastPosition = position;
    }

    /// <summary>Returns the movement of the released content in one time step.</summary>
    /// <param name="edgeOffset">Offset back to the edge for each overscrolled axis, otherwise 0.</param>
    public Vector2 Advance(Vector2 edgeOffset, float seconds)
    {
        float x = AdvanceAxis(edgeOffset.X, ref velocity.X, seconds);
        float y = AdvanceAxis(edgeOffset.Y, ref velocity.Y, seconds);
        return new(x, y);
    }

    float AdvanceAxis(float edgeOffset, ref float speed, float seconds)
    {
        if (edgeOffset != 0) return ScrollPhysics.SpringBack(edgeOffset, ref speed, SpringSeconds, seconds);
        if (!HasInertia) speed = 0;
        return ScrollPhysics.Coast(ref speed, seconds);
    }
}
