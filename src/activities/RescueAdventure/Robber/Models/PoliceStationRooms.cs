namespace Mobbi.RescueAdventure;

/// <summary>Interior of the police station: a jail cell with a bench and a barred window, and a tiled toilet room.</summary>
static class PoliceStationRooms
{
    const float Depth = PoliceStationModel.Depth;

    static readonly WallOpening cell = PoliceStationModel.Cell;
    static readonly WallOpening toiletRoom = PoliceStationModel.ToiletRoom;

    /// <summary>Adds the rooms to the mesh of the police station.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        // The cell has warm light, and the toilet room has cool tiles.
        DrawRoom(mesh, cell, new(0xFFC05A));
        DrawRoom(mesh, toiletRoom, new(0x5FB4CC));
        DrawTileJoints(mesh);
        DrawBench(mesh);
        DrawBarredWindow(mesh);
    }

    /// <summary>Adds the back wall, side walls and floor of a room to the mesh.</summary>
    static void DrawRoom(MeshBuilder mesh, WallOpening room, Colour colour)
    {
        const float MiddleZ = Depth / 2 + .2f;
        mesh.SetPaint(colour.WithGlow(.3f, coloured: true));
        mesh.AddBox(room.X, room.MiddleY, Depth, new(room.Width + 1, room.Height + 1, .2f), edgeRadius: .02f);
        mesh.ForBothSides(room.Width / 2 + .35f,
            side => mesh.AddBox(room.X + side, room.MiddleY, MiddleZ, new(.2f, room.Height + .6f, Depth), edgeRadius: .02f));
        mesh.SetPaint(colour.Mix(Palette.Cocoa, .25f).WithGloss(.3f));
        mesh.AddBox(room.X, -.02f, MiddleZ, new(room.Width + .6f, .14f, Depth), edgeRadius: .02f);
    }

    /// <summary>Adds the tile joints on the back wall of the toilet room to the mesh.</summary>
    static void DrawTileJoints(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xB4ECF4).WithGlow(.35f, coloured: true));
        for (int row = 0; row < 5; row++)
            mesh.AddBox(toiletRoom.X, .7f + .95f * row, Depth - .18f, new(toiletRoom.Width + .6f, .06f, .06f), edgeRadius: .02f);
    }

    static void DrawBench(MeshBuilder mesh) =>
        mesh.SetPaint(new Colour(0xB8743C)).AddBox(cell.X, 1.15f, Depth - .9f, new(cell.Width - .2f, .3f, 1.1f), edgeRadius: .08f);

    /// <summary>Adds the barred window of the jail cell to the mesh, with the moon behind it.</summary>
    static void DrawBarredWindow(MeshBuilder mesh)
    {
        const float Y = 3.9f;
        const float WindowHeight = 1.1f;
        mesh.SetPaint(new Colour(0x2A3A8C)).AddBox(cell.X, Y, Depth - .2f, new(1.7f, WindowHeight, .1f), edgeRadius: .06f);
        Vector3 moon = new(cell.X + .3f, 3.98f, Depth - .26f);
        mesh.SetPaint(new Colour(0xFFF2B8).WithGlow(1)).AddSphere(moon, new Vector3(.3f, .3f, .06f), detail: 5);
        mesh.SetPaint(PoliceStationModel.Steel);
        foreach (float x in stackalloc[] { -.5f, 0, .5f })
            mesh.AddBox(cell.X + x, Y, Depth - .34f, new(.1f, WindowHeight, .1f), edgeRadius: .04f);
    }
}
