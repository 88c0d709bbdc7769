namespace Toybox.Toys.Furniture;

/// <summary>3D model of a toddler's high chair with a tray.</summary>
static class HighChairModel
{
    const float SeatY = 1.42f;
    const float TrayY = 2.14f;

    /// <summary>Adds a toddler's high chair with a tray to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour frame, Colour seat)
    {
        DrawLegs(mesh, frame);
        DrawSeat(mesh, seat);
        DrawTray(mesh);
    }

    static void DrawLegs(MeshBuilder mesh, Colour frame)
    {
        Vector3 foot = new(.95f, .11f, .85f);
        Vector3 top = new(.66f, SeatY + .08f, .55f);
        mesh.Paint = frame;
        mesh.ForFourCorners(1, 1, (x, z) =>
        {
            Vector3 corner = new(x, 1, z);
            mesh.AddTube(radius: .11f, segments: 9, foot * corner, top * corner);
        });
        mesh.AddBox(0, .72f, -.72f, size: new(1.75f, .16f, .3f), edgeRadius: .07f);
    }

    static void DrawSeat(MeshBuilder mesh, Colour seat)
    {
        mesh.Paint = seat;
        mesh.AddStandingBox(0, SeatY, 0, size: new(1.62f, .2f, 1.5f), edgeRadius: .09f);
        using (mesh.PushTransform(new Vector3(0, SeatY + .08f, .68f), pitch: 6))
            mesh.AddExtruded(ChairModel.CreateBackrest(mesh, halfWidth: .78f, height: 1.45f), thickness: .2f, edgeRadius: .08f);
        mesh.ForBothSides(.82f, x => mesh.AddBox(x, 1.98f, .05f, size: new(.16f, .2f, 1.3f), edgeRadius: .07f));
    }

    static void DrawTray(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddBox(0, TrayY, -.78f, size: new(1.95f, .14f, .95f), edgeRadius: .06f);
        mesh.AddBox(0, TrayY + .08f, -1.2f, size: new(1.9f, .12f, .14f), edgeRadius: .05f);
    }
}
