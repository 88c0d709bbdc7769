using static Mobbi.HomeSweetHome.AlarmSystem_ADAY;

namespace Mobbi.HomeSweetHome;

/// <summary>Sets the stage for each time of day: lighting, doors, car, family and pets.</summary>
sealed class DayTimeSetup(SceneController_ADAY home)
{
    /// <summary>Sets up the lighting, doors, car, family and pets for the start of a time of day.</summary>
    public void Apply(DayTime time)
    {
        home.stage.Lighting = home.Schedule.GetSettings(time).Lighting;
        home.sun.IsActive = time is DayTime.Noon;
        home.nightSky.IsActive = time is DayTime.Night;
        home.solarPanelChargingVFX.Stop();
        home.door.CloseDoor(isSilent: true);
        foreach (var window in home.windows) window.CloseDoor(isSilent: true);
        home.PlaceMug(home.carMugAttachPoint);
        // In the morning, the driver brings the mug.
        home.coffeeMug.Object.IsActive = time is DayTime.Noon or DayTime.Evening;
        home.LightsOff();
        home.car.PlaceCar(isHome: time is DayTime.Morning or DayTime.Night);
        PlaceFigures(time);
    }

    void PlaceFigures(DayTime time)
    {
        foreach (var figure in home.Family) figure.HideTottle();
        // The car is away at noon, and brings the passengers home in the evening.
        bool arePassengersAway = time is DayTime.Noon or DayTime.Evening;
        if (arePassengersAway)
        {
            foreach (var passenger in home.Passengers) passenger.SitInCar();
        }
        home.pets.PlacePets(time);
        var parentAtHome = home.HomeWorkingParent;
        if (time is DayTime.Noon) parentAtHome.AppearAt(home.wfhParentAfternoonPosition);
        if (time is DayTime.Evening) parentAtHome.AppearAt(parentAtHome.figHouseStartPosition);
    }
}
