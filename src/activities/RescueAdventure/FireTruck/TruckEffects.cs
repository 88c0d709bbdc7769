namespace Mobbi.RescueAdventure;

/// <summary>Driving and braking effects of the fire engine: engine sound, dust, tyre smoke, and a rocking body.</summary>
sealed class TruckEffects(FireTruck truck)
{
    /// <summary>Emission rate of the dust trail per unit of <see cref="FireTruck.CurrentSpeed"/>, in particles per second.</summary>
    const float DustPerSpeed = 3;

    /// <summary>Speed multiplier of the dust particles at the fire engine's top speed.</summary>
    const float MaxDustSpeedFactor = 2;

    ParticleSystem Dust => truck.particleStationary;

    /// <summary>Starts the engine sound and the dust trail.</summary>
    public void StartDriving()
    {
        if (!truck.aSourceLoop.IsPlaying) truck.aSourceLoop.Play();
        Dust.Play();
    }

    /// <summary>Updates the effects to match the current speed. Must be called once per frame.</summary>
    public void Update()
    {
        truck.animator.SetFloat("currentSpeed", truck.CurrentSpeed);
        Dust.Rate = truck.IsDriving ? DustPerSpeed * truck.CurrentSpeed : 0;
        Dust.SpeedFactor = MaxDustSpeedFactor * truck.CurrentSpeed / FireTruck.TopSpeed;
    }

    /// <summary>Stops the engine sound, and plays the smoke and the squeal of the tyres.</summary>
    public void Brake()
    {
        foreach (var smoke in truck.brakeParticles) smoke.Play();
        truck.aSourceLoop.Stop();
        truck.aSourceOneShot.PlayOneShot(truck.ftBrake);
    }
}
