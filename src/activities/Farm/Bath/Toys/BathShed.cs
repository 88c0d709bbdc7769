namespace Mobbi.Farm;

/// <summary>3D models of the shed that releases the animals for their bath, and of its door.</summary>
static class BathShed
{
    /// <summary>Width of the shed's doorway, in toy units.</summary>
    public const float DoorWidth = 3.6f;

    /// <summary>Height of the shed's doorway, in toy units.</summary>
    public const float DoorHeight = 4.4f;
    static readonly Colour boards = new(0xF4E0B0);

    /// <summary>3D model of the shed without its door. The pivot is in the doorway, with the shed behind it.</summary>
    public static readonly Toy Toy = new() { Name = "Shed", CollisionShapes = [], Model = Model.Create(DrawShed) };

    /// <summary>3D model of the shed door. The pivot is the hinge on the right.</summary>
    public static readonly Toy Door = new() { Name = "Shed door", Model = Model.Create(DrawShedDoor) };

    static void DrawShed(MeshBuilder mesh)
    {
        const float WallHeight = 4.9f;
        const float MiddleZ = 2.4f;
        DrawShedFront(mesh, WallHeight);
        mesh.ForBothSides(2.65f, x => mesh.AddStandingBox(x, 0, MiddleZ, new(.3f, WallHeight, 4.8f), edgeRadius: .08f));
        mesh.Paint = Palette.Cocoa.WithGloss(0);
        mesh.AddStandingBox(0, 0, 4.7f, new(5.4f, 5, .2f), edgeRadius: .05f);
        mesh.Paint = Palette.Straw.WithGloss(0);
        mesh.AddStandingBox(0, 0, MiddleZ, new(5.2f, .06f, 4.6f), edgeRadius: .02f);
        DrawShedRoof(mesh);
        DrawShedWindow(mesh);
    }

    // Adds the front wall of the shed, with its gable and doorway, to the mesh.
    static void DrawShedFront(MeshBuilder mesh, float wallHeight)
    {
        const float HalfWidth = 2.8f;
        const float Bottom = -.3f;
        const float RidgeHeight = 6.6f;
        Vector2[] gable =
        [
            new(-HalfWidth, Bottom), new(HalfWidth, Bottom), new(HalfWidth, wallHeight), new(0, RidgeHeight), new(-HalfWidth, wallHeight),
        ];
        var doorway = Symbols.CreateRectangle(mesh, DoorWidth, DoorHeight);
        mesh.Paint = boards.WithGloss(.2f);
        mesh.AddExtruded(mesh.RoundedOutline(.1f, gable), thickness: .3f, edgeRadius: .08f, doorway);
    }

    static void DrawShedRoof(MeshBuilder mesh)
    {
        const float Slope = -31;
        mesh.Paint = Palette.Plum.Mix(Palette.Sky, .35f);
        mesh.ForBothSides(1.55f, x =>
        {
            using var half = mesh.PushTransform(new Vector3(x, 5.85f, 2.1f), roll: MathF.Sign(x) * Slope);
            mesh.AddBox(new(4.1f, .4f, 5.6f), edgeRadius: .16f);
        });
    }

    static void DrawShedWindow(MeshBuilder mesh)
    {
        using var gable = mesh.PushTransform(0, 5.35f, -.16f);
        mesh.SetPaint(Palette.Cocoa).AddUprightDisc(radius: .42f, thickness: .08f);
    }

    static void DrawShedDoor(MeshBuilder mesh)
    {
        const int BoardCount = 4;
        const float MiddleX = -DoorWidth / 2;
        for (int i = 0; i < BoardCount; i++)
        {
            float x = -(i + .5f) * DoorWidth / BoardCount;
            mesh.Paint = Palette.Carrot.Mix(Palette.Honey, i % 2 * .2f);
            mesh.AddStandingBox(x, .05f, 0, new(DoorWidth / BoardCount, DoorHeight, .24f), edgeRadius: .1f);
        }

        mesh.Paint = Palette.Milk;
        foreach (float y in new[] { .7f, DoorHeight - .6f })
            mesh.AddBox(MiddleX, y, -.16f, new(DoorWidth - .2f, .4f, .16f), edgeRadius: .07f);

        mesh.Paint = Palette.Poppy;
        using (mesh.PushTransform(MiddleX, 2.35f, -.14f))
            mesh.AddExtruded(Symbols.CreateHeart(mesh, radius: .65f), thickness: .16f, edgeRadius: .06f);

        Vector3 knob = new(-DoorWidth + .4f, 2.1f, -.3f);
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(knob, radius: .24f);
    }
}
