namespace Mobbi.SpaceExplorers;

/// <summary>Tilts the rover's model to match the slope of the ground, and flips it over when the rover tumbles.</summary>
sealed class RoverLean(PlanetRover rover)
{
    /// <summary>Exponential smoothing rate of the rover's tilt, per second.</summary>
    const float SlopeSmoothing = 8;

    const float TurnSmoothing = 9;

    /// <summary>Height offset of an upside-down rover's model, in units, to rest it on its roof.</summary>
    const float UpsideDownHeight = 2.6f;

    const float LiftSpeed = 9;

    float slopeAngle;

    /// <summary>Updates the tilt and height of the rover's model. Called every frame.</summary>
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
