namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods that add tappable scenery to the sky: animals on clouds, and the moon.</summary>
static class CloudAnimals
{
    // The animals from left to right, with the heights of their clouds above the ground.
    static readonly (string Species, string Call, float Height)[] animals =
    [
        ("lamb", "Lamb_Baa", 12),
        ("kitten", "kitten_call", 19),
        ("baby elephant", "Elephant", 26),
        ("owl", "owl_call", 15),
        ("penguin chick", "BabyPenguin", 22),
        ("piglet", "piglet_call", 29),
    ];

    public static void AddCloudAnimals(this Scene scene, FH_SceneController game)
    {
        const float FirstX = -.8f;
        const float Z = 33;
        foreach (var (i, (species, call, height)) in animals.Index())
        {
            // The clouds are spread evenly over the distance after which they reappear, from -WrapX to WrapX.
            float x = ScrollingClouds.WrapX * (2f * i / animals.Length + FirstX);
            var cloud = scene.AddCloud(game, new(x, height, Z), parallax: .34f);
            var bed = cloud.cloudGroup.AddChild("Bed", scale: 2.1f);
            bed.AddChild("Cloud").AddRenderer(CloudModels.DawnCloud, RenderRole.Backdrop);
            var figure = scene.Add(Toy.Animal(species), new(-.3f, 3.3f, -.3f), yaw: i % 2 == 0 ? 155 : 205, scale: 3.4f,
                parent: cloud.cloudGroup.Transform);
            figure.MakeCollidersTriggers().AddSteering(game.airplane);
            MakeGreeter(figure, call, game.airplane, bed);
        }
    }

    /// <summary>Adds the moon, which only comes into view when the plane flies high.</summary>
    public static void AddMoon(this Scene scene, Airplane plane) =>
        scene.AddTappable(plane, Toy.Moon(), new(17, 41, 66), scale: 2.6f, sound: "moon_bounce");

    static void MakeGreeter(SceneObject figure, string call, Airplane plane, SceneObject bed)
    {
        var animal = figure.Add<CloudAnimal>();
        animal.airplane = plane;
        animal.animator = figure.Require<Animator>();
        animal.cloud = bed;
        animal.callSound = call;
    }
}
