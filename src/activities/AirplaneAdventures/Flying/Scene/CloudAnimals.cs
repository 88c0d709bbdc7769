namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods that add tappable scenery to the sky: animals on clouds, and the moon.</summary>
static class CloudAnimals
{
    static readonly (string Species, string Call)[] animals =
    [
        ("lamb", "Lamb_Baa"),
        ("kitten", "kitten_call"),
        ("baby elephant", "Elephant"),
        ("owl", "owl_call"),
        ("penguin chick", "BabyPenguin"),
        ("piglet", "piglet_call"),
    ];

    public static void AddCloudAnimals(this Scene scene, FH_SceneController game)
    {
        for (int i = 0; i < animals.Length; i++)
        {
            Vector3 position = new(ScrollingClouds.WrapX * (2f * i / animals.Length - .8f), 12 + i * 7 % 18, 33);
            var cloud = scene.AddCloud(game, position, parallax: .34f);
            var bed = cloud.cloudGroup.AddChild("Bed", scale: 2.1f);
            bed.AddChild("Cloud").AddRenderer(CloudModels.DawnCloud, RenderRole.Backdrop);
            var figure = scene.Add(Toy.Animal(animals[i].Species), new(-.3f, 3.3f, -.3f), yaw: i % 2 == 0 ? 155 : 205, scale: 3.4f,
                parent: cloud.cloudGroup.Transform);
            figure.MakeCollidersTriggers().AddSteering(game.airplane);
            MakeGreeter(figure, animals[i].Call, game.airplane, bed);
        }
    }

    /// <summary>Adds the moon, which is high enough to be visible only when the plane flies high.</summary>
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
