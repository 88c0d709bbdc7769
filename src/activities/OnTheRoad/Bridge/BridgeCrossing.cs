namespace Mobbi.OnTheRoad;

/// <summary>Crossing of the finished bridge: the bulldozer clears the road, and the waiting car drives on.</summary>
sealed class BridgeCrossing(BB_SceneController bridge)
{
    /// <summary>Duration of the car's drive across the bridge, in seconds.</summary>
    const float CarTime = 2.5f;

    /// <summary>Coroutine in which the bulldozer and then the given car cross the bridge.</summary>
    public IEnumerator<Wait> Run(BB_Car car)
    {
        const float BulldozerDelay = 1, FillDelay = .5f, DepartureDelay = 4.5f, WaveDelay = .3f;
        Celebrate(car);
        bridge.bulldozer.Drive(bridge.carRespawn, bridge.carFinalDestination);
        yield return Wait.Seconds(BulldozerDelay);
        ClearRoad();
        yield return Wait.Seconds(FillDelay);
        FillGap();
        yield return Wait.Seconds(DepartureDelay);
        DriveAcross(car);
        yield return Wait.Seconds(WaveDelay);
        car.PlayCarSound(SFX.or_car_horn_01);
        car.CarWave();
        yield return Wait.Seconds(CarTime - WaveDelay);
        bridge.EndCrossing();
        bridge.SetupScene();
    }

    void Celebrate(BB_Car car)
    {
        Sound.PlayIfIdle(SFX.default_kids_cheer);
        Sound.PlayIfIdle(SFX.default_fireworks_mixed);
        bridge.confetti.RevealConfetti();
        car.Celebrate();
        bridge.bulldozerButton.Object.IsActive = false;
        bridge.canvasDispenser.Object.IsActive = false;
        bridge.brickBuilding.MakeBricksNotInteractable();
    }

    void ClearRoad()
    {
        foreach (var dust in bridge.sceneDustParticles) dust.Play();
        bridge.trafficCone.IsActive = false;
        Sound.PlayIfIdle(SFX.or_road_sticker);
    }

    void FillGap()
    {
        bridge.bulldozer.PlayCarSound(SFX.or_mobbi_dumpertruck_beep);
        bridge.brickBuilding.RemoveExtraBricks();
        bridge.roadFill.IsActive = true;
    }

    void DriveAcross(BB_Car car)
    {
        car.PlayCarSound(SFX.or_mobbi_standardCar_engine_loop_01);
        car.PlayCarSound(SFX.or_mobbi_tyre_skid);
        car.Transform.MoveTo(CarTime, x: bridge.carFinalDestination.Position.X).WithEase(Ease.InQuad);
    }

    /// <summary>Stops the engine sounds of the bulldozer and the car.</summary>
    public void StopEngines()
    {
        bridge.bulldozer.StopCarSound(SFX.or_mobbi_luggage_cart_idle_loop);
        bridge.CurrentCar?.StopCarSound(SFX.or_mobbi_standardCar_engine_loop_01);
    }
}
