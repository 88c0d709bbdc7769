namespace Mobbi.RescueAdventure;

/// <summary>
/// Back walls of the rooms that are visible through the fire station's openings. The garage is dark, and the other rooms are lit.
/// </summary>
static class StationRooms
{
    const float RoomDepth = 2.6f;
    const float GarageDepth = 8;

    /// <summary>Adds the back walls of the rooms to the mesh of the fire station.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xFFCF7A).WithGlow(.75f));
        DrawBackWall(mesh, FireStationOpenings.Door, RoomDepth, margin: new(2.6f, 1));
        DrawBackWall(mesh, FireStationOpenings.Shutter, RoomDepth, margin: new(2.6f, 2));
        DrawBackWall(mesh, FireStationOpenings.UpperWindow, RoomDepth, margin: new(2.5f, 2));
        mesh.SetPaint(new Colour(0x1C2250));
        DrawBackWall(mesh, FireStationOpenings.Gate, GarageDepth, margin: new(8, 3));
    }

    /// <param name="margin">Extra width and height of the back wall compared with the opening, in toy units.</param>
    static void DrawBackWall(MeshBuilder mesh, WallOpening opening, float depth, Vector2 margin) =>
        mesh.AddBox(opening.X, opening.MiddleY, depth, new(opening.Width + margin.X, opening.Height + margin.Y, .2f), edgeRadius: .02f);
}
