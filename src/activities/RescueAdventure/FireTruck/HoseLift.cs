namespace Mobbi.RescueAdventure;

/// <summary>
/// Raises and lowers the arms of a fireman who holds a hose. They move up and down with the pointer, and sink when the player lets go.
/// </summary>
/// <param name="minLift">Minimum height of the arms, from 0 (lowered) to 1 (fully raised).</param>
sealed class HoseLift(HeldNozzle nozzle, float minLift)
{
    /// <summary>
    /// Speed at which the arms rise for each pixel that the pointer moves up in a frame. The unit is the full range of the arms per second.
    /// </summary>
    const float SpeedPerPixel = .2f;

    /// <summary>Speed at which the arms sink after the player lets go. The unit is the full range of the arms per second.</summary>
    const float SinkingSpeed = .75f;

    float lastPointerY;

    public void StartFollowing(PointerEvent pointer) => lastPointerY = pointer.Position.Y;

    /// <summary>Moves the arms by one frame.</summary>
    /// <param name="pointer">Pointer that the arms follow, or null if the player has let go.</param>
    public void Update(PointerEvent? pointer)
    {
        float lift = nozzle.Lift;
        if (pointer is null) lift -= SinkingSpeed * Time.Delta;
        else
        {
            lift += (pointer.Position.Y - lastPointerY) * Time.Delta * SpeedPerPixel;
            lastPointerY = pointer.Position.Y;
        }
        nozzle.Lift = Math.Clamp(lift, minLift, 1);
    }
}
