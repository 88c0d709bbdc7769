using static Toybox.Toys.Scenery.Barns;

namespace Toybox.Toys.Scenery;

/// <summary>3D model of a barn's open double doors.</summary>
static class BarnDoors
{
    public static void Draw(MeshBuilder mesh, Colour boards, Colour trim)
    {
        mesh.Paint = trim;
        mesh.ForBothSides(2, x => mesh.AddStandingBox(x, 0, FrontZ, size: new(.3f, 2.95f, .4f), edgeRadius: .08f));
        mesh.AddBox(0, 2.95f, FrontZ, size: new(4.3f, .34f, .44f), edgeRadius: .08f);
        foreach (float side in Drawing.BothSides)
        {
            using var hinge = mesh.PushTransform(new Vector3(side * 2.1f, .06f, FrontZ - .22f), yaw: side * 16);
            using var centre = mesh.PushTransform(side * .95f, 0, 0);
            DrawDoor(mesh, boards, trim);
        }
    }

    static void DrawDoor(MeshBuilder mesh, Colour boards, Colour trim)
    {
        const float Height = 2.76f;
        mesh.Paint = boards;
        mesh.AddStandingBox(new(1.8f, Height, .16f), edgeRadius: .06f);
        mesh.Paint = trim;
        mesh.ForBothSides(.8f, postX => mesh.AddStandingBox(postX, 0, -.1f, size: new(.22f, Height, .16f), edgeRadius: .06f));
        float[] boardHeights = [.13f, Height / 2, Height - .13f];
        foreach (float height in boardHeights)
            mesh.AddBox(0, height, -.1f, size: new(1.8f, .22f, .16f), edgeRadius: .06f);
        foreach (float side in Drawing.BothSides)
            using (mesh.PushTransform(new Vector3(0, Height / 2 + side * .63f, -.08f), roll: side * -37))
                mesh.AddBox(new(1.75f, .18f, .12f), edgeRadius: .05f);
    }
}
