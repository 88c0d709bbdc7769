namespace Mobbi;

/// <summary>Figure or object that is off the screen because the window was resized.</summary>
sealed class OffscreenItem(Component item)
{
    /// <summary>Minimum distance of a figure or object from the left and right screen edges to count as on screen, in units.</summary>
    const float ScreenMargin = .25f;

    /// <summary>Movement threshold above which an object is considered moving, in units between two checks.</summary>
    const float MinMovement = .05f;

    /// <summary>Distance that a figure must have moved further off the screen to be considered as leaving by itself, in units.</summary>
    const float MinLeavingDistance = 2;

    readonly Vector3 initialPosition = item.Transform.Position;
    Vector3 lastPosition = item.Transform.Position;

    public Component Item => item;

    /// <summary>
    /// Whether the figure or object needs no recovery any more: it is on the screen again, has walked off the screen by itself, or is
    /// inactive.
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
