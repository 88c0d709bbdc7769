namespace Mobbi.FireRescue;

/// <summary>Models of the fire station, in world units. The station is open towards the camera, like a doll's house.</summary>
static class StationModels
{
    public const float UpperFloorY = WakeUpFig.UpperLevelGroundY;
    public const float UpperFloorFrontZ = 3.2f;
    public const float BackWallZ = 7.8f;
    public const float LeftWallX = -5.1f;
    public const float RightWallX = 5.3f;
    public const float RoofY = 7.7f;

    public const float DoorWidth = 3.3f;
    public const float DoorHeight = 3.5f;

    /// <summary>
    /// Angle by which the side walls of the fire station are turned outward, in degrees, so that the objects on them are visible.
    /// </summary>
    public const float SideWallAngle = 11;

    /// <summary>Distance from the back of the fire station's side wall to the middle of its door, in units.</summary>
    const float DoorX = 3.65f;

    /// <summary>Length of the ground floor's section of the fire station's left wall that contains the garage door, in units.</summary>
    const float GarageLength = 6;

    /// <summary>Length of the upper part of the fire station's side walls, in units.</summary>
    const float UpperLength = BackWallZ - UpperFloorFrontZ;

    /// <summary>Height of the lower part of the fire station's side walls, in units.</summary>
    const float LowerHeight = UpperFloorY - .3f;

    static readonly Colour red = new(0xE23A2E);
    static readonly Colour brickBlue = new(0x4C589E);
    static readonly Colour plaster = new(0xFFD98C);
    static readonly Colour wood = new(0xC98A4E);

    public static readonly Model Frame = Model.Create(static mesh =>
    {
        float middle = (LeftWallX + RightWallX) / 2;
        float width = RightWallX - LeftWallX;
        mesh.SetPaint(wood).AddBox(middle, UpperFloorY - .13f, (UpperFloorFrontZ + BackWallZ) / 2,
            new(width + 1.1f, .25f, UpperLength), edgeRadius: .04f);
        mesh.SetPaint(Palette.Milk.WithGloss(.6f))
            .AddBox(middle, UpperFloorY - .17f, UpperFloorFrontZ - .03f, new(width + 1.9f, .42f, .24f), edgeRadius: .1f);
        using (mesh.PushTransform(middle, RoofY, BackWallZ)) DrawGable(mesh, width / 2 + .75f);
    });

    /// <summary>Model of the fire station's garage door. Its origin is at its upper edge.</summary>
    public static readonly Model Door = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(0, -DoorHeight, 0);
        DrawDoorPanel(mesh);
        mesh.SetPaint(Palette.Milk);
        foreach (float y in stackalloc[] { .4f, .95f, 1.5f }) mesh.AddBox(0, y, .08f, new(DoorWidth - .4f, .14f, .07f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(-1.1f, 1.22f, .14f), radius: .15f, detail: 4);
    });

    /// <summary>Model of the fire station's alarm bell, which faces the camera.</summary>
    public static readonly Model Bell = Model.Create(mesh =>
    {
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: -90);
        mesh.SetPaint(Palette.Honey).AddRevolved(36,
            mesh.CreateSmoothProfile(new(.66f, .1f), new(.7f, .16f), new(.62f, .3f), new(.42f, .46f), new(.16f, .53f), new(0, .54f)));
        mesh.SetPaint(Palette.Milk).AddFlatRing(radius: .7f, thickness: .06f, segments: 32);
        mesh.SetPaint(red)
            .AddRevolved(new(0, .52f, 0), segments: 16, edgeRadius: .05f, new(0, 0), new(.17f, 0), new(.17f, .12f), new(0, .12f));
    });

    /// <summary>Model of the round plate behind the alarm bell, with a clapper. The plate is attached to the ceiling.</summary>
    public static readonly Model BellPlate = Model.Create(mesh =>
    {
        const float Width = .92f;
        mesh.SetPaint(Palette.Milk)
            .ForBothSides(.45f, x => mesh.AddTube(radius: .055f, segments: 8, new(x, .6f, .05f), new(x, 1.2f, .05f)));
        using (mesh.PushTransform(Vector3.Zero, pitch: -90))
        {
            mesh.SetPaint(red).AddRevolved(segments: 40, edgeRadius: .05f, new(0, 0), new(Width, 0), new(Width, .12f), new(0, .12f));
            mesh.SetPaint(Palette.Milk).AddFlatRing(Width, thickness: .07f, segments: 40);
        }
        mesh.SetPaint(Palette.Milk).AddTube(radius: .05f, segments: 6, new(0, .95f, -.05f), new(0, .84f, -.3f));
        mesh.AddSphere(new(0, .8f, -.32f), radius: .16f, detail: 5);
    });

    /// <summary>
    /// Creates the model of a side wall of the station. Its origin is at the back corner, and its x axis points towards the camera.
    /// </summary>
    /// <param name="hasDoor">Whether the wall has a door, like the left wall.</param>
    public static Model CreateSideWall(bool hasDoor) => Model.Create(mesh =>
    {
        float frontX = hasDoor ? UpperLength : -UpperLength;
        mesh.SetPaint(brickBlue);
        if (hasDoor) DrawGarageWall(mesh);
        else DrawPlainWall(mesh, frontX);
        DrawUpperWall(mesh, frontX);
        if (hasDoor) DrawDoorFrame(mesh);
    });

    // Adds the front of the fire station's roof, with the emblem of the fire brigade.
    static void DrawGable(MeshBuilder mesh, float halfWidth)
    {
        var gable = mesh.RoundedOutline(.25f,
            new(-halfWidth, -.12f), new(halfWidth, -.12f), new(halfWidth, .22f), new(0, 1.45f), new(-halfWidth, .22f));
        mesh.SetPaint(red).AddExtruded(gable, thickness: .5f, edgeRadius: .12f);
        using var _ = mesh.PushTransform(0, .55f, -.3f);
        mesh.AddSymbolPlate(.52f, Palette.Milk, Palette.Carrot,
            static (mesh, radius) => Symbols.CreateDrop(mesh, radius * .75f).At(0, -.12f));
    }

    // Adds the lower part of the fire station's left wall, with an opening for the door.
    static void DrawGarageWall(MeshBuilder mesh)
    {
        const float DoorLeft = DoorX - DoorWidth / 2;
        const float DoorRight = DoorX + DoorWidth / 2;
        var outline = mesh.RoundedOutline(.04f,
            new(0, 0), new(DoorLeft, 0), new(DoorLeft, DoorHeight), new(DoorRight, DoorHeight), new(DoorRight, 0),
            new(GarageLength, 0), new(GarageLength, LowerHeight), new(0, LowerHeight));
        mesh.AddExtruded(outline, thickness: .24f, edgeRadius: .05f);
    }

    static void DrawPlainWall(MeshBuilder mesh, float frontX)
    {
        var outline = mesh.RoundedOutline(.05f, new(0, 0), new(frontX, 0), new(frontX, LowerHeight), new(0, LowerHeight));
        mesh.AddExtruded(outline, thickness: .24f, edgeRadius: .05f);
    }

    // Adds the upper part of a side wall of the fire station, with a round window.
    static void DrawUpperWall(MeshBuilder mesh, float frontX)
    {
        Vector2 windowCentre = new(frontX * .52f, 6.1f);
        var outline = mesh.RoundedOutline(.05f, new(0, UpperFloorY), new(frontX, UpperFloorY), new(frontX, RoofY), new(0, RoofY));
        var window = Outline.Circle(windowCentre, radius: .85f, mesh.GetStepCount(28, min: 12));
        mesh.SetPaint(plaster).AddExtruded(outline, thickness: .24f, edgeRadius: .05f, window);
        mesh.SetPaint(Palette.Milk);
        mesh.AddBox(frontX, (UpperFloorY + RoofY) / 2, 0, new(.2f, RoofY - UpperFloorY, .32f), edgeRadius: .08f);
        using (mesh.PushTransform(new Vector3(windowCentre, 0), pitch: 90)) mesh.AddFlatRing(radius: .88f, thickness: .1f, segments: 28);
    }

    static void DrawDoorFrame(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddBox(GarageLength, LowerHeight / 2, 0, new(.2f, LowerHeight, .34f), edgeRadius: .08f);
        mesh.SetPaint(Palette.Honey);
        mesh.ForBothSides(DoorWidth / 2 + .06f,
            x => mesh.AddBox(DoorX + x, DoorHeight / 2, 0, new(.2f, DoorHeight + .1f, .36f), edgeRadius: .07f));
        mesh.AddBox(DoorX, DoorHeight + .09f, 0, new(DoorWidth + .4f, .2f, .36f), edgeRadius: .07f);
    }

    // Adds the panel of the garage door, with three lit windows.
    static void DrawDoorPanel(MeshBuilder mesh)
    {
        const float WindowSpacing = .98f;
        const float WindowCentreY = 1.95f;
        Outline[] windows = [CreateWindow(-1), CreateWindow(0), CreateWindow(1)];
        var panel = Symbols.CreateRectangle(mesh, DoorWidth - .1f, DoorHeight - .06f);
        mesh.SetPaint(red).AddExtruded(panel, thickness: .16f, edgeRadius: .06f, windows);
        DrawWindowLight(mesh);

        Outline CreateWindow(int column) =>
            Symbols.CreateRectangle(mesh, width: .78f, height: .85f, cornerRadius: .12f).At(column * WindowSpacing, WindowCentreY);
    }

    static void DrawWindowLight(MeshBuilder mesh) =>
        mesh.SetPaint(new Colour(0xFFE08A).WithGlow(1)).AddBox(0, 2.37f, .02f, new(DoorWidth - .3f, .95f, .04f), edgeRadius: .01f);

    /// <summary>Creates the model of a spiral slide with the pole around which it winds. Its origin is at the foot of the pole.</summary>
    /// <param name="path">Points on the path of the slide, from top to bottom.</param>
    public static Model CreateSlide(Vector3[] path) => Model.Create(mesh =>
    {
        const float PoleTop = UpperFloorY + .9f;
        mesh.SetPaint(Palette.Honey);
        AddChute(mesh, path);
        mesh.SetPaint(red);
        mesh.AddRevolved(segments: 18, edgeRadius: .06f, new(0, 0), new(.42f, 0), new(.42f, .14f), new(.17f, .2f), new(.17f, PoleTop),
            new(0, PoleTop));
        mesh.SetPaint(Palette.Milk).AddSphere(new(0, UpperFloorY + 1, 0), radius: .26f);
    });

    static void AddChute(MeshBuilder mesh, Vector3[] path)
    {
        const float HalfWidth = .44f;
        const float RailWidth = .13f;
        const float OuterX = HalfWidth + RailWidth;
        const float RailX = HalfWidth - RailWidth / 2;
        const float BottomX = HalfWidth - .16f;
        var section = mesh.RoundedOutline(.1f, new(-OuterX, -.14f), new(OuterX, -.14f), new(OuterX, .42f), new(RailX, .42f),
            new(BottomX, .02f), new(-BottomX, .02f), new(-RailX, .42f), new(-OuterX, .42f)).Points;
        uint[]? previousRing = null;
        for (int i = 0; i < path.Length; i++)
        {
            var centre = path[i];
            var forward = (path[Math.Min(i + 1, path.Length - 1)] - path[Math.Max(i - 1, 0)]).With(y: 0).Normalized();
            uint[] ring = AddRing(mesh, section, centre, forward);
            if (previousRing is not null) ConnectRings(mesh, previousRing, ring);
            previousRing = ring;
        }
        using (mesh.PushTransform(path[^1])) DrawChuteEnd(mesh, HalfWidth, OuterX);
    }

    // Adds the vertices of the slide's cross section at a point of its path.
    static uint[] AddRing(MeshBuilder mesh, IReadOnlyList<Outline.Point> section, Vector3 centre, Vector3 forward)
    {
        var side = Vector3.Cross(Vector3.UnitY, forward);
        return [.. section.Select(point => mesh.AddVertex(
            centre + side * point.Position.X + Vector3.UnitY * point.Position.Y,
            side * point.Normal.X + Vector3.UnitY * point.Normal.Y))];
    }

    static void ConnectRings(MeshBuilder mesh, uint[] previousRing, uint[] ring)
    {
        for (int i = 0; i < ring.Length; i++)
        {
            int next = (i + 1) % ring.Length;
            mesh.AddQuad(previousRing[i], previousRing[next], ring[next], ring[i]);
        }
    }

    // Adds the rounded lower end of the spiral slide.
    static void DrawChuteEnd(MeshBuilder mesh, float halfWidth, float outerX)
    {
        mesh.AddBox(0, -.06f, 0, new(.16f, .17f, 2 * outerX), edgeRadius: .07f);
        mesh.ForBothSides(halfWidth + .03f, z => mesh.AddBox(0, .14f, z, new(.16f, .57f, .2f), edgeRadius: .07f));
    }
}
