using Toybox.Toys.Mazes;

namespace Mobbi.Cars;

/// <summary>
/// Themes, obstacles and textures of the car maze. The obstacles are embroidered flowers, and toys that stand on the play mat.
/// </summary>
static class PlayMatObstacles
{
    /// <summary>
    /// Themes of the car maze, each with its obstacles. Most obstacles are flat flowers, so that the larger ones stay visible.
    /// </summary>
    public static MazeTheme[] Themes => field ??=
    [
        new("Village", Daisies,
            (Percent: 10, Homes), (Percent: 12, FireStations), (Percent: 10, Trees), (Percent: 3, Apples),
            (Percent: 9, Buses), (Percent: 15, Buttercups)),
        new("Park", Daisies,
            (Percent: 12, Ponds), (Percent: 9, Trees), (Percent: 5, Firs), (Percent: 4, Homes),
            (Percent: 10, Trains), (Percent: 10, Slides), (Percent: 15, Buttercups)),
        new("School street", Daisies,
            (Percent: 12, Schools), (Percent: 7, RingStackers), (Percent: 7, SpinningTops), (Percent: 7, Buses),
            (Percent: 8, Trees), (Percent: 7, Homes), (Percent: 15, Buttercups)),
    ];

    /// <summary>Texture of the maze's finish: a golden trophy under a chequered sign.</summary>
    public static Texture Finish { get; } = RenderPicture(PlayMat.CreateToy("Finish", static mesh =>
    {
        mesh.ForBothSides(1.55f, x => mesh.DrawAt(new(x, 0, .1f), DrawFinishPost));
        mesh.DrawAt(new(0, 3.5f, .1f), DrawChequeredSign);
        using (mesh.PushTransform(new Vector3(0, 0, -.2f), scale: 1.35f)) mesh.AddModel(Toy.Trophy().Model!);
    }), width: 384, pitch: 24);

    /// <summary>Renders the maze sprites of a car with its driver.</summary>
    public static MazeVehicleSprites RenderSprites(Car car) => MazeVehicleSprites.FromPortrait(new(car)
    {
        Width = 512,
        Margin = .05f,
        Customise = sceneObject =>
        {
            var seat = sceneObject.RequireInChildren<ComponentType_Top>().Seat.Transform;
            var driver = CarDrivers.All[CarSelector.GetDriverByTop(car.Top)];
            var person = sceneObject.Scene.Add(Toy.RoundPerson(driver), parent: seat);
            var pose = new Pose();
            SeatedClips.Steering.Apply(pose, 0);
            person.Require<RiggedModelRenderer>().ApplyPose(pose);
        },
    });

    static MazeObstacle Daisies => field ??= CreateFlower(0xFFFFF6E0);

    static MazeObstacle Buttercups => field ??= CreateFlower(0xFFFFD65A);

    static MazeObstacle Homes => field ??= Create(PlayMatBuildings.House, large: PlayMatBuildings.TownHouse, sound: "wood_knock");

    static MazeObstacle Trees => field ??= Create(PlayMatGardens.Tree, large: PlayMatGardens.Grove, sound: "bush_ontap");

    static MazeObstacle Firs => field ??= Create(PlayMatGardens.Fir, large: PlayMatGardens.Grove, sound: "bush_ontap");

    static MazeObstacle Apples => field ??= Create(PlayMatGardens.AppleTree, large: null, sound: "bush_ontap");

    static MazeObstacle FireStations => field ??= CreateLarge(PlayMatBuildings.FireStation, sound: "sfx_tsg_loader_bell");

    static MazeObstacle Schools => field ??= CreateLarge(PlayMatBuildings.SchoolHouse, sound: "sfx_sd_school_bell");

    static MazeObstacle Ponds => field ??= CreateLarge(PlayMatGardens.DuckPond, sound: "duck_call", height: 5.8f);

    static MazeObstacle Buses => field ??= CreateLarge(Toy.Bus(Palette.Honey), sound: "truck_horn", yaw: 118);

    static MazeObstacle Trains => field ??= CreateLarge(Toy.ToyTrain(), sound: "train_whistle", yaw: 20, height: 5.2f);

    static MazeObstacle Slides => field ??= CreateLarge(Toy.Slide(), sound: "wood_knock", yaw: -50);

    static MazeObstacle RingStackers => field ??= CreateLarge(Toy.StackingRings(), sound: "wood_knock");

    static MazeObstacle SpinningTops => field ??= CreateLarge(Toy.SpinningTop(), sound: "wood_knock");

    static void DrawFinishPost(MeshBuilder mesh)
    {
        const int StripeCount = 5;
        const float StripeHeight = .56f;
        for (int i = 0; i < StripeCount; i++)
        {
            mesh.SetPaint(i % 2 == 0 ? Palette.Poppy : Palette.Milk);
            mesh.AddStandingBox(0, .2f + i * StripeHeight, 0, new(.42f, StripeHeight, .42f), edgeRadius: .08f);
        }
        mesh.SetPaint(WoodenHouse.Wood).AddStandingBox(new(.95f, .24f, .95f), edgeRadius: .1f);
        mesh.SetPaint(new Colour(0xF7B93E)).AddSphere(new(0, 4.35f, 0), radius: .34f, detail: 6);
    }

    static void DrawChequeredSign(MeshBuilder mesh)
    {
        Vector3 square = new(.5f, .4f, .1f);
        mesh.SetPaint(WoodenHouse.Wood).AddBox(new(3.9f, 1.3f, .34f), edgeRadius: .12f);
        for (int row = -1; row <= 1; row++)
            for (int column = -3; column <= 3; column++)
            {
                mesh.SetPaint((row + column) % 2 == 0 ? Palette.Milk : Palette.Night);
                mesh.AddBox(column * square.X, row * square.Y, -.2f, square, edgeRadius: .01f, steps: 1);
            }
    }

    static MazeObstacle CreateFlower(uint petalColour) =>
        new(PlayMatTextures.CreateFlower(petalColour), Sound: "bush_ontap") { IsFlat = true };

    /// <summary>Creates a maze obstacle that covers one tile.</summary>
    /// <param name="large">Toy that replaces the small one where a square of four tiles is free, or null for none.</param>
    static MazeObstacle Create(Toy toy, Toy? large, string sound) =>
        new(RenderPicture(toy), sound) { Large = large is null ? null : RenderLarge(large, sound) };

    /// <summary>
    /// Creates a maze obstacle that covers a square of four tiles. Where there is too little space, a pink flower replaces it.
    /// </summary>
    /// <inheritdoc cref="RenderPicture"/>
    static MazeObstacle CreateLarge(Toy toy, string sound, float yaw = 0, float? height = null) =>
        CreateFlower(0xFFF79BB0) with { Large = RenderLarge(toy, sound, yaw, height) };

    static MazeObstacle RenderLarge(Toy toy, string sound, float yaw = 0, float? height = null) =>
        new(RenderPicture(toy, width: 384, yaw, height: height), sound);

    /// <summary>Renders a toy to a texture for the maze.</summary>
    /// <param name="height">Height of the visible area in toy units, or null to show the whole toy. Flat toys need a height, so that they
    /// stand on their shadow.</param>
    static Texture RenderPicture(Toy toy, int width = 192, float yaw = 0, float pitch = 40, float? height = null) => new Portrait(toy)
    {
        Width = width,
        Yaw = yaw,
        Pitch = pitch,
        Crop = height is { } units ? (new(0, .19f * units), units) : null,
    }.CreateTexture();
}
