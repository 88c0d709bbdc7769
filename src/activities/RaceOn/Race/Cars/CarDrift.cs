namespace Mobbi.RacingCars;

/// <summary>Makes a car drift through bends during a speed boost: the tyres smoke, and the car turns further than the road.</summary>
sealed class CarDrift(Car_GPRX car)
{
    /// <summary>Additional rotation of a drifting car in a bend, in degrees.</summary>
    const float DriftAngle = 25;

    bool isDrifting;

    public void Start()
    {
        car.driftParticlesLeft.Play();
        car.driftParticlesRight.Play();
        isDrifting = true;
    }

    public void Stop()
    {
        car.driftParticlesLeft.Stop();
        car.driftParticlesRight.Stop();
        isDrifting = false;
    }

    /// <summary>Whether the car is drifting on a road in the given direction. Always false on a straight road.</summary>
    public bool IsDriftingAlong(Vector3 direction) => isDrifting && direction.X != 0;

    /// <summary>Returns the additional rotation of a drifting car towards the inside of a bend, in degrees.</summary>
    public static float GetAngle(Vector3 direction) => MathF.Sign(direction.X) * DriftAngle;
}
