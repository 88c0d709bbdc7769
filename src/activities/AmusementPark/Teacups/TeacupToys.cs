using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.AmusementPark;

/// <summary>3D models of the teacup ride. Parts that move independently are separate models.</summary>
static class TeacupToys
{
    public const float TableHeight = .5f;

    public const int TableTeeth = 36;
    public const int SmallGearTeeth = 12;

    static readonly Colour violet = new(0x8B6BD0);
    static readonly Colour cream = new(0xFFF4DC);

    /// <summary>Gear-shaped turntable of the teacup ride, with a teapot in the centre.</summary>
    public static Toy Turntable { get; } = CreateToy("Turntable", static mesh =>
    {
        Vector2[] tableProfile = [new(0, 0), new(5.1f, 0), new(5.1f, TableHeight), new(0, TableHeight)];
        DrawGear(mesh, TableTeeth, radius: 5.5f, height: .3f, ParkToys.Brass);
        mesh.SetPaint(cream).AddRevolved(default, segments: 56, edgeRadius: .08f, tableProfile);
        DrawTableRing(mesh);
        DrawTeapot(mesh);
    });

    public static Toy SmallGear { get; } = CreateToy("Small gear", static mesh =>
    {
        Vector2[] hubProfile = [new(0, 0), new(.9f, 0), new(.7f, .25f), new(0, .25f)];
        DrawGear(mesh, SmallGearTeeth, radius: 1.83f, height: .34f, Palette.Poppy);
        mesh.SetPaint(cream).AddRevolved(new(0, .3f, 0), segments: 24, edgeRadius: .05f, hubProfile);
        DrawCrankHandle(mesh, x: 1.1f);
    });

    /// <summary>Teacup whose colour can be changed.</summary>
    public static Toy Cup { get; } = new() { Name = "Cup", CollisionShapes = [], Colour = cream, Model = Model.Create(DrawCup) };

    public static Toy Saucer { get; } = CreateToy("Saucer", static mesh =>
    {
        Vector2[] plateProfile = [new(0, 0), new(1.1f, 0), new(1.95f, .2f), new(1.9f, .28f), new(1, .1f), new(0, .1f)];
        Vector2[] cupBandProfile = [new(1.6f, 0), new(1.67f, 0), new(1.73f, .3f), new(1.64f, .3f)];
        mesh.SetPaint(cream).AddRevolved(default, segments: 40, edgeRadius: .05f, plateProfile);
        mesh.AddRevolved(new(0, .98f, 0), segments: 40, edgeRadius: .03f, cupBandProfile);
    });

    public static Toy Stand { get; } = CreateToy("Balloon stand", static mesh =>
    {
        Vector2[] standProfile = [new(0, 0), new(.75f, 0), new(.6f, .35f), new(.14f, .45f), new(.11f, .75f), new(0, .75f)];
        mesh.SetPaint(violet).AddRevolved(default, segments: 28, edgeRadius: .08f, standProfile);
        mesh.SetPaint(ParkToys.Brass).AddSphere(new(0, .8f, 0), new Vector3(.2f), detail: 6);
    });

    public static Toy Desk { get; } = CreateToy("Light desk", static mesh =>
    {
        mesh.SetPaint(violet).AddStandingBox(0, 0, 0, new(2.3f, 1.5f, 1.3f), edgeRadius: .16f);
        mesh.SetPaint(cream).AddStandingBox(0, 1.4f, 0, new(2.5f, .2f, 1.5f), edgeRadius: .08f);
    });

    public static Model Button { get; } = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Poppy);
        using (mesh.PushTransform(new Vector3(0, .8f, -.62f), pitch: -90))
            mesh.AddRevolved(segments: 26, edgeRadius: .06f, new(0, 0), new(.45f, 0), new(.4f, .24f), new(0, .26f));
    });

    public static Model Star { get; } = Model.Create(static mesh =>
    {
        const int PointCount = 5;
        const float OuterRadius = .85f;
        const float InnerRadius = .42f;
        List<Vector2> outline = [];
        for (int i = 0; i < 2 * PointCount; i++)
        {
            float radius = i % 2 == 0 ? OuterRadius : InnerRadius;
            outline.Add(Angle.Direction(180f / PointCount * i) * radius);
        }
        mesh.AddExtruded(mesh.RoundedOutline(.08f, [.. outline]), thickness: .4f, edgeRadius: .12f);
    });

    public static Model Lamp { get; } = Model.Create(static mesh =>
        mesh.AddRevolved(default, segments: 26, edgeRadius: .06f, new(0, 0), new(.5f, 0), new(.5f, .35f), new(.3f, .75f), new(0, .8f)));

    static void DrawCrankHandle(MeshBuilder mesh, float x)
    {
        mesh.SetPaint(ParkToys.Brass).AddTube(radius: .1f, segments: 8, new(x, .3f, 0), new(x, .9f, 0));
        mesh.AddSphere(new(x, 1, 0), new Vector3(.24f), detail: 6);
    }

    static void DrawTableRing(MeshBuilder mesh)
    {
        const float InnerRadius = 4.5f;
        const float OuterRadius = 4.85f;
        const float Height = .05f;
        Vector2[] ringProfile =
            [new(InnerRadius, 0), new(OuterRadius, 0), new(OuterRadius, Height), new(InnerRadius, Height), new(InnerRadius, 0)];
        mesh.SetPaint(violet);
        using (mesh.PushTransform(0, TableHeight - .02f, 0)) mesh.AddRevolved(segments: 56, edgeRadius: .03f, ringProfile);
    }

    static void DrawTeapot(MeshBuilder mesh)
    {
        Vector2[] bodyProfile = [new(0, 0), new(.8f, 0), new(1.25f, .7f), new(1.1f, 1.5f), new(.5f, 1.95f), new(0, 1.95f)];
        Vector2[] lidRimProfile = [new(.6f, 0), new(.95f, 0), new(.8f, .2f), new(.55f, .2f)];
        Vector3 knobPosition = new(0, TableHeight + 2.15f, 0);
        mesh.SetPaint(violet).AddRevolved(new(0, TableHeight, 0), segments: 32, edgeRadius: .1f, bodyProfile);
        mesh.SetPaint(ParkToys.Brass).AddSphere(knobPosition, new Vector3(.24f), detail: 6);
        mesh.AddRevolved(new(0, TableHeight + 1.7f, 0), segments: 32, edgeRadius: .04f, lidRimProfile);
    }

    static void DrawCup(MeshBuilder mesh)
    {
        Vector2[] bowlProfile = [new(.9f, 0), new(1.5f, .5f), new(1.72f, 1.55f), new(1.58f, 1.55f), new(1.36f, .6f), new(0, .5f)];
        Vector3[] handle = [new(1.6f, 1.3f, 0), new(2.2f, 1.3f, 0), new(2.25f, .7f, 0), new(1.5f, .55f, 0)];
        mesh.AddRevolved(default, segments: 40, edgeRadius: .07f, bowlProfile);
        mesh.AddTube(radius: .15f, segments: 9, handle);
    }

    /// <summary>Adds a gear that lies flat on the ground.</summary>
    /// <param name="radius">Pitch radius: distance from the centre to half the height of the teeth, in model units.</param>
    static void DrawGear(MeshBuilder mesh, int teeth, float radius, float height, Colour colour)
    {
        List<Vector2> outline = [];
        // Corners of a tooth: position as a fraction of the distance between two teeth, and offset from the mean radius.
        (float Position, float Offset)[] corners = [(-.3f, -.16f), (-.18f, .16f), (.18f, .16f), (.3f, -.16f)];
        for (int i = 0; i < teeth; i++)
            foreach (var (position, offset) in corners) outline.Add(Angle.Direction((i + position) * 360f / teeth) * (radius + offset));
        mesh.SetPaint(colour);
        using (mesh.PushTransform(new Vector3(0, height / 2 + .02f, 0), pitch: 90))
            mesh.AddExtruded(mesh.RoundedOutline(.05f, [.. outline]), height, edgeRadius: .05f);
    }
}
