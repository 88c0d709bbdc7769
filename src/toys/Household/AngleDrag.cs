namespace Toybox.Toys.Household;

/// <summary>Tilt angle that the player changes by a horizontal drag, for example of a rocking horse.</summary>
/// <param name="angle">Initial angle, in degrees. Dragging to the right increases it.</param>
/// <example section="Vehicles and rides" seen="PlayHouse/Playroom">One instance for each drag. Animations: `RockingClips`</example>
public sealed class AngleDrag(float angle, float min, float max)
{
    /// <summary>Change of the angle for a drag as long as the screen is high, in degrees.</summary>
    const float DegreesPerScreenHeight = 150;

    /// <summary>Distance that the finger must move back to count as a change of direction, as a fraction of the screen's height.</summary>
    const float ReversalThreshold = .01f;

    float distanceBack;

    /// <summary>Current angle in degrees, between the minimum and the maximum.</summary>
    public float Angle { get; private set; } = angle;

    /// <summary>Direction of the drag: 1 for right, -1 for left, or 0 before the finger has moved.</summary>
    public int Direction { get; set; }

    /// <summary>
    /// Changes the angle by a horizontal movement of the finger. Returns whether the direction of the drag has changed.
    /// </summary>
    /// <param name="pixels">Distance that the finger has moved to the right, in pixels.</param>
    public bool MoveAndCheckReversal(float pixels)
    {
        float movement = pixels / Screen.Height;
        Angle = Math.Clamp(Angle + movement * DegreesPerScreenHeight, min, max);
        distanceBack = movement * Direction > 0 ? 0 : distanceBack + movement;
        if (MathF.Abs(distanceBack) < ReversalThreshold) return false;
        Direction = MathF.Sign(distanceBack);
        distanceBack = 0;
        return true;
    }
}
