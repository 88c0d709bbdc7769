namespace Mobbi.Farm;

/// <summary>Models for the barnyard: the barn, its doors and the food that the tractor delivers.</summary>
static class BarnToys
{
    // Depth of the barn model, in toy units.
    const float Depth = 5.5f;
    // Width of the barn model on the outside and on the inside, and distance of its side walls from the middle, in toy units.
    const float Width = 17.8f;
    const float InnerWidth = 17.6f;
    const float SideWallX = 8.85f;
    /// <summary>Width of the barn's loft, in toy units.</summary>
    const float LoftWidth = 7.4f;
    /// <summary>Height of the barn's low walls, in toy units.</summary>
    const float LowWallHeight = 4.2f;

    // Outlines of the right half of the barn's roof, from the ridge down: the main roof, and the lean-to roof over the side stall.
    static readonly Vector2[] roof = [new(0, 11), new(2.9f, 9.8f), new(4.3f, 7.2f)];
    static readonly Vector2[] leanTo = [new(4, 5.5f), new(9.4f, 4.2f)];

    public static readonly Doorway MainDoorway = new("Main door", 0, 0, Width: 6, Height: 4.4f, Joint.DoorLeft, Joint.DoorRight);
    public static readonly Doorway LeftStallDoorway = new("Left stall", -6.5f, 0, Width: 3, Height: 3.4f, Joint.DoorLeft);
    public static readonly Doorway RightStallDoorway = new("Right stall", 6.5f, 0, Width: 3, Height: 3.4f, Joint.DoorRight);
    public static readonly Doorway LoftDoorway = new("Loft door", 0, 5.2f, Width: 6, Height: 2.7f, Joint.DoorLeft, Joint.DoorRight);

    public static readonly Toy Barn = new() { Name = "Barn", CollisionShapes = [], Model = Model.Create(DrawBarn) };

    /// <summary>
    /// Foods for the barnyard animals. Each has a function that returns the model after 0 to 2 bites, and the colours of its crumbs. The
    /// third bite finishes the food and the eating animation.
    /// </summary>
    public static readonly (Func<int, Toy> GetToyAfterBites, Colour Skin, Colour Pulp)[] Foods =
    [
        (bites => Toy.Apple(bites: bites), Palette.Poppy, Palette.Milk),
        (bites => Toy.Pear(bites: bites), Palette.Lime, Palette.Milk),
        (Toy.Carrot, Palette.Carrot, Palette.Carrot),
        (Toy.Strawberry, Palette.Poppy, Palette.Blossom),
        (Toy.WatermelonSlice, Palette.Leaf, Palette.Poppy),
    ];

    /// <summary>Creates the model of a barn door. The pivot is the centre of the doorway's lower edge.</summary>
    public static Toy CreateDoor(Doorway doorway)
    {
        var model = new RiggedModel { UnitSize = 1 };
        foreach (var leaf in doorway.Leaves)
        {
            float inwards = leaf == Joint.DoorLeft ? 1 : -1;
            model.AddBone(leaf, Joint.Root, new(-inwards * doorway.Width / 2, 0, 0));
            model.AddPart(leaf, Model.Create(mesh =>
            {
                using var middle = mesh.PushTransform(inwards * doorway.LeafWidth / 2, 0, 0);
                DrawLeaf(mesh, doorway.LeafWidth - .06f, doorway.Height);
            }));
        }

        return new() { Name = doorway.Name, RiggedModel = model, Controller = BarnyardAnimators.Door, CollisionShapes = [] };
    }

    static void DrawLeaf(MeshBuilder mesh, float width, float height)
    {
        mesh.Paint = Palette.Poppy.Mix(Palette.Berry, .45f);
        mesh.AddStandingBox(new(width, height, .18f), edgeRadius: .06f);
        mesh.Paint = Palette.Milk;
        DrawLeafBeams(mesh, width, height, side: -1);
        DrawLeafBeams(mesh, width, height, side: 1);
    }

    // Adds the three beams of a barn door leaf to the mesh: one upright, one horizontal and one diagonal.
    static void DrawLeafBeams(MeshBuilder mesh, float width, float height, float side)
    {
        const float BeamWidth = .34f;
        mesh.AddStandingBox(side * (width / 2 - BeamWidth / 2), 0, 0, new(BeamWidth, height, .36f), edgeRadius: .08f);
        mesh.AddBox(0, height / 2 + side * (height / 2 - BeamWidth / 2), 0, new(width, BeamWidth, BeamWidth), edgeRadius: .08f);

        float diagonalAngle = float.RadiansToDegrees(MathF.Atan2(height, width));
        float diagonalLength = new Vector2(width, height).Length() - .5f;
        using var diagonal = mesh.PushTransform(new Vector3(0, height / 2, 0), roll: side * diagonalAngle);
        mesh.AddBox(new(diagonalLength, .28f, .3f + side * .01f), edgeRadius: .08f);
    }

    static void DrawBarn(MeshBuilder mesh)
    {
        for (float x = -8.5f; x < 9; x++) DrawBoard(mesh, x);
        DrawBackWalls(mesh);
        DrawFloors(mesh);
        DrawSideWalls(mesh);
        foreach (float side in new[] { -1f, 1 })
        {
            DrawRoof(mesh, roof[0], roof[1], side);
            DrawRoof(mesh, roof[1], roof[2], side);
            DrawRoof(mesh, leanTo[0], leanTo[1], side);
        }

        DrawWindow(mesh);
    }

    // Adds the back walls and floors of the barn to the mesh. Their colours are bright, because little light reaches the inside.
    static void DrawBackWalls(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Straw.Mix(Palette.Carrot, .45f).WithGloss(0);
        mesh.AddStandingBox(0, 0, Depth, new(Width, LowWallHeight, .2f), edgeRadius: .05f);
        mesh.AddStandingBox(0, 4, 2.8f, new(LoftWidth, 4.4f, .2f), edgeRadius: .05f);
    }

    static void DrawFloors(MeshBuilder mesh)
    {
        const float LoftThickness = .4f;
        mesh.Paint = Palette.Honey.Mix(Palette.Straw, .5f).WithGloss(0);
        mesh.AddStandingBox(0, 0, Depth / 2, new(InnerWidth, .1f, Depth), edgeRadius: .04f);
        mesh.AddStandingBox(0, LoftDoorway.SillHeight - LoftThickness, Depth / 2 - .2f, new(LoftWidth, LoftThickness, Depth + .4f),
            edgeRadius: .1f);
    }

    static void DrawSideWalls(MeshBuilder mesh)
    {
        const float MiddleZ = Depth / 2 + .2f;
        const float Thickness = .3f;
        mesh.Paint = Palette.Poppy;
        mesh.ForBothSides(3.85f, x => mesh.AddStandingBox(x, 0, MiddleZ, new(Thickness, 7.6f, Depth), edgeRadius: .05f));
        mesh.ForBothSides(SideWallX, x => mesh.AddStandingBox(x, 0, MiddleZ, new(Thickness, LowWallHeight, Depth), edgeRadius: .05f));
    }

    // Adds the round window below the ridge of the barn to the mesh.
    static void DrawWindow(MeshBuilder mesh)
    {
        using var window = mesh.PushTransform(0, 9.25f, -.2f);
        mesh.SetPaint(Palette.Milk).AddUprightDisc(radius: .72f, thickness: .2f);
        using var pane = mesh.PushTransform(0, 0, -.1f);
        mesh.SetPaint(Palette.Honey.WithGlow(1)).AddUprightDisc(radius: .5f, thickness: .14f);
    }

    // Adds a vertical board of the barn's front to the mesh. It reaches from the ground to the roof, with gaps for the doorways.
    static void DrawBoard(MeshBuilder mesh, float x)
    {
        mesh.Paint = Palette.Poppy.Mix(Palette.Carrot, MathF.Abs(x) % 2 > 1 ? .1f : 0).WithGloss(.45f);
        float bottom = 0;
        foreach (var doorway in new[] { MainDoorway, LeftStallDoorway, RightStallDoorway,
            LoftDoorway }.Where(doorway => doorway.ContainsX(x)))
        {
            if (doorway.SillHeight > bottom)
                mesh.AddStandingBox(x, bottom, 0, new(1, doorway.SillHeight - bottom, .3f), edgeRadius: .07f, steps: 1);
            bottom = doorway.SillHeight + doorway.Height;
        }

        float left = x - .499f;
        float right = x + .499f;
        Vector2[] corners = [new(left, bottom), new(right, bottom), new(right, RoofHeightAt(right)), new(left, RoofHeightAt(left))];
        mesh.AddExtruded(mesh.RoundedOutline(.02f, corners), thickness: .3f, edgeRadius: .07f);
    }

    static float RoofHeightAt(float x)
    {
        x = MathF.Abs(x);
        var (from, to) = (roof[0], roof[1]);
        if (x > leanTo[0].X) (from, to) = (leanTo[0], leanTo[1]);
        else if (x > roof[1].X) (from, to) = (roof[1], roof[2]);
        return Utils.RemapValue(x, from.X, to.X, from.Y, to.Y);
    }

    static void DrawRoof(MeshBuilder mesh, Vector2 from, Vector2 to, float side)
    {
        Vector2 centre = (from + to) / 2;
        Vector2 offset = to - from;
        float slope = float.RadiansToDegrees(MathF.Atan2(offset.Y, offset.X));
        using var _ = mesh.PushTransform(new Vector3(side * centre.X, centre.Y, 0), roll: side * slope);

        mesh.Paint = Palette.Night.Mix(Palette.Ocean, .4f);
        mesh.AddBox(0, .25f, Depth / 2 - .3f, new(offset.Length() + .4f, .34f, Depth + 1), edgeRadius: .14f);

        // Draw the trim along the front edge.
        mesh.Paint = Palette.Milk;
        mesh.AddBox(0, -.1f, -.35f, new(offset.Length() + .2f, .45f, .4f), edgeRadius: .12f);
    }
}
