namespace Mobbi.RescueAdventure;

/// <summary>3D model of the police station's front. The jail cell and the toilet room are open towards the camera.</summary>
static class PoliceStationModel
{
    /// <summary>X coordinate of the police station's left end, in toy units.</summary>
    const float LeftEndX = -14;

    /// <summary>X coordinate of the police station's right end, in toy units.</summary>
    const float RightEndX = 3.3f;

    const float Height = 8.6f;

    /// <summary>Depth of the rooms in the police station, from the front wall to the back wall, in toy units.</summary>
    public const float Depth = 3.4f;

    /// <summary>Front opening of the jail cell.</summary>
    public static readonly WallOpening Cell = new(-.9f, Bottom: 0, Width: 5.2f, Height: 5);

    /// <summary>Front opening of the toilet room.</summary>
    public static readonly WallOpening ToiletRoom = new(-6.75f, Bottom: 0, Width: 3.2f, Height: 4.8f);

    /// <summary>Colour of the police station's steel bars.</summary>
    public static readonly Colour Steel = new(0xC4CEE6);

    static readonly Colour wall = new(0x3C4C9C);
    static readonly Colour trim = new(0xB9C4EC);

    /// <summary>3D model of the police station without the bars of the jail cell.</summary>
    public static readonly Model Model = Model.Create(static mesh =>
    {
        DrawWalls(mesh);
        DrawCornice(mesh);
        DrawFrame(mesh, Cell);
        DrawFrame(mesh, ToiletRoom);
        PoliceStationRooms.Draw(mesh);
        DrawBadge(mesh);
    });

    static void DrawWalls(MeshBuilder mesh)
    {
        const float Thickness = .7f;
        var front = mesh.RoundedOutline(.1f, new(LeftEndX, -.2f), new(RightEndX, -.2f), new(RightEndX, Height), new(LeftEndX, Height));
        mesh.SetPaint(wall.WithGloss(.15f))
            .AddExtruded(front, Thickness, edgeRadius: .08f, Cell.CreateOutline(mesh), ToiletRoom.CreateOutline(mesh));
        mesh.AddBox(RightEndX - .2f, Height / 2, Depth / 2, new(.4f, Height, Depth), edgeRadius: .08f);
    }

    static void DrawCornice(MeshBuilder mesh)
    {
        mesh.SetPaint(trim.WithGloss(.3f));
        mesh.AddBox((LeftEndX + RightEndX) / 2, Height + .1f, .3f, new(RightEndX - LeftEndX + .6f, .45f, 1.8f), edgeRadius: .12f);
    }

    /// <summary>Adds the frame around a room's front opening to the mesh.</summary>
    static void DrawFrame(MeshBuilder mesh, WallOpening room)
    {
        mesh.ForBothSides(room.Width / 2 + .16f,
            side => mesh.AddBox(room.X + side, room.MiddleY, -.36f, new(.34f, room.Height + .1f, .24f), edgeRadius: .08f));
        mesh.AddBox(room.X, room.Top + .17f, -.38f, new(room.Width + .8f, .36f, .3f), edgeRadius: .09f);
    }

    /// <summary>Adds the police badge to the mesh: a star on a shield.</summary>
    static void DrawBadge(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(Cell.X, Cell.Top + 1.7f, -.42f);
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddExtruded(CreateShield(mesh, size: 1.25f), thickness: .2f, edgeRadius: .08f);
        mesh.SetPaint(Palette.Honey.WithGloss(.6f).WithGlow(.35f))
            .AddExtruded(Symbols.CreateStar(mesh, radius: .74f), thickness: .34f, edgeRadius: .06f);
    }

    static Outline CreateShield(MeshBuilder mesh, float size) =>
        mesh.RoundedOutline(.2f, new(-size * .85f, size * .8f), new(size * .85f, size * .8f), new(size * .8f, -size * .2f),
            new(0, -size), new(-size * .8f, -size * .2f));
}
