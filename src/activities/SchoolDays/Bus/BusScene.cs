namespace Mobbi.SchoolDays;

/// <summary>School bus sub-scene: a street in the morning, seen from the side.</summary>
sealed class BusScene : SchoolSubScene
{
    BusSceneController game = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Dawn;
        // The view is shifted to the left, because the bus parks to the left of its normal position on the road.
        LookFrom(new(-1.1f, 3.9f, -12.5f), new(-1.1f, 2.2f, 0));
        SetSoundscape(tune: null, ambience: "street");
        game = AddController<BusSceneController>();
        game.road = this.AddStreet(game.stopVelocity);
        game.bus = this.AddBus(ground: game.road[0].backgrounds[0].Transform);
        game.busPosition = AddMarker("Bus position", new(0, 0, BusStreet.NearLaneZ), yaw: 0);
        game.driver = AddFigure<Tottle_SD>(Characters.Driver);
        game.driver.Object.DisableColliders();
        game.stops = this.AddRoute(game);
        // Kids jump up in front of the bus, and get in through a window instead of through the roof.
        game.kidJumpToSeatCurve = new((0, 0), (.15f, .55f), (.3f, .75f), (.5f, .3f), (.7f, 0), (1, 0));
        AddWalkingKids();
        Add(Weather.CreateLeaves(Palette.Carrot, Palette.Honey, Palette.Poppy), new(0, 4, 1));
    }

    void AddWalkingKids()
    {
        game.walkingKidPoint = AddMarker("Pavement position", new(9.5f, 0, BusStreet.FarPavementZ), yaw: 270);
        game.walkingDuration = 6.5f;
        game.walkingKids = [AddWalkingKid(Characters.Ravi), AddWalkingKid(Characters.Tom), AddWalkingKid(Characters.Otto)];
        game.scooterKid = game.walkingKids[^1];
        game.scooterKid.groundLevel = .27f;
        Add(Toy.Scooter(), new(0, -.54f, .3f), parent: game.scooterKid.Transform);
        foreach (var kid in game.walkingKids) kid.Object.IsActive = false;
    }

    Tottle_SD AddWalkingKid(Appearance appearance) =>
        AddFigure<Tottle_SD>(appearance, game.walkingKidPoint.Position, configure: static kid => kid.IsDraggable = false);
}
