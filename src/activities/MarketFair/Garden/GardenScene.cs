namespace Mobbi.MarketFair;

/// <summary>Garden sub-scene: a walled garden at dawn, with three raised beds, a rain cloud, a sun and a watering can.</summary>
sealed class GardenScene : MarketFairSubScene
{
    static readonly GardenLayout layout = new(BedXs: [-3.2f, 0, 3.2f], BedsZ: .9f, LaneZ: -.95f);

    // Y coordinate at which unused seeds are hidden, below the screen.
    const float HiddenY = -20;

    LEGCSceneController controller = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Dawn;
        LookFrom(new(0, 4.4f, -13), new(0, 2.5f, 1));
        SetSoundscape("sprouts", ambience: "countryside");
        controller = AddController<LEGCSceneController>();
        controller.confettiEffect = AddPartyCannons();
        AddScenery();
        new GardenToolPrefabs(this, controller, layout).Build();
        new RaisedBedPrefab(this, controller, layout).Build();
        AddPlanting();
        AddGardeners();
    }

    void AddScenery()
    {
        Add(new LandBackdrop(Pattern.Plain(new(0xE2A883)), Skyline.Trees(new(0xC9A3A0), new(0xE6BDB2))));
        AddWall();
        Scatter(Toy.Sunflower(height: 4), sound: "sfx_flower", scale: 1, (-5.6f, 2.7f), (-4.9f, 2.9f), (5.3f, 2.9f));
        Add(Toy.Animal("snail"), new(2.1f, 0, -1.9f), yaw: 120, scale: 1.3f).AddTapResponse(SFX.mf_snail_on_tap);
        Add(Toy.Animal("ladybird"), new(-4.1f, 2.4f, 3.1f), yaw: 150, scale: 1.2f).AddTapResponse(SFX.mf_ladybug_on_tap);
        AddBee();
    }

    void AddWall()
    {
        Add(new WallPanel(Pattern.Bricks(new(0xE2A88A), new(0xEBBDA0))) { Width = 60, Height = 4.6f, HasSkirting = false },
            new(0, 0, 3.4f));
        AddToyRoot("Coping", new(0, 2.3f, 3.4f)).AddRenderer(Model.Create(static mesh => mesh.SetPaint(new Colour(0xF0C8AC).WithGloss(.2f))
            .AddBox(new(60, .4f, .9f), edgeRadius: .15f)));
    }

    void AddBee()
    {
        var bee = Add(GardenToys.Bee, new(-4.4f, 3.6f, 2), yaw: 145, scale: 1.5f);
        bee.Require<Animator>().SetBool("isFlying", true);
        var face = bee.AddFaceController<VeggieExpression>();
        bee.AddTapResponse(SFX.mf_bee_on_tap).Tapped += () =>
            face.PushExpression(VeggieExpression.SmilingX, duration: 2, overwriteAllPrevious: true);
    }

    /// <summary>Adds the planting sequence, with the gardeners' waypoints and a seed for each bed.</summary>
    void AddPlanting()
    {
        var sequence = Add<LEGCPlantSequence>(name: "Work");
        controller.plantSequence = sequence;
        sequence.plinths = [.. controller.growSystem.crops.Select(static crop => crop.plinth)];
        sequence.plantPosition = AddMarker("Planting position", new(4.9f, 0, layout.LaneZ));
        sequence.seedPosition = AddMarker("Seeds' rest", new(0, HiddenY, layout.LaneZ));
        sequence.exitPosition = AddMarker("Exit point", new(0, 0, layout.LaneZ));
        AddSeeds(sequence);
    }

    // Adds a hidden seed for each raised bed.
    void AddSeeds(LEGCPlantSequence sequence)
    {
        for (int i = 0; i < layout.BedXs.Length; i++)
        {
            var seed = AddToyRoot($"Seed {i + 1}", new(0, HiddenY, layout.LaneZ), FacingCamera);
            seed.AddPart("Look", GardenToys.Seed, angles: new(0, 180, 0));
            sequence.seeds.Add(AddCarriedProp(seed));
            // All seeds except the last one carry the next seed, because the gardener holds them as a stack.
            bool carriesNextSeed = i < layout.BedXs.Length - 1;
            if (carriesNextSeed) sequence.points.Add(seed.AddChild("Next seed", new(0, .95f, 0)).Add<AttachPoint>());
        }
    }

    void AddGardeners()
    {
        foreach (var appearance in (Appearance[])[Characters.Mei, Characters.Otto, Characters.Zuri])
        {
            var body = Add(Toy.Person(appearance), new(4.9f, 0, layout.LaneZ), FacingCamera);
            var hands = body.AddChild("Overhead hold point", new(0, 2.65f, 0));
            controller.figs.Add(body.AddFigure<MarketFairTottle>(figure =>
            {
                figure.holdPoint = hands.Add<PropHoldPoint>(static point => point.holdPosition = HoldPosition.BothHands);
                figure.carriesOverhead = true;
            }));
        }
    }
}
