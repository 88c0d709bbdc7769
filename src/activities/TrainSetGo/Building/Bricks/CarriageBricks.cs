namespace Mobbi.TrainSetGo;

/// <summary>Prefabs of the carriage bricks for the train: coach, armchair and tank.</summary>
static class CarriageBricks
{
    const float CushionHeight = .42f;
    const float Depth = 2.04f;
    const float FrontZ = -Depth / 2;
    const float SillHeight = .56f;

    public static readonly TrainBrick Coach = new("Coach", pegs: "ooooo", layers: 6, DrawCoach)
    {
        IsHollow = true,
        Seats = [GetInnerSeatPosition(TrainBrick.SeatOffset), GetInnerSeatPosition(-TrainBrick.SeatOffset)],
    };

    public static readonly TrainBrick Armchair =
        new("Armchair", pegs: "..", layers: 3, DrawArmchair) { Seats = [new(0, CushionHeight, -.2f)] };

    public static readonly TrainBrick Tank =
        new("Tank", pegs: "..o..", layers: 4, DrawTank) { Sound = Audio_TrainSetGo.SFX.tsg_puddle_splash };

    /// <summary>
    /// Returns the position of a seat inside a coach or a cab. It is low enough for the rider's hat to show in the window.
    /// </summary>
    public static Vector3 GetInnerSeatPosition(float x) => new(x, -.34f, .05f);

    /// <summary>Adds the cabin of a coach or a cab to the mesh, with floor, roof and windows.</summary>
    /// <param name="windows">X coordinates of the windows.</param>
    public static void DrawCabin(MeshBuilder mesh, Vector2 size, params float[] windows)
    {
        const float FloorHeight = .06f;
        const float RoofHeight = .14f;
        mesh.AddStandingBox(new(size.X - .04f, FloorHeight, Depth - .1f), edgeRadius: .02f, steps: 1);
        mesh.AddStandingBox(0, size.Y - RoofHeight, 0, new(size.X, RoofHeight, Depth - .04f), edgeRadius: .06f, steps: 1);
        DrawWalls(mesh, size, windows);
        DrawWindowFrames(mesh, size, windows);
        mesh.SetPaint(Palette.Honey).AddBox(0, .26f, FrontZ, new(size.X - .2f, .16f, .1f), edgeRadius: .04f, steps: 1);
    }

    // Adds the walls of a cabin to the mesh: low walls at both ends, and a front and a back wall with windows.
    static void DrawWalls(MeshBuilder mesh, Vector2 size, float[] windows)
    {
        const float Thickness = .16f;
        Vector3 endWallSize = new(Thickness, SillHeight, Depth - .1f);
        var wall = Symbols.CreateRectangle(mesh, size.X, size.Y);
        Outline[] openings = [.. windows.Select(x => CreateWindowOutline(mesh, size, x))];
        mesh.ForBothSides(size.X / 2 - Thickness / 2, x => mesh.AddStandingBox(x, 0, 0, endWallSize, edgeRadius: .06f, steps: 1));
        mesh.ForBothSides((Depth - Thickness) / 2, z =>
        {
            using (mesh.PushTransform(0, 0, z)) mesh.AddExtruded(wall, Thickness, edgeRadius: .06f, openings);
        });
    }

    static void DrawWindowFrames(MeshBuilder mesh, Vector2 size, float[] windows)
    {
        mesh.SetPaint(Palette.Milk);
        foreach (float x in windows)
        {
            var frame = CreateWindowOutline(mesh, size, x, margin: .08f);
            var opening = CreateWindowOutline(mesh, size, x, margin: -.01f);
            using (mesh.PushTransform(0, 0, FrontZ)) mesh.AddExtruded(frame, thickness: .1f, edgeRadius: .03f, opening);
        }
    }

    static Outline CreateWindowOutline(MeshBuilder mesh, Vector2 cabinSize, float x, float margin = 0)
    {
        const float HalfWidth = .62f;
        const float LintelHeight = .16f;
        float top = cabinSize.Y - LintelHeight;
        return mesh.CreateRoundedRectangle(radius: .3f + margin,
            left: x - HalfWidth - margin, bottom: SillHeight - margin, right: x + HalfWidth + margin, top: top + margin);
    }

    static void DrawCoach(MeshBuilder mesh, Vector2 size)
    {
        DrawCabin(mesh, size, -TrainBrick.SeatOffset, TrainBrick.SeatOffset);
        using var front = mesh.PushTransform(0, 0, FrontZ);
        using (mesh.PushTransform(0, 1.85f, 0)) DrawPorthole(mesh);
        using (mesh.PushTransform(0, 1, 0))
            mesh.SetPaint(Palette.Milk).AddExtruded(Symbols.CreateHeart(mesh, radius: .2f), thickness: .12f, edgeRadius: .04f);
    }

    static void DrawPorthole(MeshBuilder mesh)
    {
        const float Radius = .25f;
        mesh.SetPaint(Palette.Honey).AddUprightRing(Radius, thickness: .07f, segments: 16);
        mesh.SetPaint(WindowsAndDoors.PanePaint).AddUprightDisc(Radius, thickness: .04f, edgeRadius: .02f, segments: 16);
    }

    static void DrawArmchair(MeshBuilder mesh, Vector2 size)
    {
        var backrest = Symbols.CreateRectangle(mesh, size.X, size.Y + .15f, cornerRadius: .4f);
        mesh.AddStandingBox(new(size.X, .28f, 1.56f), Grid.EdgeRadius);
        using (mesh.PushTransform(0, 0, .66f)) mesh.AddExtruded(backrest, thickness: .26f, edgeRadius: .1f);
        mesh.ForBothSides(size.X / 2 - .1f, x => mesh.AddStandingBox(x, .1f, .05f, new(.2f, .68f, 1.4f), edgeRadius: .09f));
        mesh.SetPaint(Palette.Milk.WithGloss(.3f));
        mesh.AddStandingBox(0, .2f, -.1f, new(size.X - .42f, CushionHeight - .16f, 1.3f), edgeRadius: .12f);
        mesh.AddStandingBox(0, CushionHeight + .06f, .48f, new(size.X - .46f, .92f, .2f), edgeRadius: .1f);
    }

    static void DrawTank(MeshBuilder mesh, Vector2 size)
    {
        const float Radius = .86f;
        const float AxisHeight = .94f;
        mesh.AddStandingBox(0, size.Y - .4f, 0, new(.76f, .4f, 1.4f), edgeRadius: .14f);
        EngineBricks.DrawLyingCylinder(mesh, Radius, AxisHeight, length: size.X, edge: .42f);
        mesh.ForBothSides(1.15f, x =>
        {
            mesh.SetPaint(Palette.Night).AddStandingBox(x, 0, 0, new(.7f, .42f, 1.56f), Grid.EdgeRadius);
            EngineBricks.DrawHoop(mesh.SetPaint(Palette.Milk), new(x, AxisHeight, 0), Radius);
        });
        using (mesh.PushTransform(0, AxisHeight, .06f - Radius)) mesh.SetPaint(Palette.Milk).AddUprightDisc(radius: .5f, thickness: .14f);
        using (mesh.PushTransform(0, AxisHeight - .1f, -Radius - .08f))
            mesh.SetPaint(Palette.Ocean).AddExtruded(Symbols.CreateDrop(mesh, radius: .2f), thickness: .1f, edgeRadius: .04f);
    }
}
