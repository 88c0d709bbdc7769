namespace Mobbi.AirplaneAdventures;

/// <summary>Oncoming plane that crosses the sky in the opposite direction to the player's plane.</summary>
public class AirplaneIncidental : AbstractIncidental
{
    const float flightSpeed = .25f;
    const float ShrinkSeconds = .5f;

    /// <summary>
    /// Minimum speed assumed for the player's plane, in units per second. Keeps the oncoming plane moving while the player's plane is
    /// parked.
    /// </summary>
    const float MinPlaneSpeed = 15;

    float direction = 1;

    public override void Init(Camera camera, ParalaxingTarget target)
    {
        base.Init(camera, target);
        direction = target.Direction;
        Transform.LocalEulerAngles = new(0, direction < 0 ? 90 : 270, 0);
        // The plane shrinks before it is removed, because it is still on the screen if the player flies slowly.
        Transform.ScaleTo(0, ShrinkSeconds).After(MaxLifetime - ShrinkSeconds).WhenDone(DidLeaveScreen);
    }

    /// <summary>Makes the plane waggle its wings when tapped.</summary>
    protected override void HandleTap()
    {
        Sound.Restart("plane_engine_swoop", Transform);
        Transform.PunchRotation(new(0, 0, 25), seconds: 1, vibrato: 3);
    }

    // The minimum speed keeps this plane moving while the player's plane is parked.
    protected override void OnUpdate() => Drift(flightSpeed * MathF.Max(target.MovementSpeed, MinPlaneSpeed) * direction);
}
