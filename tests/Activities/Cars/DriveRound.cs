namespace Mobbi.Cars.Tests;

sealed class DriveRound() : Round("Cars/Drive")
{
    DB_SceneController road = null!;

    protected override void Play()
    {
        road = The<DB_SceneController>();
        for (int stops = 0; stops < road.stations.Length; stops++) GoToNextStation();
    }

    void GoToNextStation()
    {
        var car = road.car;
        var station = Until("the car needs something", () => road.ActiveStation, () =>
        {
            if (car.IsDriving && car.Reaction is not null || !CanTouch(car)) return;
            Tap(car);
            Wait(.8f);
            if (car.Reaction is { } reaction) Show($"{reaction}");
        });
        Show($"{station.GetType().Name}: needed");
        WaitUntil("it stands at the station", () => road.IsAtStation);
        Show("It stands there");
        Until("it has been served", () => station.IsComplete && !road.IsAttending, () =>
        {
            if (road.IsAttending || station is DB_StationStopSign) return;
            Tap(station.Step == 1 ? station.attendant : car);
            Wait(2);
            Show("Served");
        });
        Tap(car);
        Reward("it drives on", () => road.ActiveStation is null && car.IsDriving);
    }
}
