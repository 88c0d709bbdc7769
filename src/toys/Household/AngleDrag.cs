namespace Toybox.Toys.Household;

/// <summary>Tilt angle that the player controls by dragging horizontally, for example to tilt a rocking horse.</summary>
/// <param name="angle">Initial angle, in degrees. Dragging to the right increases it.</param>
/// <example section="Vehicles and rides" seen="PlayHouse/Playroom">One instance for each drag. Animations: `RockingClips`</example>
public sealed class AngleDrag(float angle, float min, float max)
{
    /// <summary>Change in angle for a drag as long as the screen height, in degrees.</summary>
    const float DegreesPerScreenHeight = 150;

    /// <summary>Minimum distance that the finger must move back for a change of direction, as a fraction of the screen height.</summary>
    const float ReversalThreshold = .01f;

    float distanceBack;

    /// <summary>Current tilt angle in degrees, clamped to the minimum and maximum.</summary>
    public float Angle { get; private set; } = angle;

    /// <summary>Direction of the drag: 1 for right, -1 for left, or 0 before the finger has moved.</summary>
    public int Direction { get; set; }

    /// <summary>Updates the angle after a horizontal movement of the finger. Returns true if the drag has changed direction.</summary>
    /// <param name="pixels">Horizontal movement of the finger in pixels, positive to the right.</param>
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
