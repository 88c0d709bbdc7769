namespace Mobbi.RescueAdventure;

/// <summary>3D model of the fire station's front wall. The rooms are visible through the door, the gate and the windows.</summary>
static class FireStationModel
{
    /// <summary>Height of the front wall, in toy units.</summary>
    public const float Height = 9.8f;

    /// <summary>Half the width of the front wall, in toy units.</summary>
    public const float HalfWidth = 15;

    public static readonly Model Model = Model.Create(static mesh =>
    {
        DrawWall(mesh);
        mesh.SetPaint(StationColours.Trim.WithGloss(.3f));
        DrawCornice(mesh);
        DrawLedge(mesh);
        foreach (var opening in FireStationOpenings.All) DrawFrame(mesh, opening);
        StationDecoration.Draw(mesh);
        StationRooms.Draw(mesh);
    });

    static void DrawWall(MeshBuilder mesh)
    {
        const float Thickness = .7f;
        var outline = mesh.RoundedOutline(.1f, new(-HalfWidth, -.2f), new(HalfWidth, -.2f), new(HalfWidth, Height),
            new(-HalfWidth, Height));
        Outline[] holes = [.. FireStationOpenings.All.Select(opening => opening.CreateOutline(mesh))];
        mesh.SetPaint(StationColours.Brick.WithGloss(.12f)).AddExtruded(outline, Thickness, edgeRadius: .08f, holes);
    }

    static void DrawCornice(MeshBuilder mesh) =>
        mesh.AddBox(0, Height + .1f, -.1f, new(2 * HalfWidth + .4f, .5f, 1.2f), edgeRadius: .12f);

    /// <summary>Adds the ledge along the front wall to the mesh, with gaps for the door and the gate.</summary>
    static void DrawLedge(MeshBuilder mesh)
    {
        DrawSection(-HalfWidth, FireStationOpenings.Door.Left);
        DrawSection(FireStationOpenings.Door.Right, FireStationOpenings.Gate.Left);
        DrawSection(FireStationOpenings.Gate.Right, HalfWidth);

        void DrawSection(float left, float right) =>
            mesh.AddBox((left + right) / 2, 3.5f, -.36f, new(right - left, .2f, .14f), edgeRadius: .05f);
    }

    /// <summary>Adds the frame around a wall opening to the mesh. Windows also get a sill.</summary>
    static void DrawFrame(MeshBuilder mesh, WallOpening opening)
    {
        var (x, bottom, width, height) = opening;
        mesh.ForBothSides(width / 2 + .12f,
            side => mesh.AddBox(x + side, opening.MiddleY, -.36f, new(.26f, height + .1f, .2f), edgeRadius: .07f));
        mesh.AddBox(x, opening.Top + .14f, -.38f, new(width + .62f, .3f, .26f), edgeRadius: .08f);
        if (opening.IsWindow) mesh.AddBox(x, bottom - .1f, -.42f, new(width + .62f, .24f, .5f), edgeRadius: .08f);
    }
}
