namespace Mobbi;

/// <summary>Swipe gesture in one of four directions.</summary>
/// <param name="Length">Distance that the pointer has moved in this direction, in pixels.</param>
readonly record struct Swipe(MobbiTouchInputType Direction, float Length)
{
    /// <summary>Returns the swipe in the direction closest to that of a pointer movement, in pixels.</summary>
    public static Swipe FromMovement(Vector2 movement)
    {
        Vector2 distance = Vector2.Abs(movement);
        bool isVertical = distance.Y > distance.X;
        return isVertical
            ? new(movement.Y > 0 ? MobbiTouchInputType.SwipeUp : MobbiTouchInputType.SwipeDown, distance.Y)
            : new(movement.X > 0 ? MobbiTouchInputType.SwipeRight : MobbiTouchInputType.SwipeLeft, distance.X);
    }
}
