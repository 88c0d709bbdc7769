namespace Mobbi.RescueAdventure;

/// <summary>Models of the police station and its equipment, in toy units.</summary>
static class StationToys
{
    /// <summary>X coordinate of the centre of the police station's jail cell, in toy units.</summary>
    public const float CellX = -.9f;

    public const float CellWidth = 5.2f;
    public const float CellHeight = 5;

    /// <summary>X coordinate of the hinge of the jail cell's door, in toy units.</summary>
    public const float HingeX = 1.7f;

    /// <summary>Width of the jail cell's door, in toy units.</summary>
    public const float DoorWidth = 3.85f;

    /// <summary>X coordinate of the centre of the police station's toilet room, in toy units.</summary>
    public const float ToiletRoomX = -6.75f;

    /// <summary>Width of the police station's toilet room, in toy units.</summary>
    public const float ToiletRoomWidth = 3.2f;

    /// <summary>Height of the police station's toilet room, in toy units.</summary>
    public const float ToiletRoomHeight = 4.8f;

    /// <summary>X coordinate of the left end of the police station, in toy units.</summary>
    public const float LeftEndX = -14;

    /// <summary>X coordinate of the right end of the police station, in toy units.</summary>
    public const float RightEndX = 3.3f;

    public const float Height = 8.6f;
    public const float Depth = 3.4f;

    static readonly Colour wall = new(0x3C4C9C);
    static readonly Colour trim = new(0xB9C4EC);
    static readonly Colour steel = new(0xC4CEE6);

    /// <summary>Model of the police station, which faces the camera. The jail cell and the toilet room are open at the front.</summary>
    public static readonly Model Station = Model.Create(static mesh =>
    {
        DrawWalls(mesh);
        DrawCornice(mesh);
        DrawFrame(mesh, CellX, CellWidth, CellHeight);
        DrawFrame(mesh, ToiletRoomX, ToiletRoomWidth, ToiletRoomHeight);
        // The cell has warm light, and the toilet room has cool tiles.
        DrawRoom(mesh, CellX, CellWidth, CellHeight, new(0xFFC05A));
        DrawRoom(mesh, ToiletRoomX, ToiletRoomWidth, ToiletRoomHeight, new(0x5FB4CC));
        DrawTileJoints(mesh);
        DrawCellBench(mesh);
        DrawCellWindow(mesh);
        DrawBadge(mesh);
    });

    /// <summary>Model of the fixed bars beside the jail cell's door.</summary>
    public static readonly Model CellBars = Model.Create(static mesh => DrawGrating(mesh, CellWidth - DoorWidth, CellHeight));

    /// <summary>Model of the jail cell's barred door. Its origin is the hinge, at the lower right corner.</summary>
    public static readonly Model CellDoor = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(-DoorWidth, 0, 0);
        DrawGrating(mesh, DoorWidth, CellHeight);
        DrawLock(mesh);
    });

    /// <summary>Model of a security camera on an arm, pointing forward and slightly down.</summary>
    public static readonly Model SecurityCamera = Model.Create(static mesh =>
    {
        DrawCameraArm(mesh);
        using var _ = mesh.PushTransform(new Vector3(0, .3f, -.9f), pitch: 16);
        DrawCameraHousing(mesh);
        DrawCameraLens(mesh);
        DrawCameraLight(mesh);
    });

    /// <summary>Background texture for the security camera's photos: a wall with a height chart, as in a mugshot.</summary>
    public static Texture PhotoBackground => field ??= PhotoSetup.CreateBackground("""
        <linearGradient id='w' x1='0' y1='0' x2='0' y2='1'><stop offset='0' stop-color='#6d83d8'/><stop offset='1' stop-color='#3c4c9c'/>
        </linearGradient><rect width='512' height='340' fill='url(#w)'/>
        <path d='M0 72H512M0 146H512M0 220H512M0 294H512' stroke='#a9b8f0' stroke-width='4' opacity='.5'/>
        <circle cx='468' cy='38' r='13' fill='#ff5a4a'/>
        """);

    static void DrawWalls(MeshBuilder mesh)
    {
        const float Thickness = .7f;
        var front = mesh.RoundedOutline(.1f, new(LeftEndX, -.2f), new(RightEndX, -.2f), new(RightEndX, Height), new(LeftEndX, Height));
        var cellOpening = CreateHole(mesh, CellX, CellWidth, CellHeight);
        var roomOpening = CreateHole(mesh, ToiletRoomX, ToiletRoomWidth, ToiletRoomHeight);
        mesh.SetPaint(wall.WithGloss(.15f)).AddExtruded(front, Thickness, edgeRadius: .08f, cellOpening, roomOpening);
        mesh.AddBox(RightEndX - .2f, Height / 2, Depth / 2, new(.4f, Height, Depth), edgeRadius: .08f);
    }

    static Outline CreateHole(MeshBuilder mesh, float x, float width, float height)
    {
        float left = x - width / 2;
        float right = x + width / 2;
        return mesh.RoundedOutline(.05f, new(left, 0), new(right, 0), new(right, height), new(left, height));
    }

    static void DrawCornice(MeshBuilder mesh)
    {
        mesh.SetPaint(trim.WithGloss(.3f));
        mesh.AddBox((LeftEndX + RightEndX) / 2, Height + .1f, .3f, new(RightEndX - LeftEndX + .6f, .45f, 1.8f), edgeRadius: .12f);
    }

    /// <summary>Adds the frame around the opening of a room in the police station to the mesh.</summary>
    static void DrawFrame(MeshBuilder mesh, float x, float width, float height)
    {
        mesh.ForBothSides(width / 2 + .16f,
            side => mesh.AddBox(x + side, height / 2, -.36f, new(.34f, height + .1f, .24f), edgeRadius: .08f));
        mesh.AddBox(x, height + .17f, -.38f, new(width + .8f, .36f, .3f), edgeRadius: .09f);
    }

    /// <summary>Adds the back wall, the side walls and the floor of a room in the police station to the mesh.</summary>
    static void DrawRoom(MeshBuilder mesh, float x, float width, float height, Colour colour)
    {
        const float MiddleZ = Depth / 2 + .2f;
        mesh.SetPaint(colour.WithGlow(.3f, coloured: true));
        mesh.AddBox(x, height / 2, Depth, new(width + 1, height + 1, .2f), edgeRadius: .02f);
        mesh.ForBothSides(width / 2 + .35f,
            side => mesh.AddBox(x + side, height / 2, MiddleZ, new(.2f, height + .6f, Depth), edgeRadius: .02f));
        mesh.SetPaint(colour.Mix(Palette.Cocoa, .25f).WithGloss(.3f));
        mesh.AddBox(x, -.02f, MiddleZ, new(width + .6f, .14f, Depth), edgeRadius: .02f);
    }

    /// <summary>Adds the joints between the tiles on the back wall of the toilet room to the mesh.</summary>
    static void DrawTileJoints(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xB4ECF4).WithGlow(.35f, coloured: true));
        for (int row = 0; row < 5; row++)
            mesh.AddBox(ToiletRoomX, .7f + .95f * row, Depth - .18f, new(ToiletRoomWidth + .6f, .06f, .06f), edgeRadius: .02f);
    }

    static void DrawCellBench(MeshBuilder mesh) =>
        mesh.SetPaint(new Colour(0xB8743C)).AddBox(CellX, 1.15f, Depth - .9f, new(CellWidth - .2f, .3f, 1.1f), edgeRadius: .08f);

    /// <summary>Adds the barred window of the jail cell, through which the moon shines, to the mesh.</summary>
    static void DrawCellWindow(MeshBuilder mesh)
    {
        const float Y = 3.9f;
        const float WindowHeight = 1.1f;
        mesh.SetPaint(new Colour(0x2A3A8C)).AddBox(CellX, Y, Depth - .2f, new(1.7f, WindowHeight, .1f), edgeRadius: .06f);
        Vector3 moon = new(CellX + .3f, 3.98f, Depth - .26f);
        mesh.SetPaint(new Colour(0xFFF2B8).WithGlow(1)).AddSphere(moon, new Vector3(.3f, .3f, .06f), detail: 5);
        mesh.SetPaint(steel);
        foreach (float x in stackalloc[] { -.5f, 0, .5f })
            mesh.AddBox(CellX + x, Y, Depth - .34f, new(.1f, WindowHeight, .1f), edgeRadius: .04f);
    }

    /// <summary>Adds the badge of the police station to the mesh: a star on a shield.</summary>
    static void DrawBadge(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(CellX, CellHeight + 1.7f, -.42f);
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddExtruded(CreateShield(mesh, size: 1.25f), thickness: .2f, edgeRadius: .08f);
        mesh.SetPaint(Palette.Honey.WithGloss(.6f).WithGlow(.35f))
            .AddExtruded(Symbols.CreateStar(mesh, radius: .74f), thickness: .34f, edgeRadius: .06f);
    }

    static Outline CreateShield(MeshBuilder mesh, float size) =>
        mesh.RoundedOutline(.2f, new(-size * .85f, size * .8f), new(size * .85f, size * .8f), new(size * .8f, -size * .2f),
            new(0, -size), new(-size * .8f, -size * .2f));

    /// <summary>Adds a grating for the jail cell to the mesh: three horizontal bars and evenly spaced vertical bars.</summary>
    static void DrawGrating(MeshBuilder mesh, float width, float height)
    {
        const float Spacing = .62f;
        const float Margin = .14f;
        mesh.SetPaint(steel.WithGloss(.7f));
        foreach (float y in stackalloc[] { .18f, height * .62f, height - .18f })
            mesh.AddBox(width / 2, y, 0, new(width - .08f, .24f, .26f), edgeRadius: .07f);
        int count = (int)MathF.Round(width / Spacing);
        for (int i = 0; i <= count; i++)
        {
            float x = Margin + (width - 2 * Margin) * i / count;
            mesh.AddTube(radius: .1f, segments: 9, new(x, .1f, 0), new(x, height - .1f, 0));
        }
    }

    /// <summary>Adds the lock of the jail cell's door, with its keyhole, to the mesh.</summary>
    static void DrawLock(MeshBuilder mesh)
    {
        const float X = .28f;
        mesh.SetPaint(Palette.Honey.WithGloss(.8f)).AddBox(X, 2.3f, -.06f, new(.62f, .95f, .42f), edgeRadius: .12f);
        mesh.SetPaint(Palette.Night);
        mesh.AddSphere(new(X, 2.42f, -.28f), new Vector3(.11f, .11f, .05f), detail: 4);
        mesh.AddBox(X, 2.2f, -.28f, new(.09f, .3f, .06f), edgeRadius: .03f);
    }

    static void DrawCameraArm(MeshBuilder mesh)
    {
        mesh.SetPaint(trim.WithGloss(.4f));
        mesh.AddBox(0, .35f, .1f, new(.7f, 1, .25f), edgeRadius: .1f);
        mesh.AddTube(radius: .13f, segments: 10, new(0, .35f, 0), new(0, .35f, -.7f));
    }

    static void DrawCameraHousing(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.5f)).AddBox(0, 0, -.15f, new(.95f, .85f, 1.7f), edgeRadius: .24f);
        mesh.SetPaint(Palette.Ocean).AddBox(0, .5f, -.2f, new(1.15f, .14f, 1.9f), edgeRadius: .06f);
    }

    static void DrawCameraLens(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.WithGloss(1));
        using (mesh.PushTransform(new Vector3(0, -.02f, -1), pitch: -90))
            mesh.AddRevolved(segments: 24, edgeRadius: .05f, new(0, 0), new(.36f, 0), new(.36f, .2f), new(.24f, .24f), new(0, .26f));
        mesh.SetPaint(Palette.Milk).AddSphere(new(.1f, .1f, -1.24f), new Vector3(.08f, .08f, .03f), detail: 4);
    }

    static void DrawCameraLight(MeshBuilder mesh) =>
        mesh.SetPaint(new Colour(0xFF5040).Unlit()).AddSphere(new(.32f, .28f, -1), radius: .08f, detail: 4);
}
