namespace Mobbi.RescueAdventure;

/// <summary>
/// Raises and lowers a fireman's arms with the hose. They follow the pointer up and down, and sink when the player lets go.
/// </summary>
/// <param name="minLift">Minimum height of the arms, from 0 (lowered) to 1 (fully raised).</param>
sealed class HoseLift(HeldNozzle nozzle, float minLift)
{
    /// <summary>Speed of the arms per pixel of pointer movement in a frame. Measured in full ranges of the arms per second.</summary>
    const float SpeedPerPixel = .2f;

    /// <summary>Speed of the arms when they sink after the release. Measured in full ranges of the arms per second.</summary>
    const float SinkingSpeed = .75f;

    float lastPointerY;

    public void StartFollowing(PointerEvent pointer) => lastPointerY = pointer.Position.Y;

    /// <summary>Raises or lowers the arms. Must be called once per frame.</summary>
    /// <param name="pointer">Pointer to follow, or null if the player has let go.</param>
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
