using Toybox.Toys.Household;

namespace Mobbi.MarketFair;

/// <summary>A walled garden at dawn: three beds of clay under a large sun, a cloud that wants to help, and a can.</summary>
sealed class GardenScene : FairPlace
{
    /// <summary>The depths of the beds, of the gardeners and of the can.⧉3</summary>
    const float BedsZ = .9f;
    const float LaneZ = -.95f;
    const float CanZ = -1.8f;

    static readonly float[] beds = [-3.2f, 0, 3.2f];

    LEGCSceneController garden = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Dawn;
        LookFrom(new(0, 4.4f, -13), new(0, 2.5f, 1));
        SetSoundscape("sprouts", around: "countryside");
        garden = AddController<LEGCSceneController>();
        garden.confettiEffect = AddPartyCannons();
        AddScenery();
        AddTools();
        AddBeds();
        AddPeople();
    }

    void AddScenery()
    {
        Add(new LandBackdrop(Pattern.Plain(new(0xE2A883)), Skyline.Trees(new(0xC9A3A0), new(0xE6BDB2))));
        Add(new WallPanel(Pattern.Bricks(new(0xE2A88A), new(0xEBBDA0))) { Width = 60, Height = 4.6f, HasSkirting = false },
            new(0, 0, 3.4f));
        AddCustom("Coping", new(0, 2.3f, 3.4f))
            .AddRenderer(Model.Create(static mesh => mesh.In(new Colour(0xF0C8AC).Shine(.2f)).AddBox(new(60, .4f, .9f), .15f)));
        Scatter(Toy.Sunflower(4), "sfx_flower", 1, (-5.6f, 2.7f), (-4.9f, 2.9f), (5.3f, 2.9f));
        Add(Toy.Animal("snail"), new(2.1f, 0, -1.9f), yaw: 120, scale: 1.3f).WithTapResponse(SFX.mf_snail_on_tap);
        Add(Toy.Animal("ladybird"), new(-4.1f, 2.4f, 3.1f), yaw: 150, scale: 1.2f).WithTapResponse(SFX.mf_ladybug_on_tap);
        var bee = Add(GardenToys.Bee, new(-4.4f, 3.6f, 2), yaw: 145, scale: 1.5f);
        bee.Require<Animator>().SetBool("isFlying", true);
        var face = bee.WithFace<VeggieExpression>();
        bee.WithTapResponse(SFX.mf_bee_on_tap).Touched += () => face.PushExpression(VeggieExpression.SmilingX, 2, false);
    }

    void AddTools()
    {
        var cloud = AddCustom("Rain cloud", new(0, 5.05f, BedsZ));
        cloud.AddRenderer(GardenToys.Cloud);
        cloud.Add<Animator>(static animator => animator.Controller = GardenToys.CloudMoves);
        cloud.Touchable(new Vector3(5.4f, 2.6f, 1.6f), new(0, .2f, 0));
        garden.rainBrick = cloud.Add<LEGCRain>(rain =>
        {
            rain.smallRain = Add(GardenToys.Rain(new(3.4f, 1), 60), new(0, -.8f, 0), parent: cloud.Transform).Require<ParticleSystem>();
            // As wide as the cloud gets.
            rain.bigRain = Add(GardenToys.Rain(new(5.8f, .8f), 190), new(0, -.8f, 0), parent: cloud.Transform).Require<ParticleSystem>();
            rain.bigRain.Loops = false;
            rain.bigRain.Duration = 2.4f;
            rain.draggingPlane = new(0, 0, BedsZ);
            rain.groundLevel = 4.4f;
        });

        var sun = Add(Toy.Sun(), new(4.35f, 5.15f, 3), scale: 1.45f);
        garden.sunBrick = sun.Add<LEGCSun>(it => it.sunBeam = AddEffect("Sunbeam",
            [.. beds.Select(x => Add(GardenToys.Sunlight, new(x, 2.6f, BedsZ)).Require<ParticleSystem>())]));

        var toy = Add(Toy.WateringCan(Palette.Lagoon), new(-1.65f, 0, CanZ), yaw: 8, scale: 1.5f);
        var can = garden.waterBrick = toy.WithWater<WateringCan>();
        can.pickUpSound = SFX.mf_mobbi_wateringcan_pickup;
        can.wateringSound = SFX.mf_mobbi_wateringcan_loop;
        can.promptSound = SFX.default_prompt;
        can.useDragOffset = false;
        can.offset = BedsZ - CanZ;
        can.bounds = new(-6, 6);
        can.stepDuration = .9f;
        can.finishAutoWetIn = .6f;
        can.autoWaterPath = [.. new[] { 5.5f, 4.9f, 2.1f, -1.1f }.Select(x => Mark("Where it waters", new(x, 4.2f, BedsZ), 0))];
        foreach (var target in can.autoWaterPath) target.LocalRotation = Angle.Euler(0, 0, 62);
        can.waterStream.waterCollisionMask = 1u << GardenToys.BedLayer;
        can.waterStream.maxLifeTime = 1.6f;
        can.waterStream.flowSpeed = .45f;
    }

    void AddBeds()
    {
        var grow = garden.growSystem = Add<LEGCGrowSystem>(name: "Vegetables");
        grow.restPosition = Mark("Rest", new(0, -20, BedsZ));
        grow.veggieList = [.. Harvest.All.Select(Grown)];
        foreach (float x in beds)
        {
            var bed = AddCustom("Bed", new(x, 0, BedsZ));
            bed.AddRenderer(GardenToys.Bed);
            bed.Layer = GardenToys.BedLayer;
            bed.Touchable(new Vector3(4.9f, GardenToys.BedHeight, 3.6f), new(0, GardenToys.BedHeight / 2, 0));
            var top = bed.Transform;
            float height = GardenToys.BedHeight;
            var plinth = bed.Add<LEGCPlinth>(it =>
            {
                it.plinthCenter = bed.AddChild("Middle", new(0, height, 0)).Transform;
                it.harvestPosition = Mark("Picking place", new(x, 0, LaneZ));
                it.plinthBounds = new(x - 1, x + 1);
                it.splash = Burst(ParticleEffect.Splash, new(0, height, 0), top);
                it.dustEffect = Burst(ParticleEffect.Dust, new(0, height, 0), top, .6f);
                it.sparkleEffect = Burst(ParticleEffect.Sparkles, new(0, height + .6f, 0), top, 1.2f);
                it.growEffect = AddEffect("Growing", Burst(ParticleEffect.Stars, new(0, height + .4f, -1), top));
                it.wetParticles = [garden.rainBrick.smallRain.Object, garden.rainBrick.bigRain.Object];
            });
            grow.crops.Add(new(plinth, [.. Harvest.All.Select(vegetable =>
                Mark($"{vegetable.Name} seed", new(x, (height - vegetable.Tall - Top(vegetable)) / 2, BedsZ)))]));
        }
    }

    // How high its greens are.
    static float Top(Vegetable vegetable) => vegetable.GreensHeight + .1f;

    // As a seed, all of it is below the earth; its stages lift the greens, the face and the rest out of that.
    LEGCGrowable Grown(Vegetable vegetable)
    {
        var sceneObject = AddCustom(vegetable.Name, default, FacingCamera);
        var all = sceneObject.AddChild("All of it");
        var (face, slices, greens) = vegetable.AddTo(all);
        sceneObject.Touchable(new Vector3(2 * vegetable.MaxRadius, vegetable.Tall, 2 * vegetable.MaxRadius), new(0, vegetable.Tall / 2, 0));
        sceneObject.Add<BaseProp>(static prop => (prop.holdPosition, prop.returnToOrigin) = (HoldPosition.BothHands, false));
        return sceneObject.Add<LEGCGrowable>(it =>
        {
            (it.viewParent, it.expression, it.musicId, it.oneShotId) = (all.Transform, face, vegetable.Sting, vegetable.OneShot);
            it.highestPoint = all.AddChild("Top", new(0, vegetable.Tall + Top(vegetable), 0)).Transform;
            float sprout = Top(vegetable);
            float head = sprout + (vegetable.Count - vegetable.Face) * vegetable.Height;
            it.segments =
            [
                new([greens], Rise(sprout), VeggieExpression.Smiling),
                new([.. slices[vegetable.Face..]], Rise(head), VeggieExpression.Surprised),
                new([.. slices[..vegetable.Face]], Rise(sprout + vegetable.Tall), VeggieExpression.Laughing),
            ];
            Transform Rise(float y) => sceneObject.AddChild("Stage", new(0, y, 0)).Transform;
        });
    }

    void AddPeople()
    {
        var work = garden.plantSequence = Add<LEGCPlantSequence>(name: "Work");
        work.plinths = [.. garden.growSystem.crops.Select(static crop => crop.plinth)];
        work.plantPosition = Mark("Planting place", new(4.9f, 0, LaneZ));
        work.seedPosition = Mark("Seeds' rest", new(0, -20, LaneZ));
        work.exitPosition = Mark("Way out", new(0, 0, LaneZ));
        for (int i = 0; i < beds.Length; i++)
        {
            var seed = AddCustom($"Seed {i + 1}", new(0, -20, LaneZ), FacingCamera);
            seed.AddPart("Look", GardenToys.Seed, angles: new(0, 180, 0));
            work.seeds.Add(seed.Add<BaseProp>(static prop => (prop.holdPosition, prop.returnToOrigin) = (HoldPosition.BothHands, false)));
            // They ride on each other.
            if (i < beds.Length - 1) work.points.Add(seed.AddChild("Next seed", new(0, .95f, 0)).Add<AttachPoint>());
        }
        foreach (var appearance in (Appearance[])[Characters.Mei, Characters.Otto, Characters.Zuri])
        {
            var body = Add(Toy.Person(appearance), new(4.9f, 0, LaneZ), FacingCamera);
            var hands = body.AddChild("Over the head", new(0, 2.65f, 0));
            garden.figs.Add(body.WithFigure<MarketFairTottle>(it =>
            {
                it.holdPoint = hands.Add<PropHoldPoint>(static point => point.holdPosition = HoldPosition.BothHands);
                it.liftsHigh = true;
            }));
        }
    }
}
