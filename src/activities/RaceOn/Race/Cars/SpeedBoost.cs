namespace Mobbi.RacingCars;

/// <summary>Speed boost for the player's car. Doubles the speed for a few seconds and shows a rainbow trail behind the car.</summary>
sealed class SpeedBoost(SceneController_GPRX race, EngineSound engineSound)
{
    const string SpeedBoostSfxEvent = "play_speed_boost_sfx";
    const float Seconds = 2.5f;
    const float CameraPullBack = 3;

    Coroutine? boost;

    /// <summary>Starts a speed boost, or restarts its timer if one is already active.</summary>
    public void Start()
    {
        Sound.RaiseEvent(SpeedBoostSfxEvent, race.car.Transform);
        race.roadManager.IsBoosting = true;
        race.car.StartRainbowTrail();
        race.SceneCamera.MoveTo(race.SceneCamera.DefaultPose, Seconds, pullBackDistance: CameraPullBack);
        race.After(ref boost, Seconds, End);
        engineSound.LerpEnginePitch(race.engineTurboPitch, race.enginePitchLerpDuration);
    }

    /// <summary>Ends the speed boost. Does nothing if none is active.</summary>
    public void End()
    {
        boost?.Stop();
        if (!race.roadManager.IsBoosting) return;
        race.roadManager.IsBoosting = false;
        race.car.StopRainbowTrail();
        race.car.StopDrift();
        engineSound.LerpEnginePitch(race.enginePitch, race.enginePitchLerpDuration);
    }
}
