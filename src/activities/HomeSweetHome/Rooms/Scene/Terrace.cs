namespace Mobbi.HomeSweetHome;

/// <summary>Builds the terrace of the tall house, with the grandmother and her plants.</summary>
sealed class Terrace(SubScene scene, Storey storey, Bird_ROOM bird)
{
    public void Build()
    {
        using var _ = storey.Enter();
        var room = storey.AddRoom("Terrace", Toy.Person(Characters.Grandmother), RoomsToys.TerraceFloor);
        room.isOutdoors = true;
        scene.AddFloor(Pattern.Boards(new(0xE7C08C)));
        scene.AddClouds();
        storey.AddResident<RoomTottle>(room, Characters.Grandmother, -.2f, yaw: 170);
        scene.Add(new PotOfFlowers<SpinningFlowers>(Palette.Blossom, Palette.Honey), new(-3.3f, 0, .4f), scale: 1.3f)
            .WithBoxCollider(new(1.8f, 3, 1), new(0, 1.5f, 0));
        scene.Add(Toy.Sunflower(), new(3.6f, 0, 1.1f), scale: 1.3f)
            .AddTappableEffect<TappableEffect>(SFX.hh_vine_shake_particles, new(0, 3.2f, -.5f), BurstEffects.Leaves);
        AddTomatoPlant();
        var can = AddWateringCan();
        room.baseProps.Add(can);
        room.mainProp = can;
        bird.gardenTransform = scene.AddMarker("Hedge perch", new(.975f, 1.13f, 2.05f));
        room.Entered += bird.GoToGarden;
    }

    void AddTomatoPlant()
    {
        var stake = scene.Add("Tomatoes", new(1.75f, 0, .5f)).WithBoxCollider(new(2, 5.4f, 1.2f), new(0, 2.7f, 0));
        stake.Transform.Sizing = Sizing.Toy;
        stake.AddPart("Stake", RoomsToys.TomatoPlant);
        var plant = stake.Add<TomatoGrowth_ROOM>();
        Storey.AddTapInput(plant.Object);
        plant.particles = scene.AddBurst(ParticleEffect.Sparkles, new(0, 2, 0), stake.Transform, seconds: .5f);
        plant.tomatoes = [AddTomato(-.3f, 1.7f), AddTomato(.3f, 3.05f), AddTomato(-.3f, 4.4f)];

        SceneObject AddTomato(float x, float y) =>
            scene.Add(Toy.Tomato(), new(x, y, -.4f), scale: 1.9f, parent: stake.Transform).DisableColliders();
    }

    WateringCan AddWateringCan()
    {
        var can = scene.Add(Toy.WateringCan(Palette.Ocean), new(2.9f, 0, Storey.DragZ - .2f), scale: 1.35f).AddWateringCan<WateringCan>();
        can.pickUpSound = SFX.hh_mobbi_wateringCan_pickUp;
        can.wateringSound = SFX.hh_mobbi_wateringCan_loop;
        can.promptSound = SFX.default_prompt_01;
        can.groundLevel = storey.FloorY;
        can.finishAutoWetIn = 2.5f;
        can.autoWaterPath = [scene.Add("Watering position", new(-1, 1.9f, .3f), new(0, 0, 62)).Transform];
        return can;
    }
}
