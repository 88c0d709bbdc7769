namespace Mobbi.RacingCars;

/// <summary>Introduction to the race: the camera moves in on the car, and the traffic light counts down.</summary>
sealed class RaceIntro(SceneController_GPRX race, EngineSound engineSound)
{
    /// <summary>Initial z offset of the camera from its default position, in units.</summary>
    const float CameraIntroZoomAmount = -14;

    const float IntroDelay = 1;
    const float IntroSeconds = 2.5f;

    Coroutine? cameraIntro;
    bool hasCameraIntroTriggered;

    /// <summary>
    /// Places the camera at the start of its introductory movement. Does nothing if the movement has already been played.
    /// </summary>
    public void PlaceCamera()
    {
        if (hasCameraIntroTriggered) return;
        race.SceneCamera.Pose = race.SceneCamera.DefaultPose.Moved(z: CameraIntroZoomAmount);
    }

    /// <summary>Starts the introduction to the race. The camera movement is only played the first time.</summary>
    public void InvitationToPlay()
    {
        PlayMusic(SFX.rcrs_grandprix_intro_loop);
        race.roadManager.IsCarMoving = false;
        race.roadManager.TrafficStop = true;
        if (hasCameraIntroTriggered) TriggerTrafficLightEvent();
        else race.Restart(ref cameraIntro, PlayCameraIntro());
    }

    IEnumerator<Wait> PlayCameraIntro()
    {
        hasCameraIntroTriggered = true;
        yield return Wait.Seconds(IntroDelay);
        yield return Wait.For(race.SceneCamera.MoveTo(race.SceneCamera.DefaultPose, IntroSeconds).WithEase(Ease.InOutQuad));
        TriggerTrafficLightEvent();
    }

    void TriggerTrafficLightEvent()
    {
        var car = race.car;
        race.ResetTimeout();
        car.StartEngineIdleAnimation();
        car.CarComponentBuilder.SetWheelsSpeed(0);
        race.roadManager.StartTrafficLights();
        PlaySoundOnTransform(SFX.rcrs_car_engine_loop, car.Transform);
        engineSound.SetPitch(race.engineIdlePitch);
        PlaySoundOnTransform(SFX.rcrs_car_engine_start_01, car.Transform);
        foreach (var npcCar in race.npcCars) npcCar.Object.IsActive = false;
    }
}
