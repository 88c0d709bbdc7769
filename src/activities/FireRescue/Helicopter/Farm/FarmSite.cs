namespace Mobbi.FireRescue;

/// <summary>Site of a helicopter mission where three carrots and a flower bed need watering.</summary>
sealed class FarmSite : MissionSite
{
    const float BedZ = -2.3f;

    static readonly float[] carrotXs = [-2.8f, -1.3f, .2f];

    public FarmSite(Scene scene) : base(scene, "Farm")
    {
        AddMarker("Bed", new(carrotXs[1], 0, BedZ)).AddModel("Soil", FarmModels.Bed, scale: .5f);
        var target = AddMarker("Patch", default).Add<FarmMissionTarget>();
        var farm = target.Add<FarmAreaController>();
        farm.farmMissionTarget = target;
        foreach (float x in carrotXs) AddCarrot(farm, x);
        Mission.missionTargets = [target];
        AddRabbit(farm);
        AddFigures(farm);
        farm.confetti = AddMarker("Fireworks", new(0, 1, -1)).Add<FarmConfetti>();
        farm.confetti.confettiParticles =
            [.. ((float[])[carrotXs[0], carrotXs[^1]]).Select(x => AddSpray(ParticleEffect.Stars, new(x, 1, -1.6f), scale: 1.8f))];
        AddFlowers();
        AddScenery(Toy.FruitCrate(), new(4, 0, .6f), sound: "sfx_wood_knock", yaw: 200, scale: 1.2f);
    }

    void AddCarrot(FarmAreaController farm, float x)
    {
        var plant = Add(FarmModels.CarrotPlant, new(x, .16f, BedZ), yaw: x * 30, scale: 1.1f);
        foreach (var collider in plant.GetAll<Collider>()) collider.IsTrigger = true;
        plant.Require<RiggedModelRenderer>().Role = RenderRole.Toy;
        plant.Add<MobbiTouchInput>();
        var carrot = plant.Add<CarrotPlant>();
        carrot.animator = plant.GetOrAdd<Animator>();
        carrot.animator.Controller = CarrotAnimation.Controller;
        carrot.carrotRenderer = plant.Require<RiggedModelRenderer>();
        carrot.farmAreaController = farm;
        carrot.farmMissionTarget = farm.farmMissionTarget;
        farm.carrots.Add(carrot);
        Mission.waterTargets.Add(plant.Transform);
    }

    void AddRabbit(FarmAreaController farm)
    {
        var rabbit = Add(Toy.Animal("rabbit"), new(-4.6f, 0, -3.6f), yaw: 120, scale: 1.25f);
        farm.rabbit = rabbit.Add<FarmAreaRabbit>();
        farm.rabbit.anim = rabbit.Require<Animator>();
        farm.rabbit.anim.Controller = HelicopterAnimators.Rabbit;
        rabbit.AddTapResponse(sound: "vo_rabbit");
        rabbit.Add<SkyTouchForwarder>();
        farm.rabbitTargetPoint = AddMarker("Rabbit target", new(4.7f, 0, -3.6f)).Transform;
        // The rabbit hops from the left burrow to the right one.
        foreach (float x in (float[])[-5, 4.95f]) AddMarker("Burrow", new(x, 0, -3.2f)).AddModel("Mound", FarmModels.Burrow, scale: .75f);
    }

    void AddFigures(FarmAreaController farm)
    {
        Vector3 farmerPosition = new(1.55f, 0, -1.2f);
        var farmerFloor = AddFloorBounds(farmerPosition, width: 1.6f, depth: 1.6f);
        farm.farmer = AddFigure<HelicopterSceneTottle>(
            Characters.Gardener, farmerPosition, yaw: 210, farmerFloor, RefusalClips.Sad, Face.Sad);

        Vector3 helperPosition = new(-4.1f, 0, -1.2f);
        var helperFloor = AddFloorBounds(helperPosition, width: 1.4f, depth: 1.6f);
        var helper = AddFigure<HelicopterArmUpTottle>(
            Characters.Ravi, helperPosition, yaw: 145, helperFloor, RefusalClips.Shrugging, Face.Thoughtful);
        var hand = helper.Object.Require(HoldSockets.RightHand).Transform;
        Add(Toy.WateringCan(), default, scale: .8f, parent: hand).Layer = NoWaterCollisionLayer;
        farm.farmMissionTarget.tottles = [farm.farmer, helper];
    }

    void AddFlowers()
    {
        var bed = AddMarker("Flower patch", new(3.05f, 0, -2));
        bed.AddModel("Soil", FarmModels.FlowerBed);
        bed.AddTouchArea(new(2.7f, .5f, 2), new(0, .1f, 0));
        Mission.waterTargets.Add(bed.Transform);
        var patch = bed.Add<HelicopterFlowerPatch>();
        Colour[] petalColours = [Palette.Poppy, Palette.Blossom, Palette.Honey, Palette.Plum, Palette.Milk];
        for (int i = 0; i < 9; i++)
        {
            int row = i / 3;
            int column = i % 3;
            Vector3 position = new((column - 1) * .75f + row % 2 * .2f, .03f, (row - 1) * .5f);
            patch.flowers.Add(AddFlower(bed, position, petalColours[i % petalColours.Length], yaw: i * 40));
        }
    }

    Transform AddFlower(SceneObject bed, Vector3 position, Colour petals, float yaw)
    {
        // The scale of the toy compensates for the small scale of the flower, which is at most about a third.
        var flower = bed.AddChild("Flower", position);
        Add(Toy.Flower(petals), default, yaw, scale: 4.2f, flower.Transform);
        foreach (var collider in flower.GetAllInChildren<Collider>()) collider.IsEnabled = false;
        return flower.Transform;
    }
}
