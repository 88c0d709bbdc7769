namespace Mobbi.RacingCars;

/// <summary>Pile of tyres that scatters in all directions when a car hits it.</summary>
public sealed class Crate_GPRX : Obstacle_GPRX
{
    /// <summary>Height by which the tyres are raised on impact, in units, so that they do not collide with the ground.</summary>
    const float Lift = .25f;

    const float Mass = 1.2f;
    const float PartLifetime = 1.5f;
    const float Lifetime = 2.5f;

    /// <summary>Maximum rotation speed of a scattered tyre about each axis, in degrees per second.</summary>
    const float MaxSpin = 900;

    /// <summary>Range for the initial speed of a scattered tyre, up and away from the centre of the pile, in units per second.</summary>
    static readonly FloatRange outwardSpeed = (4, 6);

    /// <summary>Range for the additional impulse on a scattered tyre in the driving direction of the car.</summary>
    static readonly FloatRange forwardImpulse = (10, 25);

    public Transform[] crateParts = [];

    public override void TriggerObstacleHit(Car_GPRX car)
    {
        base.TriggerObstacleHit(car);
        SceneController_GPRX.Instance.TriggerTiresHit(this);
        car.Stutter();
        foreach (var part in crateParts) ThrowPart(part, car.Carrier.Forward);
        CallAfter(Lifetime, Object.Destroy);
    }

    void ThrowPart(Transform part, Vector3 direction)
    {
        part.Parent = null;
        part.Position += new Vector3(0, Lift, 0);
        var partObject = part.Object;
        partObject.Add<SphereCollider>(static collider =>
        {
            collider.Radius = .4f;
            collider.Bounciness = .7f;
        });
        var body = partObject.Add<PhysicsBody>(static body => body.Mass = Mass);
        var outward = (part.Position - Transform.Position + Vector3.UnitY).Normalized();
        var outwardVelocity = outward * outwardSpeed.Lerp(GameRandom.NextValue);
        body.Velocity = outwardVelocity + direction * (forwardImpulse.Lerp(GameRandom.NextValue) / Mass);
        body.AngularVelocity = new Vector3(GameRandom.Range(-1, 1f), GameRandom.Range(-1, 1f), GameRandom.Range(-1, 1f)) * MaxSpin;
        partObject.Add<TimedDestroy>(static timer => timer.seconds = PartLifetime);
    }
}
