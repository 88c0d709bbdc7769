namespace Mobbi.RacingCars;

/// <summary>A heap of tyres that bursts apart and bounces off in all directions.</summary>
public sealed class Crate_GPRX : Obstacle_GPRX
{
    const float Lift = .25f;
    const float Mass = 1.2f;
    const float PartLifetime = 1.5f;
    const float Lifetime = 2.5f;

    // Upwards as well as away, and onwards with the car.
    static readonly FloatRange outwardSpeed = (4, 6);
    static readonly FloatRange forwardForce = (10, 25);

    public Transform[] crateParts = [];

    public override void TriggerObstacleHit(Car_GPRX car)
    {
        base.TriggerObstacleHit(car);
        SceneController_GPRX.Instance.TriggerTiresHit(this);
        car.Stutter();
        foreach (var part in crateParts) Fling(part, car.Carrier.Forward);
        CallAfter(Lifetime, Object.Destroy);
    }

    void Fling(Transform part, Vector3 direction)
    {
        part.Parent = null;
        part.Position += new Vector3(0, Lift, 0);
        var tyre = part.Object;
        tyre.Add<SphereCollider>(static ball =>
        {
            ball.Radius = .4f;
            ball.Bounce = .7f;
        });
        var body = tyre.Add<PhysicsBody>(static body => body.Mass = Mass);
        var outward = (part.Position - Transform.Position + Vector3.UnitY).Normalized();
        body.Velocity = outward * outwardSpeed.Lerp(Chance.Value) + direction * (forwardForce.Lerp(Chance.Value) / Mass);
        body.AngularVelocity = new Vector3(Chance.Range(-1, 1f), Chance.Range(-1, 1f), Chance.Range(-1, 1f)) * 900;
        tyre.Add<TimedDestroy>(static end => end.seconds = PartLifetime);
    }
}
