using static Toybox.AnimatorState;

namespace Mobbi.MarketFair;

/// <summary>Models and animations of the tractor, its trailers and the distant fair.</summary>
static class TractorToys
{
    /// <summary>Distance between the centres of the tractor and the first trailer, in toy units.</summary>
    public const float FirstTrailerDistance = 5.6f;

    /// <summary>Distance between the centres of two trailers, in toy units.</summary>
    public const float TrailerSpacing = 5;

    /// <summary>Height of a trailer's loading area above the ground, in toy units.</summary>
    public const float TrailerBedHeight = 1.5f;

    public static readonly AnimatorController TractorController = ObjectControllers.GetLoopController(RideClips.Still)
        .With(new AnimatorLayer("Engine", While("IsEngineRunning", RideClips.Chugging)) { IsAdditive = true });

    /// <summary>Animator controller of the tractor's driver, who holds the steering wheel with both hands.</summary>
    public static readonly AnimatorController Driver = FigureControllers.Figure.With("Tractor driver",
        While("IsSitting, IsIdle", FigureClips.Steering));

    static readonly Colour[] trailerColours = [Palette.Ocean, Palette.Leaf, Palette.Plum];

    public static readonly Toy[] Trailers = [.. trailerColours.Select(CreateTrailer)];

    /// <summary>Model of the distant fair: striped tents with flags.</summary>
    public static readonly Model FairTents = Model.Create(static mesh =>
    {
        AddTent(mesh, x: -3.4f, size: .8f, Palette.Poppy);
        AddTent(mesh, x: 0, size: 1.15f, Palette.Ocean);
        AddTent(mesh, x: 3.8f, size: .9f, Palette.Poppy);
    });

    static Toy CreateTrailer(Colour colour)
    {
        var model = Bodywork.CreateVehicleRig(mesh => DrawTrailer(mesh, colour));
        model.AddAxles(sideOffset: 1.35f, radius: .62f, thickness: .42f, Palette.Honey, frontZ: 1.2f, backZ: -1.2f);
        return new Toy
        {
            Name = "Trailer",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            CollisionShapes = [CollisionShape.Box(new(3.2f, 1.4f, 4.3f), new(0, .8f, 0))],
        };
    }

    static void DrawTrailer(MeshBuilder mesh, Colour colour)
    {
        DrawChassis(mesh);
        mesh.SetPaint(colour).AddStandingBox(0, .95f, 0, new(4.3f, .42f, 3.2f), edgeRadius: .12f);
        DrawBales(mesh);
        DrawPeg(mesh);
        DrawSides(mesh, colour.Mix(Palette.Milk, .35f));
    }

    static void DrawChassis(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night).AddBox(0, .82f, 0, new(4, .26f, 1.2f), edgeRadius: .1f);
        // The drawbar.
        mesh.AddTube(radius: .11f, segments: 8, new(1.9f, .8f, 0), new(2.75f, .8f, 0));
    }

    static void DrawBales(MeshBuilder mesh)
    {
        const int BaleCount = 5;
        mesh.SetPaint(Palette.Straw.WithGloss(.3f));
        for (int i = 0; i < BaleCount; i++)
            mesh.AddStandingBox(-1.64f + i * .82f, 1.32f, 0, new(.78f, .18f, 2.9f), edgeRadius: .06f);
    }

    // Adds the peg that holds a vegetable.
    static void DrawPeg(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.5f));
        mesh.AddRevolved(new(0, TrailerBedHeight, 0), segments: 16, edgeRadius: .05f, new(0, 0), new(.3f, 0), new(.3f, .14f), new(0, .14f));
    }

    static void DrawSides(MeshBuilder mesh, Colour colour) =>
        mesh.SetPaint(colour).ForBothSides(2.08f, x => mesh.AddStandingBox(x, 1.3f, 0, new(.16f, .5f, 3.1f), edgeRadius: .07f));

    static void AddTent(MeshBuilder mesh, float x, float size, Colour colour)
    {
        using var tent = mesh.PushTransform(new Vector3(x, 0, 0), scale: size);
        for (int i = 0; i < 12; i++)
        {
            mesh.SetPaint((i % 2 == 0 ? colour.Mix(Palette.Milk, .3f) : Palette.Milk).WithGloss(.2f));
            using var side = mesh.PushTransform(Vector3.Zero, yaw: i * 30);
            mesh.AddBox(0, .8f, -1.5f, new(.82f, 1.6f, .12f), edgeRadius: .04f);
            mesh.AddTube(3, static t => .42f * (1 - t) + .03f, new(0, 1.6f, -1.35f), new(0, 3, -.05f));
        }
        // The pole and its flag.
        mesh.SetPaint(Palette.Honey).AddTube(radius: .05f, segments: 5, new(0, 2.9f, 0), new(0, 4, 0));
        mesh.SetPaint(colour).AddBox(.4f, 3.78f, 0, new(.8f, .42f, .06f), edgeRadius: .02f);
    }
}
