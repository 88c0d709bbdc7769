namespace Toybox.Toys;

// Factory methods for balls and other sports equipment.
public partial record Toy
{
    public static Toy Football(Colour? fields = null) =>
        GetOrBuild(fields, () => CreateBall("Football", FootballModel.Create(fields ?? Palette.Night), radius: .45f));

    public static Toy Basketball(Colour? skin = null) =>
        GetOrBuild(skin, () => CreateBall("Basketball", BallModels.CreateBasketball(skin ?? Palette.Carrot), radius: .48f));

    public static Toy Volleyball(Colour? colour = null, Colour? stripes = null) =>
        GetOrBuild((colour, stripes), () =>
            CreateBall("Volleyball", VolleyballModel.Create(colour ?? Palette.Honey, stripes ?? Palette.Ocean), radius: .45f));

    public static Toy TennisBall(Colour? skin = null, Colour? seam = null) =>
        GetOrBuild((skin, seam), () =>
            CreateBall("Tennis ball", BallModels.CreateTennisBall(skin ?? Palette.Lime, seam ?? Palette.Milk), radius: .17f));

    public static Toy Baseball() =>
        GetOrBuild(() => CreateBall("Baseball", BallModels.CreateTennisBall(Palette.Milk, Palette.Poppy), radius: .19f));

    public static Toy RugbyBall(Colour? skin = null) =>
        GetOrBuildStatic(skin, "Rugby ball", mesh => RugbyBallModel.Draw(mesh, skin ?? Palette.Cocoa.Mix(Palette.Carrot, .4f)));

    public static Toy BowlingBall(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Bowling ball", mesh => BowlingBallModel.Draw(mesh, colour ?? Palette.Plum));

    public static Toy Skittle(Colour? stripe = null) =>
        GetOrBuildStatic(stripe, "Skittle", mesh => SkittleModel.Draw(mesh, stripe ?? Palette.Poppy));

    public static Toy TennisRacket(Colour? rim = null, Colour? grip = null) =>
        GetOrBuildStatic((rim, grip), "Tennis racket", mesh => TennisRacketModel.Draw(mesh, rim ?? Palette.Ocean, grip ?? Palette.Night));

    public static Toy BaseballBat(Colour? grip = null) =>
        GetOrBuildStatic(grip, "Baseball bat", mesh => BatsAndClubs.DrawBaseballBat(mesh, grip ?? Palette.Poppy));

    public static Toy HockeyStick(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Hockey stick", mesh => BatsAndClubs.DrawHockeyStickWithPuck(mesh, colour ?? Palette.Leaf));

    public static Toy GolfClub(Colour? grip = null) =>
        GetOrBuildStatic(grip, "Golf club", mesh => BatsAndClubs.DrawGolfClubWithBall(mesh, grip ?? Palette.Ocean));

    public static Toy Goal(Colour? frame = null) =>
        GetOrBuildStatic(frame, "Goal", mesh => GoalModel.Draw(mesh, frame ?? Palette.Milk));

    public static Toy BasketballHoop(Colour? post = null, Colour? board = null) =>
        GetOrBuild((post, board), () =>
            CreateStaticToy("Basketball hoop", mesh => BasketballHoopModel.Draw(mesh, post ?? Palette.Ocean, board ?? Palette.Poppy))
                .WithSockets(CreateHoldSocket("Ring", height: 2.98f, z: -.32f)));

    /// <summary>Returns a net between two posts. Use a high net for volleyball and a low one for tennis.</summary>
    public static Toy Net(Colour? posts = null, float height = 2.6f) =>
        GetOrBuildStatic((posts, height), "Net", mesh => BallGameNetModel.Draw(mesh, posts ?? Palette.Ocean, height));

    /// <summary>Creates a ball that rests on the ground.</summary>
    /// <param name="ball">Model of the ball, with a radius of 1.</param>
    static Toy CreateBall(string name, Model ball, float radius) => new()
    {
        Name = name,
        Model = Model.Create(mesh =>
        {
            using (mesh.PushTransform(new Vector3(0, radius, 0), yaw: 15, pitch: 18, scale: radius)) mesh.AddModel(ball);
        }),
        CollisionShapes = [CollisionShape.Sphere(radius, new(0, radius, 0))],
    };
}
