namespace Mobbi.RescueAdventure;

/// <summary>Adds the fire station with its door, its windows, the alarm bell, and the fire engine in the garage.</summary>
static class FireStationSetup
{
    /// <summary>Adds the fire station with all its interactive parts.</summary>
    public static void AddFireStation(this SubScene scene, FireDog dog, Transform hydrant)
    {
        var house = scene.Add("Station", scale: scene.ToyScale).WithModel(FireStationModel.Model);
        house.AddChild("Wall").WithBoxCollider(new(30, 10, .6f), new(0, 5, .3f)).Layer = FireYardLayers.Wall;
        scene.AddDoor(house, dog, hydrant);
        scene.AddShutter(house);
        scene.AddUpperWindow(house);
        scene.AddAlarmBell(house);
        scene.AddLantern(x: -1.75f);
        scene.AddLantern(x: 1.05f);
        scene.AddParkedFireEngine();
    }

    static void AddLantern(this SubScene scene, float x) =>
        scene.Add(Toy.Lantern(Palette.Night), new(x, 1.6f, -.55f)).WithWallHook().AddTapResponse(sound: "sfx_bell");

    static void AddParkedFireEngine(this SubScene scene)
    {
        var truck = scene.Add(Toy.FireEngine(), new(FireStationOpenings.Gate.X * scene.ToyScale, 0, 2.1f), yaw: 90, scale: .95f);
        truck.Add<TruckSiren>(siren =>
        {
            siren.aSource = truck.Add<SoundSource>();
            siren.sirenClip = scene.FindSound("long_siren");
            siren.sirenParticles = scene.MakeTemplate("Blue light");
            siren.sirenParticles.Transform.Parent = truck.Transform;
            siren.sirenParticles.Transform.LocalPosition = new(2.2f, 4.9f, 0);
            siren.sirenParticles.Add<Glow>(static glow =>
            {
                glow.Colour = Palette.Ocean.Mix(Palette.Sky, .4f);
                glow.Radius = 3;
                glow.Range = 8;
            });
        });
    }
}
