namespace Mobbi.SpaceExplorers;

/// <summary>Leans the visible part of the planet rover with the slope of the ground, and turns it over when the rover tumbles.</summary>
sealed class RoverLean(PlanetRover rover)
{
    /// <summary>Exponential smoothing rate of the slope, per second.</summary>
    const float SlopeSmoothing = 8;

    const float TurnSmoothing = 9;

    /// <summary>Height of the rover's upper side, on which it lies when it is upside down, in units.</summary>
    const float UpsideDownHeight = 2.6f;

    const float LiftSpeed = 9;

    float slopeAngle;

    /// <summary>Moves the visible part of the rover. Called once per frame.</summary>
    public void Update()
    {
        float targetSlope = rover.IsGrounded ? PlanetLoop.GetSlope(rover.Transform.Position.X) : 0;
        slopeAngle = Blend.Lerp(slopeAngle, targetSlope, SlopeSmoothing * Time.Delta);
        var body = rover.meshGroup;
        var targetRotation = Angle.Euler(0, 0, slopeAngle + (rover.IsUpsideDown ? 180 : 0));
        body.LocalRotation = Blend.Lerp(body.LocalRotation, targetRotation, TurnSmoothing * Time.Delta);
        float targetHeight = rover.IsUpsideDown ? UpsideDownHeight : 0;
        body.LocalPosition = new(0, body.LocalPosition.Y.MoveToward(targetHeight, LiftSpeed * Time.Delta), 0);
    }
}
