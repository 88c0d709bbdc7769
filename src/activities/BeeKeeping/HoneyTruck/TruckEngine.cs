namespace Mobbi.BeeKeeping;

/// <summary>Engine of the honey truck, with its animation, smoke and sounds. Drives the truck on and off-screen.</summary>
sealed class TruckEngine(TruckMovement truck)
{
    const float DriveSeconds = 1.5f;

    const string RunningParameter = "IsEngineRunning";

    /// <summary>Starts the engine, which idles with smoke and sounds until the truck drives off.</summary>
    public void Start()
    {
        truck.animator.SetBool(RunningParameter, true);
        truck.smoke.Play();
        Sound.PlayIfIdle(SFX.beee_mobbi_truck_engine_start, truck.Transform);
        Sound.PlayIfIdle(SFX.beee_truck_idle_loop, truck.Transform);
    }

    /// <summary>Drives the truck in a straight line between two points, and then stops the engine.</summary>
    public Coroutine Drive(Transform from, Transform to)
    {
        truck.smoke.Play();
        truck.dust.Play();
        truck.animator.SetBool(RunningParameter, true);
        return truck.Over(DriveSeconds, MoveTruck, onComplete: Stop);

        void MoveTruck(float progress) => truck.tractor.Position = Vector3.Lerp(from.Position, to.Position, progress);
    }

    /// <summary>Stops the engine's animation and particles. <see cref="StopTruckSounds"/> stops its sounds.</summary>
    public void Stop()
    {
        truck.smoke.Stop();
        truck.dust.Stop();
        truck.animator.SetBool(RunningParameter, false);
    }

    public void StopTruckSounds()
    {
        Sound.Stop(SFX.beee_truck_idle_loop, truck.Transform);
        Sound.Stop(SFX.beee_truck_driving, truck.Transform);
        Sound.Stop(SFX.beee_truck_reverse_loop, truck.Transform);
    }
}
