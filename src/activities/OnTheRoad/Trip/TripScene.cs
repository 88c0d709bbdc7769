namespace Mobbi.OnTheRoad;

/// <summary>Driving sub-scene: an open car travels through a desert, along the sea or through a forest.</summary>
sealed class TripScene : SubScene
{
    RoadtripSceneController trip = null!;

    public override float ToyScale => .6f;

    protected override void Build()
    {
        LookFrom(new(0, 5.1f, -9.6f), new(0, 1.75f, 1.1f));
        trip = AddController<RoadtripSceneController>();
        trip.lightingZone = LightingZone;
        trip.drivingTime = 18;
        trip.stopLine = AddMarker("Stop line", default);
        trip.laneTarget = AddMarker("Tapped", default, yaw: 0);
        var stops = AddRoad();
        new TripCars(this, trip).Build();
        new TripOverlay(this, trip).Build(stops);
        trip.celebration = AddConfettiCannons();
    }

    /// <summary>Adds the road with its roadside station, and the three landscapes that share the road.</summary>
    TripStops AddRoad()
    {
        var road = Add("Road");
        var tiles = road.AddTiles(TripRoad.TileLength, new RoadTileContent(this, trip).Build);
        Transform[] lanes = new TripRoad(this).Build(road);
        TripStops stops = new(this, tiles[RoadTileContent.StationTile], trip.splatter);
        var station = stops.Build();
        var roadsideAnimals = RoadsideAnimals.FindChangeable(tiles);
        var landscape = new TripLandscape(this);
        foreach (var theme in LandscapeTheme.All)
        {
            var background = landscape.Add(theme);
            background.elements.StageMidgroundLayer = road.Transform;
            background.elements.StageMidgroundElements = tiles;
            background.lanes = [.. lanes];
            background.station = station;
            background.animals = roadsideAnimals;
            background.relativeParallaxRef = tiles[0].Transform;
            trip.backgrounds.Add(background);
        }
        return stops;
    }
}
