namespace Mobbi.HomeSweetHome;

/// <summary>3D models for the house in the day sub-scene, in toy units.</summary>
static class HouseModels
{
    /// <summary>Half the width of the house, in toy units.</summary>
    public const float HalfWidth = 6.2f;

    /// <summary>Height of the front wall of the house, in toy units.</summary>
    public const float Height = 5.8f;

    /// <summary>X coordinate of the front door, relative to the house's centre, in toy units.</summary>
    public const float DoorX = 3.2f;

    public const float DoorWidth = 2.3f;
    public const float DoorHeight = 4.3f;

    /// <summary>
    /// Windows of the house from left to right, in toy units. X is the centre of the window, relative to the house's centre.
    /// </summary>
    public static readonly (float X, float SillHeight, float Width, float Height)[] Windows =
        [(-3.6f, 1.6f, 3, 2.6f), (-.2f, 1.9f, 1.9f, 2.1f)];

    static readonly Colour wall = new(0xFFE3B0);
    static readonly Colour trim = new(0xFFF8EC);
    static readonly Colour solarCell = new(0x5C86B8);
    static readonly Colour interiorWall = new(0x7C6A86);
    static readonly Colour floorboards = new(0xB98A63);

    /// <summary>3D model of the house front, with openings for the door and windows, and a roof with solar panels.</summary>
    public static readonly Model House = Model.Create(static mesh =>
    {
        DrawFrontWall(mesh);
        DrawWindowFrames(mesh);
        DrawDoorFrame(mesh);
        DrawDoorstep(mesh);
        DrawSideWalls(mesh);
        DrawRoof(mesh);
    });

    /// <summary>3D model of the back wall and floor inside the house, visible through the openings.</summary>
    public static readonly Model Interior = Model.Create(static mesh =>
    {
        mesh.SetPaint(interiorWall);
        DrawBackWall(mesh);
        mesh.SetPaint(floorboards);
        mesh.AddStandingBox(0, 0, -2.1f, new(2 * HalfWidth - .6f, .05f, 4.2f), edgeRadius: .02f);
    });

    /// <summary>3D model of the lit back wall inside the house, shown while the lights are on.</summary>
    public static readonly Model Light = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xFFD07A).Unlit());
        DrawBackWall(mesh);
    });

    /// <summary>3D model of the front door, with its origin at the lower right corner, on the hinge side.</summary>
    public static readonly Model Door = Model.Create(static mesh =>
    {
        DrawDoorPanel(mesh);
        DrawDoorWindow(mesh);
        DrawDoorKnob(mesh);
    });

    static void DrawFrontWall(MeshBuilder mesh)
    {
        mesh.SetPaint(wall.WithGloss(.15f));
        var outline = mesh.RoundedOutline(.1f, new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, Height),
            new(-HalfWidth, Height));
        var doorway = Symbols.CreateRectangle(mesh, DoorWidth, DoorHeight, cornerRadius: .3f, bottom: .02f).At(DoorX, 0);
        var windowOpenings = Windows.Select(window =>
            Symbols.CreateRectangle(mesh, window.Width, window.Height, cornerRadius: .2f).At(window.X, window.SillHeight));
        mesh.AddExtruded(outline, thickness: .4f, edgeRadius: .06f, [doorway, .. windowOpenings]);
    }

    static void DrawWindowFrames(MeshBuilder mesh)
    {
        mesh.SetPaint(trim.WithGloss(.35f));
        foreach (var (x, sillHeight, width, height) in Windows)
        {
            mesh.AddBox(x, sillHeight - .1f, -.3f, new(width + .5f, .26f, .6f), edgeRadius: .1f);
            mesh.AddBox(x, sillHeight + height + .1f, -.22f, new(width + .3f, .22f, .3f), edgeRadius: .08f);
        }
    }

    static void DrawDoorPanel(MeshBuilder mesh)
    {
        const float CentreX = -DoorWidth / 2;
        mesh.SetPaint(Palette.Lagoon.WithGloss(.45f));
        mesh.AddBox(CentreX, DoorHeight / 2, 0, new(DoorWidth - .06f, DoorHeight - .06f, .22f), edgeRadius: .1f);
        mesh.SetPaint(Palette.Lagoon.Mix(Palette.Milk, .25f));
        mesh.AddBox(CentreX, DoorHeight * .3f, -.12f, new(1.4f, 1.4f, .1f), edgeRadius: .06f);
    }

    static void DrawDoorWindow(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xFFE9B0));
        mesh.AddSphere(new(-DoorWidth / 2, DoorHeight * .7f, -.1f), new Vector3(.5f, .5f, .06f), detail: 6);
    }

    static void DrawDoorKnob(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        mesh.AddSphere(new(.35f - DoorWidth, DoorHeight * .46f, -.2f), radius: .14f, detail: 4);
    }

    static void DrawDoorFrame(MeshBuilder mesh)
    {
        mesh.SetPaint(trim.WithGloss(.35f));
        mesh.ForBothSides(DoorWidth / 2 + .14f,
            x => mesh.AddBox(DoorX + x, DoorHeight / 2, -.2f, new(.28f, DoorHeight, .3f), edgeRadius: .08f));
        mesh.AddBox(DoorX, DoorHeight + .12f, -.2f, new(DoorWidth + .7f, .3f, .36f), edgeRadius: .1f);
    }

    static void DrawDoorstep(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xE8C9A0));
        mesh.AddStandingBox(DoorX, 0, -.7f, new(DoorWidth + 1, .14f, 1), edgeRadius: .06f);
    }

    static void DrawSideWalls(MeshBuilder mesh)
    {
        mesh.SetPaint(wall.Mix(Palette.Cocoa, .12f));
        mesh.ForBothSides(HalfWidth - .2f, x => mesh.AddStandingBox(x, 0, 2.4f, new(.4f, Height, 4.6f), edgeRadius: .08f));
    }

    static void DrawRoof(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(0, Height + 1.55f, 1.5f), pitch: 48);
        mesh.SetPaint(new Colour(0xC95B4A).WithGloss(.25f));
        mesh.AddBox(new Vector3(2 * HalfWidth + 1.6f, 5, .5f), edgeRadius: .16f);
        for (int column = 0; column < 5; column++)
            for (int row = 0; row < 2; row++)
                DrawSolarPanel(mesh, (column - 2) * 2.25f, .95f - row * 1.95f);
    }

    static void DrawSolarPanel(MeshBuilder mesh, float x, float y)
    {
        mesh.SetPaint(trim);
        mesh.AddBox(x, y, -.3f, new(2.1f, 1.8f, .14f), edgeRadius: .05f);
        mesh.SetPaint(solarCell.WithGloss(.9f));
        mesh.AddBox(x, y, -.36f, new(1.92f, 1.62f, .12f), edgeRadius: .04f);
    }

    static void DrawBackWall(MeshBuilder mesh) =>
        mesh.AddBox(0, Height / 2, 0, new(2 * HalfWidth - .6f, Height - .2f, .2f), edgeRadius: .05f);
}
