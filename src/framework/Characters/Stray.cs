namespace Mobbi;

/// <summary>Figure or object that is off the screen because the window was resized.</summary>
sealed class Stray(Component item)
{
    /// <summary>
    /// How far inside the left and right screen edges the centre of a figure or object must be to count as on screen, in units.
    /// </summary>
    const float ScreenMargin = .25f;

    /// <summary>Distance that an object must have moved between two checks to count as moving, in units.</summary>
    const float MinMovement = .05f;

    /// <summary>
    /// Minimum distance that a figure must have moved since the screen was resized to count as having walked off the screen by itself, in
    /// units.
    /// </summary>
    const float MinLeavingDistance = 2;

    readonly Vector3 initialPosition = item.Transform.Position;
    Vector3 lastPosition = item.Transform.Position;

    public Component Item => item;

    /// <summary>
    /// Whether the figure or object no longer needs to be brought back: it is visible again, has left the screen by itself, or is inactive.
    /// </summary>
    public bool HasReturnedOrLeft
    {
        get
        {
            if (!item.IsActiveAndEnabled || IsOnScreen(item)) return true;
            float distanceMovedAway = GetOffscreenDistance(item, item.Transform.Position) - GetOffscreenDistance(item, initialPosition);
            return distanceMovedAway > MinLeavingDistance;
        }
    }

    /// <summary>Whether the item has moved since its position was last remembered.</summary>
    public bool HasMoved => Vector3.Distance(lastPosition, item.Transform.Position) > MinMovement;

    public void RememberPosition() => lastPosition = item.Transform.Position;

    /// <summary>Whether the centre of a figure or object is on the screen. Only its horizontal position is checked.</summary>
    /// <param name="margin">Minimum distance from the left and right screen edges, in units.</param>
    public static bool IsOnScreen(Component item, float margin = ScreenMargin) =>
        GetOffscreenDistance(item, item.Transform.Position, margin) == 0;

    static float GetOffscreenDistance(Component item, Vector3 position, float margin = ScreenMargin) =>
        MathF.Abs(Camera.GetCameraOf(item).ClampToView(position, margin).X - position.X);
}
