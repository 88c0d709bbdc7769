namespace Mobbi.OnTheRoad;

/// <summary>Sequence in which the next car drives up to the gap in the road.</summary>
sealed class CarArrival(BB_SceneController game)
{
    /// <summary>Duration of a car's drive onto the screen and up to the gap, in seconds.</summary>
    const float ArrivalTime = 2;

    /// <summary>Lead time of the tyre skid sound before the car stops at the gap, in seconds.</summary>
    const float SkidTime = .2f;

    BB_Car? lastCar;
    Coroutine? arrival;

    /// <summary>Whether a car is currently driving up to the gap.</summary>
    public bool IsInProgress => arrival is { IsRunning: true };

    /// <summary>Picks a random next car, different from the previous one.</summary>
    public BB_Car PickCar()
    {
        GameRandom.Shuffle(game.cars);
        lastCar = game.cars.Find(car => car != lastCar) ?? game.cars[0];
        return lastCar;
    }

    /// <summary>Sends a car to the gap, where it honks.</summary>
    /// <param name="onArrived">Called when the car has stopped at the gap.</param>
    public void Begin(BB_Car car, Action onArrived) => game.Restart(ref arrival, Arrive(car, onArrived));

    IEnumerator<Wait> Arrive(BB_Car car, Action onArrived)
    {
        car.PlaceAt(game.carRespawn);
        car.Object.IsActive = true;
        car.PlayCarSound(SFX.or_mobbi_standardCar_engine_loop_01);
        var drive = car.Transform.MoveTo(ArrivalTime, x: game.carStopPoint.Position.X).WithEase(Ease.OutQuad);
        yield return Wait.Seconds(ArrivalTime - SkidTime);
        car.PlayCarSound(SFX.or_mobbi_tyre_skid);
        yield return Wait.For(drive);
        car.StopCarSound(SFX.or_mobbi_standardCar_engine_loop_01);
        car.PlayCarSound(SFX.or_car_horn_02);
        car.CarWave();
        onArrived();
    }
}
