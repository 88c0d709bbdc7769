namespace Mobbi.Cars;

/// <summary>
/// Service at the roadside stations. A tap makes the attendant serve the car, or say goodbye once the service is complete.
/// </summary>
sealed class StationService(DB_SceneController scene, CarBattery battery)
{
    /// <summary>Latest coroutine in which an attendant serves the car or says goodbye, or null if there has been none.</summary>
    Coroutine? service;

    /// <summary>Whether an attendant is currently serving the car or saying goodbye.</summary>
    public bool IsServing => service is { IsRunning: true };

    /// <summary>
    /// Makes the attendant serve the car, or say goodbye if the service is complete. Has no effect while the attendant is busy.
    /// </summary>
    public void AttendTo(DB_Station station)
    {
        // Play a sound for the tap, because the attendant may have to walk first.
        Sound.Play("mobbi_tap", station.attendant.Transform);
        if (!IsServing) service = scene.RunCoroutine(station.IsComplete ? SayGoodbye(station) : ServeAtStation(station));
    }

    IEnumerator<Wait> ServeAtStation(DB_Station station)
    {
        scene.CancelTimeout();
        if (station.ChargesBattery) scene.RunCoroutine(battery.Charge());
        yield return Wait.For(station.RunCoroutine(station.AttendToCar()));
        scene.ResetTimeout();
    }

    IEnumerator<Wait> SayGoodbye(DB_Station station)
    {
        const float GoodbyeSeconds = 2;
        station.Goodbye();
        scene.fuelGauge.Hide();
        Sound.RaiseEvent("mobbi_item_appears");
        yield return Wait.Seconds(GoodbyeSeconds);
        battery.ReturnToNormal(seconds: 2);
        scene.DriveToNextStation();
    }
}
