namespace Mobbi.RescueAdventure;

/// <summary>Sounds, dust and smoke of the driving and braking fire engine, and the rocking of its body.</summary>
sealed class TruckEffects(FireTruck truck)
{
    /// <summary>Emission rate of the dust, in particles per second and unit of <see cref="FireTruck.CurrentSpeed"/>.</summary>
    const float DustPerSpeed = 3;

    /// <summary>Speed factor of the dust at the fire engine's top speed.</summary>
    const float MaxDustSpeedFactor = 2;

    ParticleSystem Dust => truck.particleStationary;

    /// <summary>Starts the sound of the engine and the dust.</summary>
    public void StartDriving()
    {
        if (!truck.aSourceLoop.IsPlaying) truck.aSourceLoop.Play();
        Dust.Play();
    }

    /// <summary>Adapts the effects to the current speed. Called in each frame.</summary>
    public void Update()
    {
        truck.animator.SetFloat("currentSpeed", truck.CurrentSpeed);
        Dust.Rate = truck.IsDriving ? DustPerSpeed * truck.CurrentSpeed : 0;
        Dust.SpeedFactor = MaxDustSpeedFactor * truck.CurrentSpeed / FireTruck.TopSpeed;
    }

    /// <summary>Stops the sound of the engine, with smoking and squealing tyres.</summary>
    public void Brake()
    {
        foreach (var smoke in truck.brakeParticles) smoke.Play();
        truck.aSourceLoop.Stop();
        truck.aSourceOneShot.PlayOneShot(truck.ftBrake);
    }
}
