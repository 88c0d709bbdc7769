namespace Mobbi.OnTheRoad;

/// <summary>
/// Sequence in which the vehicles cross the finished bridge: the bulldozer clears the road, and the waiting car drives on.
/// </summary>
sealed class BridgeCrossing(BB_SceneController game)
{
    /// <summary>Duration of the car's drive across the bridge, in seconds.</summary>
    const float CarTime = 2.5f;

    /// <summary>Coroutine that sends the bulldozer and then the given car across the bridge.</summary>
    public IEnumerator<Wait> Run(BB_Car car)
    {
        const float BulldozerDelay = 1, FillDelay = .5f, DepartureDelay = 4.5f, WaveDelay = .3f;
        Celebrate(car);
        game.bulldozer.Drive(game.carRespawn, game.carFinalDestination);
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
        game.EndCrossing();
        game.SetupScene();
    }

    void Celebrate(BB_Car car)
    {
        Sound.PlayIfIdle(SFX.default_kids_cheer);
        Sound.PlayIfIdle(SFX.default_fireworks_mixed);
        game.confetti.RevealConfetti();
        car.Celebrate();
        game.bulldozerButton.Object.IsActive = false;
        game.canvasDispenser.Object.IsActive = false;
        game.brickBuilding.MakeBricksNotInteractable();
    }

    void ClearRoad()
    {
        foreach (var dust in game.sceneDustParticles) dust.Play();
        game.ShowTrafficCones(isShown: false);
        Sound.PlayIfIdle(SFX.or_road_sticker);
    }

    void FillGap()
    {
        game.bulldozer.PlayCarSound(SFX.or_mobbi_dumpertruck_beep);
        game.brickBuilding.RemoveExtraBricks();
        game.roadFill.IsActive = true;
    }

    void DriveAcross(BB_Car car)
    {
        car.PlayCarSound(SFX.or_mobbi_standardCar_engine_loop_01);
        car.PlayCarSound(SFX.or_mobbi_tyre_skid);
        car.Transform.MoveTo(CarTime, x: game.carFinalDestination.Position.X).WithEase(Ease.InQuad);
    }

    /// <summary>Stops the engine sounds of the bulldozer and the car.</summary>
    public void StopEngines()
    {
        game.bulldozer.StopCarSound(SFX.or_mobbi_luggage_cart_idle_loop);
        game.CurrentCar?.StopCarSound(SFX.or_mobbi_standardCar_engine_loop_01);
    }
}
