namespace Mobbi.AmusementPark;

/// <summary>Fair scene, with visitors between a food stand, a carousel and a table.</summary>
sealed class FairScene : ParkSubScene
{
    static readonly Vector3 tablePosition = new(4.3f, 0, -2.9f);

    static readonly Appearance[] cast =
    [
        Characters.Zuri, Characters.Leo, Characters.Noor, Characters.Amara, Characters.BunnyChild, Characters.Grandfather,
        Characters.Sailor, Characters.Singer,
    ];

    FunAtTheFair game = null!;

    protected override void Build()
    {
        LookFrom(new(0, 6.9f, -17.6f), new(0, 1.45f, -4.6f));
        SetSoundscape("fairground", ambience: "fair");
        LightingZone.Lighting = LightingPresets.Golden;
        Add(new FloorPanel(Pattern.Sand(new(0xF4DDB4))) { FrontZ = -32, BackZ = 26 });
        Add(Skyline.Trees(new(0xE8AE6C), new(0xD99A62)) with { Width = 120 }, new(0, 0, 12));
        game = AddController<FunAtTheFair>();
        game.stationCarousel = new CarouselBuilder(this).Build();
        AddTable();
        AddVisitors();
        game.stationFoodStand = new FoodStandBuilder(this).Build(VisitorHands);
        ConnectStations();
        new FairCameoBuilder(this, game).Build(VisitorHands);
        this.AddRollerCoaster(new(0, 0, 8.5f));
        game.train = this.AddTrain(new(0, 0, 5), Palette.Lagoon, size: 1.1f);
    }

    void AddTable()
    {
        var toy = Add(FairToys.Table, tablePosition, scale: 1.3f);
        game.stationTable = toy.Add<DiningTable>(table => table.spots = [.. FairToys.StoolPositions.Select(AddStool)]);
        Add(Toy.Parasol(new(0xE2574C), new(0xFFF1D6)), tablePosition + new Vector3(0, 0, .9f), scale: 1.2f)
            .AddTapResponse(sound: "parasol_open");

        AttachPoint AddStool(Vector3 position)
        {
            var seatPosition = position + new Vector3(0, .95f, 0);
            return AddAttachPoint<AttachPoint>("Stool", seatPosition, yaw: FacingCamera - position.X * 10, parent: toy.Transform);
        }
    }

    void AddVisitors()
    {
        game.exits = [this.AddPoint("Exit", new(-11, 0, -7)), this.AddPoint("Exit", new(11, 0, -7))];
        game.figs = [.. cast.Select(AddVisitor)];
    }

    FU_Tottle AddVisitor(Appearance appearance)
    {
        var person = Add(Toy.Person(appearance), new(11, 0, -7), yaw: FacingCamera);
        person.Add<BalloonHoldingBehavior>();
        person.Add<IdleTimerExempt>();
        var visitor = person.AddFigure<FU_Tottle>();
        visitor.origin = AddMarker("Origin");
        return visitor;
    }

    void ConnectStations()
    {
        foreach (var station in (Station[])[game.stationFoodStand, game.stationTable, game.stationCarousel])
            foreach (var figure in game.figs) figure.AddAttachPoints(station.spots);
    }

    IEnumerable<PropHoldPoint> VisitorHands => game.figs.SelectMany(GetHands);
}
