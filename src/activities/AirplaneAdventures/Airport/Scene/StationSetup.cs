namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods that add the airport's stations, where visitors sit or wait.</summary>
static class StationSetup
{
    /// <summary>Makes a station available to visitors. Adds the floor mark they walk to, and handles their arrival.</summary>
    /// <param name="position">Position of the floor mark.</param>
    /// <param name="yaw">Direction that visitors face on the floor mark, in degrees.</param>
    public static T OpenToVisitors<T>(this Scene scene, T station, Vector3 position, float yaw = 180) where T : Station
    {
        station.FloorMark = scene.Add("Floor mark", position, new(0, yaw, 0)).Transform;
        station.OnCharacterArrive += AtTheAirportController.VisitorArrivedToStation;
        return station;
    }

    /// <summary>Adds the station's snap peg, to which a visitor can be attached.</summary>
    /// <param name="isSeat">Whether the visitor sits on the peg instead of standing.</param>
    public static StationSnapPeg AddPeg(this Station station, float height, bool isSeat)
    {
        var peg = station.Object.AddChild("Peg", new(0, height, 0)).Add<StationSnapPeg>();
        peg.parentStation = station;
        peg.IsSitPegForHuman = isSeat;
        station.StationPeg = peg;
        return peg;
    }

    public static WaitingArea AddWaitingArea(this Scene scene)
    {
        var area = scene.OpenToVisitors(scene.Add<WaitingArea>(), default);
        area.waitingSpots =
        [
            AddSpot(2.1f, 1.4f, yaw: 220),
            AddSpot(.9f, 1.3f, yaw: 140),
            AddSpot(-2.6f, -.9f, yaw: 215),
            AddSpot(-3.9f, -.8f, yaw: 140),
            // Not in the way of the X-ray machine's door.
            AddSpot(-.3f, 1.6f, yaw: 160),
        ];
        return area;

        Transform AddSpot(float x, float z, float yaw) => scene.Add("Spot", new(x, 0, z), new(0, yaw, 0)).Transform;
    }

    /// <summary>Adds a waiting-area seat. Visitors who sit on it fall asleep.</summary>
    public static Station AddWaitingSeat(this Scene scene, float x)
    {
        var model = scene.Add(TerminalModels.Seat, new(x, 0, 2.3f), yaw: 180, AirportScene.VisitorScale);
        var seat = scene.OpenToVisitors(model.Add<Station>(), new(x, 0, 1.2f));
        model.Add<Obstacle>().Size = new(2, 1.4f);
        // Only the backrest is touchable, so that touches on a seated visitor reach the visitor.
        model.AddTouchArea(new Vector3(1.9f, 1.9f, .3f), new(0, TerminalModels.SeatHeight + .5f, -.85f));
        model.AddTapResponse();
        seat.AddPeg(TerminalModels.SeatHeight, isSeat: true);
        seat.OnItemAssign += AtTheAirportController.ItemAssignedToStation;
        return seat;
    }
}
