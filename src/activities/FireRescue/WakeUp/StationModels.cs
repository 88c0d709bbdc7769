namespace Mobbi.FireRescue;

/// <summary>3D models of the fire station, in world units. The front is open to the camera, like a doll's house.</summary>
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

    /// <summary>Outward rotation of the fire station's side walls in degrees, so that objects on them are visible.</summary>
    public const float SideWallAngle = 11;

    public static readonly Colour Red = new(0xE23A2E);

    /// <summary>Distance from the rear end of the side wall to the centre of its door, in units.</summary>
    const float DoorX = 3.65f;

    /// <summary>Length of the left wall section with the garage door, in units.</summary>
    const float GarageLength = 6;

    /// <summary>Length of the side walls on the upper floor, in units.</summary>
    const float UpperLength = BackWallZ - UpperFloorFrontZ;

    /// <summary>Height of the side walls on the ground floor, in units.</summary>
    const float LowerHeight = UpperFloorY - .3f;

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

    /// <summary>3D model of the garage door, with the origin at its top edge.</summary>
    public static readonly Model Door = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(0, -DoorHeight, 0);
        DrawDoorPanel(mesh);
        mesh.SetPaint(Palette.Milk);
        foreach (float y in stackalloc[] { .4f, .95f, 1.5f }) mesh.AddBox(0, y, .08f, new(DoorWidth - .4f, .14f, .07f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(-1.1f, 1.22f, .14f), radius: .15f, detail: 4);
    });

    /// <summary>
    /// 3D model of the fire station's left wall with the garage door opening. The origin is at the rear corner, and the x axis points
    /// towards the camera.
    /// </summary>
    public static readonly Model LeftWall = Model.Create(static mesh =>
    {
        mesh.SetPaint(brickBlue);
        DrawGarageWall(mesh);
        DrawUpperWall(mesh, UpperLength);
        DrawDoorFrame(mesh);
    });

    /// <summary>
    /// 3D model of the fire station's right wall. The origin is at the rear corner, and the x axis points away from the camera.
    /// </summary>
    public static readonly Model RightWall = Model.Create(static mesh =>
    {
        mesh.SetPaint(brickBlue);
        DrawPlainWall(mesh, -UpperLength);
        DrawUpperWall(mesh, -UpperLength);
    });

    // Adds the front of the fire station's roof, with the emblem of the fire brigade.
    static void DrawGable(MeshBuilder mesh, float halfWidth)
    {
        var gable = mesh.RoundedOutline(.25f,
            new(-halfWidth, -.12f), new(halfWidth, -.12f), new(halfWidth, .22f), new(0, 1.45f), new(-halfWidth, .22f));
        mesh.SetPaint(Red).AddExtruded(gable, thickness: .5f, edgeRadius: .12f);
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
        mesh.SetPaint(Red).AddExtruded(panel, thickness: .16f, edgeRadius: .06f, windows);
        mesh.SetPaint(new Colour(0xFFE08A).WithGlow(1)).AddBox(0, 2.37f, .02f, new(DoorWidth - .3f, .95f, .04f), edgeRadius: .01f);

        Outline CreateWindow(int column) =>
            Symbols.CreateRectangle(mesh, width: .78f, height: .85f, cornerRadius: .12f).At(column * WindowSpacing, WindowCentreY);
    }
}
