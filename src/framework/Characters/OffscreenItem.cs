namespace Mobbi;

/// <summary>Character or object that is off-screen because the window was resized.</summary>
sealed class OffscreenItem(Component item)
{
    /// <summary>Minimum distance from the left and right screen edges for an item to count as on-screen, in units.</summary>
    const float ScreenMargin = .25f;

    /// <summary>Minimum movement between two checks for an item to count as moving, in units.</summary>
    const float MinMovement = .05f;

    /// <summary>Minimum distance that an off-screen item must move farther away to count as leaving by itself, in units.</summary>
    const float MinLeavingDistance = 2;

    readonly Vector3 initialPosition = item.Transform.Position;
    Vector3 lastPosition = item.Transform.Position;

    public Component Item => item;

    /// <summary>
    /// Whether the item no longer has to be brought back: it is on-screen again, has left the screen by itself, or is inactive.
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

    /// <summary>Whether the item has moved since the last call of <see cref="RememberPosition"/>.</summary>
    public bool HasMoved => Vector3.Distance(lastPosition, item.Transform.Position) > MinMovement;

    public void RememberPosition() => lastPosition = item.Transform.Position;

    /// <summary>Whether the centre of a character or object is on-screen horizontally. Its height is ignored.</summary>
    /// <param name="margin">Minimum distance from the left and right screen edges, in units.</param>
    public static bool IsOnScreen(Component item, float margin = ScreenMargin) =>
        GetOffscreenDistance(item, item.Transform.Position, margin) == 0;

    static float GetOffscreenDistance(Component item, Vector3 position, float margin = ScreenMargin) =>
        MathF.Abs(Camera.GetCameraOf(item).ClampToView(position, margin).X - position.X);
}
