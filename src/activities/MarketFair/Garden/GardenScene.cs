using Toybox.Toys.Household;

namespace Mobbi.MarketFair;

/// <summary>Sub-scene of a walled garden at dawn, with three raised beds, a rain cloud, a sun and a watering can.</summary>
sealed class GardenScene : MarketFairSubScene
{
    /// <summary>Z coordinate of the raised beds, in units.</summary>
    const float BedsZ = .9f;

    /// <summary>Z coordinate at which the gardeners walk, in units.</summary>
    const float LaneZ = -.95f;

    /// <summary>Z coordinate of the watering can, in units.</summary>
    const float CanZ = -1.8f;

    /// <summary>X coordinates of the raised beds, in units.</summary>
    static readonly float[] beds = [-3.2f, 0, 3.2f];

    LEGCSceneController controller = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Dawn;
        LookFrom(new(0, 4.4f, -13), new(0, 2.5f, 1));
        SetSoundscape("sprouts", ambience: "countryside");
        controller = AddController<LEGCSceneController>();
        controller.confettiEffect = AddPartyCannons();
        AddScenery();
        AddCloud();
        AddSun();
        AddWateringCan();
        AddBeds();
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
            face.PushExpression(VeggieExpression.SmilingX, duration: 2, overwriteAllPrevious: false);
    }

    void AddCloud()
    {
        var cloud = AddToyRoot("Rain cloud", new(0, 5.05f, BedsZ));
        cloud.AddRenderer(RainCloud.Model);
        cloud.Add<Animator>(static animator => animator.Controller = RainCloud.Controller);
        cloud.AddTouchArea(new Vector3(5.4f, 2.6f, 1.6f), new(0, .2f, 0));
        controller.rainBrick = cloud.Add<LEGCRain>(rain =>
        {
            rain.smallRain = AddRain(cloud, new(3.4f, 1), rate: 60);
            // The rain is as wide as the enlarged cloud.
            rain.bigRain = AddRain(cloud, new(5.8f, .8f), rate: 190);
            rain.bigRain.Loops = false;
            rain.bigRain.Duration = 2.4f;
            rain.draggingPlane = new(0, 0, BedsZ);
            rain.groundLevel = 4.4f;
        });
    }

    ParticleSystem AddRain(SceneObject cloud, Vector2 size, float rate) =>
        Add(RainCloud.CreateRain(size, rate), new(0, -.8f, 0), parent: cloud.Transform).Require<ParticleSystem>();

    void AddSun()
    {
        var sun = Add(Toy.Sun(), new(4.35f, 5.15f, 3), scale: 1.45f);
        controller.sunBrick = sun.Add<LEGCSun>(component => component.sunBeam = AddEffect("Sunbeam",
            [.. beds.Select(x => Add(GardenToys.Sunlight, new(x, 2.6f, BedsZ)).Require<ParticleSystem>())]));
    }

    void AddWateringCan()
    {
        var toy = Add(Toy.WateringCan(Palette.Lagoon), new(-1.65f, 0, CanZ), yaw: 8, scale: 1.5f);
        var can = toy.AddWateringCan<WateringCan>();
        controller.waterBrick = can;
        can.pickUpSound = SFX.mf_mobbi_wateringcan_pickup;
        can.wateringSound = SFX.mf_mobbi_wateringcan_loop;
        can.promptSound = SFX.default_prompt;
        can.useDragOffset = false;
        can.depthOffset = BedsZ - CanZ;
        can.depthOffsetRange = new(-6, 6);
        can.stepDuration = .9f;
        can.finishAutoWetIn = .6f;
        float[] wateredXs = [5.5f, 4.9f, 2.1f, -1.1f];
        can.autoWaterPath = [.. wateredXs.Select(x => AddMarker("Where it waters", new(x, 4.2f, BedsZ), yaw: 0))];
        foreach (var point in can.autoWaterPath) point.LocalRotation = Angle.Euler(0, 0, 62);
        can.waterStream.waterCollisionMask = 1u << RaisedBed.Layer;
        can.waterStream.maxLifeTime = 1.6f;
        can.waterStream.flowSpeed = .45f;
    }

    void AddBeds()
    {
        var growSystem = Add<LEGCGrowSystem>(name: "Vegetables");
        controller.growSystem = growSystem;
        growSystem.restPosition = AddMarker("Rest", new(0, -20, BedsZ));
        growSystem.veggieList = [.. Harvest.All.Select(AddVegetable)];
        foreach (float x in beds)
        {
            var plinth = AddBed(x);
            growSystem.crops.Add(new(plinth, [.. Harvest.All.Select(vegetable => AddSeedPosition(vegetable, x))]));
        }
    }

    LEGCPlinth AddBed(float x)
    {
        const float Height = RaisedBed.Height;
        var bed = AddToyRoot("Bed", new(x, 0, BedsZ));
        bed.AddRenderer(RaisedBed.Model);
        bed.Layer = RaisedBed.Layer;
        bed.AddTouchArea(new Vector3(RaisedBed.Width, Height, RaisedBed.Depth), new(0, Height / 2, 0));
        var parent = bed.Transform;
        return bed.Add<LEGCPlinth>(plinth =>
        {
            plinth.plinthCenter = bed.AddChild("Middle", new(0, Height, 0)).Transform;
            plinth.harvestPosition = AddMarker("Picking place", new(x, 0, LaneZ));
            plinth.plinthBounds = new(x - 1, x + 1);
            plinth.splash = AddBurst(ParticleEffect.Splash, new(0, Height, 0), parent);
            plinth.dustEffect = AddBurst(ParticleEffect.Dust, new(0, Height, 0), parent, scale: .6f);
            plinth.sparkleEffect = AddBurst(ParticleEffect.Sparkles, new(0, Height + .6f, 0), parent, scale: 1.2f);
            plinth.growEffect = AddEffect("Growing", AddBurst(ParticleEffect.Stars, new(0, Height + .4f, -1), parent));
            plinth.wetParticles = [controller.rainBrick.smallRain.Object, controller.rainBrick.bigRain.Object];
        });
    }

    /// <summary>Adds a marker for the initial position of a vegetable in a bed, at which its top is just below the soil.</summary>
    Transform AddSeedPosition(Vegetable vegetable, float x)
    {
        float y = (RaisedBed.Height - vegetable.TotalHeight - GetGreensClearance(vegetable)) / 2;
        return AddMarker($"{vegetable.Name} seed", new(x, y, BedsZ));
    }

    /// <summary>Returns the height of a vegetable's greens above its slices, with a small margin.</summary>
    static float GetGreensClearance(Vegetable vegetable)
    {
        const float TopMargin = .1f;
        return vegetable.GreensHeight + TopMargin;
    }

    /// <summary>
    /// Adds a vegetable to the garden, initially below the soil. It rises in three growth stages: first its greens appear, then the slices
    /// down to its face, and finally the slices below the face.
    /// </summary>
    LEGCGrowable AddVegetable(Vegetable vegetable)
    {
        var sceneObject = AddToyRoot(vegetable.Name, default, FacingCamera);
        var view = sceneObject.AddChild("All of it");
        var (face, slices, greens) = vegetable.AddTo(view);
        sceneObject.AddTouchArea(new Vector3(2 * vegetable.MaxRadius, vegetable.TotalHeight, 2 * vegetable.MaxRadius),
            new(0, vegetable.TotalHeight / 2, 0));
        AddCarriedProp(sceneObject);
        return sceneObject.Add<LEGCGrowable>(growable =>
        {
            growable.viewParent = view.Transform;
            growable.expression = face;
            growable.musicId = vegetable.MusicName;
            growable.oneShotId = vegetable.TapSoundName;
            growable.highestPoint = view.AddChild("Top", new(0, vegetable.TotalHeight + GetGreensClearance(vegetable), 0)).Transform;
            growable.segments = CreateSegments(sceneObject, vegetable, greens, slices);
        });
    }

    /// <summary>
    /// Creates the growth stages of a vegetable. It rises out of the soil first as far as its greens, then down to its face, and finally
    /// with all slices.
    /// </summary>
    static List<LEGCGrowable.Segment> CreateSegments(SceneObject sceneObject, Vegetable vegetable, SceneObject greens, SceneObject[] slices)
    {
        int faceIndex = vegetable.FaceSliceIndex;
        float topHeight = GetGreensClearance(vegetable);
        float faceHeight = topHeight + (vegetable.SliceCount - faceIndex) * vegetable.SliceHeight;
        float fullHeight = topHeight + vegetable.TotalHeight;
        return
        [
            new([greens], AddStage(topHeight), VeggieExpression.Smiling),
            new([.. slices[faceIndex..]], AddStage(faceHeight), VeggieExpression.Surprised),
            new([.. slices[..faceIndex]], AddStage(fullHeight), VeggieExpression.Laughing),
        ];

        Transform AddStage(float height) => sceneObject.AddChild("Stage", new(0, height, 0)).Transform;
    }

    /// <summary>Adds the sequence in which the gardeners plant the beds, with its waypoints and one seed for each bed.</summary>
    void AddPlanting()
    {
        var sequence = Add<LEGCPlantSequence>(name: "Work");
        controller.plantSequence = sequence;
        sequence.plinths = [.. controller.growSystem.crops.Select(static crop => crop.plinth)];
        sequence.plantPosition = AddMarker("Planting place", new(4.9f, 0, LaneZ));
        sequence.seedPosition = AddMarker("Seeds' rest", new(0, -20, LaneZ));
        sequence.exitPosition = AddMarker("Way out", new(0, 0, LaneZ));
        for (int i = 0; i < beds.Length; i++)
        {
            var seed = AddToyRoot($"Seed {i + 1}", new(0, -20, LaneZ), FacingCamera);
            seed.AddPart("Look", GardenToys.Seed, angles: new(0, 180, 0));
            sequence.seeds.Add(AddCarriedProp(seed));
            // All seeds except the last one carry the next seed, because the gardener holds them as a stack.
            bool carriesNextSeed = i < beds.Length - 1;
            if (carriesNextSeed) sequence.points.Add(seed.AddChild("Next seed", new(0, .95f, 0)).Add<AttachPoint>());
        }
    }

    void AddGardeners()
    {
        foreach (var appearance in (Appearance[])[Characters.Mei, Characters.Otto, Characters.Zuri])
        {
            var body = Add(Toy.Person(appearance), new(4.9f, 0, LaneZ), FacingCamera);
            var hands = body.AddChild("Over the head", new(0, 2.65f, 0));
            controller.figs.Add(body.AddFigure<MarketFairTottle>(figure =>
            {
                figure.holdPoint = hands.Add<PropHoldPoint>(static point => point.holdPosition = HoldPosition.BothHands);
                figure.carriesOverhead = true;
            }));
        }
    }
}
