namespace Mobbi.TrainSetGo;

/// <summary>Prefabs of the bricks for carriages: coach, armchair and tank.</summary>
static class CarriageBricks
{
    const float CushionHeight = .42f;
    const float Depth = 2.04f;
    const float Wall = .16f;
    const float FloorHeight = .06f;
    const float SillHeight = .56f;

    public static readonly TrainBrick Coach = new("Coach", "ooooo", 6, static (mesh, size) =>
    {
        Cabin(mesh, size, -TrainBrick.SeatOffset, TrainBrick.SeatOffset);
        using var _ = mesh.PushTransform(0, 0, -Depth / 2);
        using (mesh.PushTransform(0, 1.85f, 0))
        {
            mesh.SetPaint(Palette.Honey).AddUprightRing(.25f, .07f, segments: 16);
            mesh.SetPaint(WindowsAndDoors.Pane).AddUprightDisc(.25f, .04f, edge: .02f, segments: 16);
        }
        using (mesh.PushTransform(0, 1, 0)) mesh.SetPaint(Palette.Milk).AddExtruded(Symbols.CreateHeart(mesh, .2f), .12f, .04f);
    })
    { IsHollow = true, Seats = [GetInnerSeatPosition(TrainBrick.SeatOffset), GetInnerSeatPosition(-TrainBrick.SeatOffset)] };

    public static readonly TrainBrick Armchair = new("Armchair", "..", 3, static (mesh, size) =>
    {
        mesh.AddStandingBox(new(size.X, .28f, 1.56f), Grid.EdgeRadius);
        using (mesh.PushTransform(0, 0, .66f)) mesh.AddExtruded(Symbols.CreateBox(mesh, size.X, size.Y + .15f, round: .4f), .26f, .1f);
        mesh.ForBothSides(size.X / 2 - .1f, x => mesh.AddStandingBox(x, .1f, .05f, new(.2f, .68f, 1.4f), .09f));
        mesh.Paint = Palette.Milk.WithGloss(.3f);
        mesh.AddStandingBox(0, .2f, -.1f, new(size.X - .42f, CushionHeight - .16f, 1.3f), .12f);
        mesh.AddStandingBox(0, CushionHeight + .06f, .48f, new(size.X - .46f, .92f, .2f), .1f);
    })
    { Seats = [new(0, CushionHeight, -.2f)] };

    public static readonly TrainBrick Tank = new("Tank", "..o..", 4, static (mesh, size) =>
    {
        const float Radius = .86f, Axis = .94f;
        mesh.AddStandingBox(0, size.Y - .4f, 0, new(.76f, .4f, 1.4f), .14f);
        using (mesh.PushTransform(new Vector3(-size.X / 2, Axis, 0), roll: -90))
            mesh.AddRevolved(28, .42f, new(0, 0), new(Radius, 0), new(Radius, size.X), new(0, size.X));
        mesh.ForBothSides(1.15f, x =>
        {
            mesh.SetPaint(Palette.Night).AddStandingBox(x, 0, 0, new(.7f, .42f, 1.56f), Grid.EdgeRadius);
            EngineBricks.AddBand(mesh.SetPaint(Palette.Milk), new(x, Axis, 0), Radius);
        });
        using (mesh.PushTransform(0, Axis, .06f - Radius)) mesh.SetPaint(Palette.Milk).AddUprightDisc(.5f, .14f);
        using (mesh.PushTransform(0, Axis - .1f, -Radius - .08f))
            mesh.SetPaint(Palette.Ocean).AddExtruded(Symbols.CreateDrop(mesh, .2f), .1f, .04f);
    })
    { Sound = Audio_TrainSetGo.SFX.tsg_puddle_splash };

    /// <summary>Returns the position of a seat inside a cabin. The seat is low, so that the rider's hat is visible in the window.</summary>
    public static Vector3 GetInnerSeatPosition(float x) => new(x, -.34f, .05f);

    /// <summary>Adds a cabin with a floor, a roof and windows.</summary>
    /// <param name="windows">X position of each window.</param>
    public static void Cabin(MeshBuilder mesh, Vector2 size, params float[] windows)
    {
        const float WindowHalfWidth = .62f;
        const float Lintel = .16f;
        float top = size.Y - Lintel;
        Outline Window(float x, float margin = 0) => mesh.RoundedOutline(.3f + margin,
            new(x - WindowHalfWidth - margin, SillHeight - margin), new(x + WindowHalfWidth + margin, SillHeight - margin),
            new(x + WindowHalfWidth + margin, top + margin), new(x - WindowHalfWidth - margin, top + margin));
        var wall = Symbols.CreateBox(mesh, size.X, size.Y);
        mesh.AddStandingBox(new(size.X - .04f, FloorHeight, Depth - .1f), .02f, steps: 1);
        mesh.AddStandingBox(0, size.Y - .14f, 0, new(size.X, .14f, Depth - .04f), .06f, steps: 1);
        mesh.ForBothSides(size.X / 2 - Wall / 2, x => mesh.AddStandingBox(x, 0, 0, new(Wall, SillHeight, Depth - .1f), .06f, steps: 1));
        mesh.ForBothSides((Depth - Wall) / 2, z =>
        {
            using (mesh.PushTransform(0, 0, z)) mesh.AddExtruded(wall, Wall, .06f, [.. windows.Select(x => Window(x))]);
        });
        mesh.Paint = Palette.Milk;
        foreach (float x in windows)
            using (mesh.PushTransform(0, 0, -Depth / 2)) mesh.AddExtruded(Window(x, margin: .08f), .1f, .03f, Window(x, margin: -.01f));
        mesh.SetPaint(Palette.Honey).AddBox(0, .26f, -Depth / 2, new(size.X - .2f, .16f, .1f), .04f, steps: 1);
    }
}
