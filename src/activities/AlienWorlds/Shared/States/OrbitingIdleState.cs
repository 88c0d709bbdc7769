namespace Mobbi.SpaceShuttle;

/// <summary>Floats about where nothing weighs anything, and tumbles if it was thrown, until a finger takes it.</summary>
/// <param name="drift">Says where to.</param>
public sealed class OrbitingIdleState(GravityPropData drift) : SpaceJumpState
{
    /// <summary>Heights between which its middle floats, and half its own height.⧉3</summary>
    const float MinHeight = 1.5f;
    const float MaxHeight = 3.9f;
    const float Middle = 1;

    /// <summary>Degrees a second for each unit a second.</summary>
    const float TumbleDegreesPerUnit = 34;

    Vector3 speed;
    float floatHeight;
    float roll;

    protected override void HandleEnter()
    {
        base.HandleEnter();
        (tottle as AstronautTottle)?.OnSurprisedReaction();
        floatHeight = tottle.IsInAir ? Centre.Y : Chance.Range(MinHeight + .6f, MaxHeight - .4f);
        speed = drift.Speed;
    }

    protected override void HandleUpdate(float deltaTime)
    {
        var wanted = drift.Speed;
        floatHeight = Math.Clamp(floatHeight + wanted.Y * deltaTime, MinHeight, MaxHeight);
        var centre = Centre;
        wanted.Y = Math.Clamp(floatHeight - centre.Y, -1.2f, 1.2f) * 1.4f;
        speed = Camera.For(tottle).KeepReachable(centre, speed + (wanted - speed) * (2 * deltaTime), GravityProp.ArrowMargin);
        // Fast ones turn head over heels, slow ones come upright again.
        roll = (roll - speed.X * TumbleDegreesPerUnit * deltaTime).Wrapped(360);
        if (MathF.Abs(speed.X) < .5f) roll += Angle.Difference(roll, 0) * MathF.Min(1, deltaTime);
        var rotation = Quaternion.Concatenate(MobbiTottle.FacingCamera, Angle.Euler(0, 0, roll));
        tottle.Transform.SetPose(centre + speed * deltaTime - Middle * Vector3.Transform(Vector3.UnitY, rotation), rotation);
    }

    Vector3 Centre => tottle.Transform.Position + Middle * tottle.Transform.Up;
}
