namespace Toybox.Toys.Household;

/// <summary>Tilt of a rocking horse that the player drags. Create a new instance for each drag.</summary>
/// <param name="angle">Initial tilt, in degrees. Dragging to the right increases it.</param>
/// <example section="Vehicles and rides" seen="PlayHouse/Playroom">Create one for each drag. Animations: `RockingClips`</example>
public sealed class AngleDrag(float angle, float min, float max)
{
    /// <summary>How far the rocking horse tilts for a drag over the full height of the screen, in degrees.</summary>
    const float DegreesPerScreenHeight = 150;

    /// <summary>Distance that the finger must move back to count as a change of direction, as a fraction of the screen's height.</summary>
    const float ReversalThreshold = .01f;

    float distanceBack;

    /// <summary>Current tilt of the rocking horse in degrees, between the minimum and the maximum.</summary>
    public float Angle { get; private set; } = angle;

    /// <summary>
    /// Direction in which the player drags the rocking horse: 1 for right, -1 for left, or 0 before the finger has moved.
    /// </summary>
    public int Direction { get; set; }

    /// <summary>
    /// Tilts the rocking horse by a horizontal movement of the finger. Returns whether the direction of the drag has changed.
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
