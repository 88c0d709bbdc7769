namespace Mobbi.TrainSetGo;

/// <summary>3D models for the station with the café: the café, its till and the portable toilet.</summary>
static class StationStopShapes
{
    /// <summary>Height of the café counter above the ground, in units.</summary>
    public const float CounterHeight = 1.3f;

    /// <summary>Height of the café's back shelf above the ground, in units.</summary>
    public const float ShelfHeight = 2.1f;

    /// <summary>Height of the café roof above the ground, in units.</summary>
    public const float RoofHeight = 4.7f;

    /// <summary>Distance from the café counter to the back wall, in units.</summary>
    public const float Depth = 3.4f;

    /// <summary>Distance from the middle of the portable toilet's doorway to the hinge on either side, in units.</summary>
    public const float DoorwayHalfWidth = 1.3f;

    /// <summary>Distance from the toilet seat to the doors of the cabin, in units.</summary>
    public const float DoorDistance = 1.3f;

    const float CafeHalfWidth = 2.2f;
    const float CabinHalfWidth = 1.6f;
    const float CabinBackZ = 1.2f;
    const float CabinHeight = 3.3f;

    /// <summary>
    /// 3D model of the café, with its origin in the middle of the counter. It is open above the counter, so that the player can touch the
    /// server and the food.
    /// </summary>
    public static readonly Toy Cafe = new()
    {
        Name = "Café", Role = RenderRole.Wall, Model = Model.Create(DrawCafe),
        // Collision shapes of the counter, the back wall, and the roof with the awning.
        CollisionShapes =
        [
            CollisionShape.Box(new(2 * CafeHalfWidth, CounterHeight - .1f, .9f), new(0, CounterHeight / 2, .2f)),
            CollisionShape.Box(new(2 * CafeHalfWidth, RoofHeight, .3f), new(0, RoofHeight / 2, Depth)),
            CollisionShape.Box(new(2 * CafeHalfWidth + .6f, 1, Depth + 1.6f), new(0, RoofHeight - .4f, Depth / 2 - .6f)),
        ],
    };

    public static readonly Toy Till = new() { Name = "Till", Model = Model.Create(DrawTill) };

    /// <summary>
    /// 3D model of a low, roofless portable toilet, with its cistern on a pole. It shares its origin with the toilet inside.
    /// </summary>
    public static readonly Toy Cabin =
        new() { Name = "Cabin", Role = RenderRole.Wall, CollisionShapes = [], Model = Model.Create(DrawCabin) };

    /// <summary>
    /// 3D model of the left half of the portable toilet's double door, with its origin at the hinge. Rotate it by 180 degrees for the right
    /// half.
    /// </summary>
    public static readonly Toy DoorLeaf = new() { Name = "Leaf", CollisionShapes = [], Model = Model.Create(DrawDoorLeaf) };

    /// <summary>3D model of the cistern's flush chain, with a handle.</summary>
    public static readonly Toy Chain = new()
    {
        Name = "Chain", CollisionShapes = [CollisionShape.Box(new(1.3f, 2, .8f), new(0, -.8f, 0))], Model = Model.Create(DrawChain),
    };

    static void DrawCafe(MeshBuilder mesh)
    {
        const float Width = 2 * CafeHalfWidth;
        const float BeamWidth = Width + .3f;
        var counterColour = Palette.Lagoon.Mix(Palette.Milk, .12f);
        var wallPaint = Palette.Honey.Mix(Palette.Milk, .55f).WithGloss(.3f);
        mesh.SetPaint(counterColour).AddStandingBox(0, 0, .15f, new(Width, CounterHeight - .15f, .4f), edgeRadius: .12f);
        mesh.SetPaint(wallPaint).AddStandingBox(0, 0, Depth, new(Width, RoofHeight - .2f, .3f), edgeRadius: .1f);
        // Worktop, shelf, posts and roof of the café.
        mesh.SetPaint(Palette.Milk);
        mesh.AddStandingBox(0, CounterHeight - .18f, .1f, new(BeamWidth, .18f, 1.1f), edgeRadius: .09f);
        mesh.AddStandingBox(0, ShelfHeight - .16f, Depth - .45f, new(Width - .3f, .16f, .8f), edgeRadius: .06f);
        mesh.ForBothSides(CafeHalfWidth - .15f, x => mesh.AddStandingBox(x, 0, .2f, new(.3f, RoofHeight - .2f, .3f), edgeRadius: .1f));
        mesh.AddStandingBox(0, RoofHeight - .35f, Depth / 2, new(BeamWidth, .35f, Depth + .7f), edgeRadius: .15f);
        using (mesh.PushTransform(0, RoofHeight - .15f, -.2f)) mesh.AddAwning(BeamWidth, depth: 1.4f, 7, Palette.Poppy);
    }

    static void DrawTill(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy).AddStandingBox(0, 0, 0, new(1.25f, .4f, .85f), edgeRadius: .1f);
        mesh.AddStandingBox(0, .3f, .22f, new(1.1f, .65f, .4f), edgeRadius: .12f);
        // Front of the till's drawer.
        mesh.SetPaint(Palette.Milk).AddBox(0, .19f, -.42f, new(1, .2f, .08f), edgeRadius: .04f);
        using (mesh.PushTransform(new Vector3(0, .52f, -.1f), pitch: -42)) DrawKeyboard(mesh);
        // Display of the till.
        mesh.SetPaint(Palette.Night).AddStandingBox(0, .9f, .22f, new(.8f, .42f, .2f), edgeRadius: .07f);
    }

    // Adds the geometry of the keys of the till, in two rows of three.
    static void DrawKeyboard(MeshBuilder mesh)
    {
        const int Columns = 3;
        Colour[] colours = [Palette.Honey, Palette.Ocean, Palette.Leaf, Palette.Carrot];
        mesh.AddBox(new(1.05f, .12f, .62f), edgeRadius: .05f);
        for (int i = 0; i < 2 * Columns; i++)
        {
            Vector3 position = new((i % Columns - 1) * .31f, .07f, i / Columns * .28f - .14f);
            mesh.SetPaint(colours[i % colours.Length]).AddSphere(position, new Vector3(.12f, .08f, .11f), detail: 3);
        }
    }

    static void DrawCabin(MeshBuilder mesh)
    {
        DrawCabinBack(mesh);
        DrawCabinSides(mesh);
        DrawDoorposts(mesh);
        DrawCistern(mesh);
    }

    static Colour GetBoardColour(int i) => i % 2 == 0 ? Palette.Ocean.Mix(Palette.Sky, .4f) : Palette.Sky;

    // Adds the back wall of the portable toilet to the mesh: upright boards with an arched upper edge.
    static void DrawCabinBack(MeshBuilder mesh)
    {
        const int Boards = 7;
        const float BoardWidth = 2 * CabinHalfWidth / Boards;
        const float ArchHeight = .45f;
        for (int i = 0; i < Boards; i++)
        {
            float height = CabinHeight - .35f + ArchHeight * MathF.Sin((i + .5f) * MathF.PI / Boards);
            mesh.SetPaint(GetBoardColour(i));
            mesh.AddStandingBox((i - Boards / 2) * BoardWidth, 0, CabinBackZ, new(BoardWidth, height, .22f), edgeRadius: .1f);
        }
    }

    // Adds the geometry of the side walls of the portable toilet, whose boards become lower towards the front.
    static void DrawCabinSides(MeshBuilder mesh)
    {
        const float BoardWidth = .5f;
        for (int i = 0; i < 5; i++)
        {
            float z = CabinBackZ - .25f - i * BoardWidth;
            Vector3 size = new(.22f, CabinHeight - .5f - .12f * i, BoardWidth);
            mesh.SetPaint(GetBoardColour(i)).ForBothSides(CabinHalfWidth, x => mesh.AddStandingBox(x, 0, z, size, edgeRadius: .1f));
        }
    }

    static void DrawDoorposts(MeshBuilder mesh)
    {
        const float Z = -DoorDistance;
        mesh.SetPaint(Palette.Milk).ForBothSides(CabinHalfWidth, x => mesh.AddStandingBox(x, 0, Z, new(.3f, 2.5f, .3f), edgeRadius: .12f));
        mesh.SetPaint(Palette.Honey).ForBothSides(CabinHalfWidth, x => mesh.AddSphere(new(x, 2.62f, Z), radius: .22f, detail: 4));
    }

    // Adds the geometry of the cistern of the toilet with its lid, on a pole in the back left corner of the cabin.
    static void DrawCistern(MeshBuilder mesh)
    {
        const float X = -CabinHalfWidth;
        mesh.SetPaint(Palette.Milk).AddTube(radius: .14f, segments: 8, new(X, 0, CabinBackZ), new(X, 3.7f, CabinBackZ));
        mesh.SetPaint(Palette.Sky).AddBox(X, 3.6f, CabinBackZ - .1f, new(1.2f, .75f, .7f), edgeRadius: .16f, steps: 3);
        mesh.SetPaint(Palette.Honey).AddBox(X, 4.02f, CabinBackZ - .1f, new(1.35f, .16f, .8f), edgeRadius: .07f);
    }

    static void DrawDoorLeaf(MeshBuilder mesh)
    {
        const float Width = DoorwayHalfWidth - .03f;
        const float Bottom = .4f;
        var leaf = mesh.RoundedOutline(.16f, new(0, Bottom), new(Width, Bottom), new(Width, 1.8f), new(0, 2.05f));
        mesh.SetPaint(Palette.Poppy).AddExtruded(leaf, thickness: .16f, edgeRadius: .06f);
        mesh.SetPaint(Palette.Milk)
            .AddExtruded(Symbols.CreateHeart(mesh, radius: .3f).At(Width / 2, 1.2f), thickness: .24f, edgeRadius: .05f);
    }

    static void DrawChain(MeshBuilder mesh)
    {
        var handle = mesh.CreateSmoothProfile(new(0, -1.5f), new(.28f, -1.4f), new(.33f, -1.15f), new(.16f, -.82f), new(0, -.6f));
        mesh.SetPaint(Palette.Milk);
        for (int link = 0; link < 4; link++) mesh.AddSphere(new(0, -.19f * link, 0), radius: .1f, detail: 3);
        mesh.SetPaint(Palette.Honey).AddRevolved(16, handle);
    }
}
