using Toybox.Toys.Mazes;

namespace Mobbi.ConstructionSite;

/// <summary>Themes and obstacles of the construction yard maze.</summary>
static class YardObstacles
{
    static readonly Colour gravel = new(0x9FA3D8);
    static readonly Colour brick = new(0xE5694F);

    /// <summary>
    /// Themes of the maze, each with its obstacles. Half of the tiles only have pebbles, so that the other obstacles stand out.
    /// </summary>
    public static MazeTheme[] Themes => field ??=
    [
        new("Pipes", Pebbles,
            (Percent: 16, PipeStack), (Percent: 10, Pipe), (Percent: 10, SandHeap), (Percent: 7, TrafficCone), (Percent: 7, Barrier)),
        new("Cones", Pebbles,
            (Percent: 18, TrafficCone), (Percent: 12, Barrier), (Percent: 12, StoneHeap), (Percent: 8, Wheelbarrow)),
        new("Brick piles", Pebbles,
            (Percent: 16, Bricks), (Percent: 11, Planks), (Percent: 10, SandHeap), (Percent: 6, TrafficCone), (Percent: 7, Wheelbarrow)),
    ];

    static MazeObstacle Pebbles => field ??=
        new(RenderPicture(SiteModels.CreateProp("Pebbles", DrawPebbles), height: 3.4f), Sound: "site_scoop") { IsFlat = true };

    static MazeObstacle TrafficCone => field ??= new(RenderPicture(Toy.TrafficCone(Palette.Carrot)), Sound: "cone");

    static MazeObstacle Barrier => field ??= CreateObstacle(Toy.RoadBarrier(Palette.Carrot), sound: "cone");

    static MazeObstacle Wheelbarrow =>
        field ??= CreateObstacle(Toy.Wheelbarrow(Palette.Lagoon, Palette.Honey), sound: "metal_knock", yaw: 125);

    static MazeObstacle SandHeap => field ??= CreateObstacle(YardToys.SandHeap, sound: "site_scoop");

    static MazeObstacle PipeStack =>
        field ??= CreateObstacle(YardToys.CreatePipes(YardToys.Concrete), sound: "metal_knock", yaw: 24);

    static MazeObstacle Pipe => field ??= CreateObstacle(PipeModel, sound: "metal_knock", yaw: -58);

    static MazeObstacle StoneHeap => field ??= CreateObstacle(StoneHeapModel, sound: "site_scoop");

    static MazeObstacle Bricks => field ??= CreateObstacle(BricksModel, sound: "brick_click", yaw: 20);

    static MazeObstacle Planks => field ??= CreateObstacle(YardToys.Planks, sound: "wood_knock", yaw: 25);

    static Toy PipeModel => SiteModels.CreateProp("Pipe", mesh =>
    {
        const float Radius = .8f;
        const float Bore = .52f;
        const float Length = 2.2f;
        using var lying = mesh.PushTransform(new Vector3(-Length / 2, Radius, 0), roll: -90);
        mesh.SetPaint(YardToys.Concrete)
            .AddRevolved(segments: 28, edgeRadius: .06f, new(Bore, 0), new(Radius, 0), new(Radius, Length), new(Bore, Length),
                new(Bore, 0));
        mesh.SetPaint(Palette.Night).AddCylinder(radius: .55f, height: 2.1f);
    });

    /// <summary>3D model of a heap of stones in three colours.</summary>
    static Toy StoneHeapModel => SiteModels.CreateProp("Stones", mesh =>
    {
        DrawRing(count: 9, distance: 1.45f, height: .18f, radius: .42f);
        DrawRing(count: 7, distance: .95f, height: .6f, radius: .5f);
        DrawRing(count: 4, distance: .45f, height: 1.05f, radius: .5f);
        DrawRing(count: 1, distance: 0, height: 1.4f, radius: .46f);

        void DrawRing(int count, float distance, float height, float radius)
        {
            Colour[] shades = [gravel.Mix(Palette.Milk, .06f), gravel.Mix(Palette.Night, .18f), gravel.Mix(Palette.Night, .3f)];
            var places = GroundPlan.PointsOnCircle(count, distance, height, startAngle: 40 * height);
            foreach (var (i, place) in places.Index())
            {
                bool isLarge = i % 2 == 1;
                mesh.SetPaint(shades[i % 3].WithGloss(.05f)).AddSphere(place, isLarge ? 1.14f * radius : radius, detail: 4);
            }
        }
    });

    /// <summary>3D model of three bricks, one of which lies across the other two.</summary>
    static Toy BricksModel => SiteModels.CreateProp("Bricks", mesh =>
    {
        mesh.ForBothSides(.65f, x => DrawBrick(new(x, 0, 0), yaw: 90, brick));
        DrawBrick(new(0, .8f, 0), yaw: 0, brick.Mix(Palette.Honey, .25f));

        void DrawBrick(Vector3 position, float yaw, Colour colour)
        {
            using var _ = mesh.PushTransform(position, yaw, scale: 1.5f);
            mesh.SetPaint(colour).AddBrick(width: 2, depth: 1, height: .53f);
        }
    });

    static void DrawPebbles(MeshBuilder mesh)
    {
        for (int i = 0; i < 4; i++)
        {
            var position = Angle.Direction(i * 110).AtRadius(.35f + .25f * i, y: .06f);
            var size = new Vector3(.3f, .18f, .26f) * (1 - .15f * i);
            mesh.SetPaint(new Colour(0x8A86BC).Mix(Palette.Night, .1f * i)).AddSphere(position, size);
        }
    }

    /// <summary>Creates a maze obstacle that can also cover a square of four tiles.</summary>
    static MazeObstacle CreateObstacle(Toy toy, string sound, float yaw = 0)
    {
        var obstacle = new MazeObstacle(RenderPicture(toy, yaw), sound);
        return obstacle with { Large = obstacle };
    }

    /// <summary>Renders a toy to a texture.</summary>
    /// <param name="height">Height of the picture in world units, or null to fit the toy.</param>
    static Texture RenderPicture(Toy toy, float yaw = 0, float? height = null) => new Portrait(toy)
    {
        Width = 256,
        Yaw = yaw,
        Pitch = 34,
        Lighting = MazeLighting.Lighting,
        Crop = height is { } cropHeight ? (default, cropHeight) : null,
    }.CreateTexture();
}
