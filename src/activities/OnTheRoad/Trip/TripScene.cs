namespace Mobbi.OnTheRoad;

/// <summary>Sub-scene of the drive: an open car travels through a desert, along the sea or through a forest.</summary>
sealed class TripScene : SubScene
{
    RoadtripSceneController game = null!;

    public override float ToyScale => .6f;

    protected override void Build()
    {
        LookFrom(new(0, 5.1f, -9.6f), new(0, 1.75f, 1.1f));
        game = AddController<RoadtripSceneController>();
        game.lightingZone = LightingZone;
        game.drivingTime = 18;
        game.stopLine = AddMarker("Stop line", default);
        game.laneTarget = AddMarker("Tapped", default, yaw: 0);
        var stops = AddRoad();
        new TripCars(this, game).Build();
        new TripOverlay(this, game).Build(stops);
        game.celebration = AddConfettiCannons();
    }

    /// <summary>Adds the road with its station, and the three landscapes, which share the road.</summary>
    TripStops AddRoad()
    {
        var road = Add("Road");
        var tiles = road.AddTiles(TripRoad.TileLength, new RoadTileContent(this, game).Build);
        Transform[] lanes = new TripRoad(this).Build(road);
        TripStops stops = new(this, tiles[RoadTileContent.StationTile], game.splatter);
        var station = stops.Build();
        var roadsideAnimals = RoadsideAnimals.FindChangeable(tiles);
        var landscape = new TripLandscape(this);
        foreach (var land in TripLand.All)
        {
            var background = landscape.Add(land);
            background.elements.StageMidgroundLayer = road.Transform;
            background.elements.StageMidgroundElements = tiles;
            background.lanes = [.. lanes];
            background.station = station;
            background.animals = roadsideAnimals;
            background.relativeParallaxRef = tiles[0].Transform;
            game.backgrounds.Add(background);
        }
        return stops;
    }
}
