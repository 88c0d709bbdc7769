namespace Toybox.Toys.Playthings;

/// <summary>3D model of a seed packet.</summary>
static class SeedPacketModel
{
    /// <summary>Draws an upright seed packet with a picture of a flower, and three seeds beside it.</summary>
    public static void Draw(MeshBuilder mesh, Colour flower)
    {
        var packet = mesh.CreateRoundedRectangle(.04f, left: -.42f, bottom: 0, right: .42f, top: 1.1f);
        mesh.SetPaint(Palette.Straw.Mix(Palette.Milk, .4f).WithGloss(.15f)).AddExtruded(packet, thickness: .14f, edgeRadius: .05f);
        mesh.SetPaint(Palette.Leaf.WithGloss(.15f)).AddBox(0, 1.02f, 0, size: new(.86f, .2f, .16f), edgeRadius: .05f);
        using (mesh.PushTransform(new Vector3(0, .12f, -.08f), scale: .62f)) mesh.AddFlower(flower, Palette.Honey, height: .75f);
        mesh.Paint = Palette.Cocoa;
        DrawSeed(mesh, x: .55f, z: -.25f);
        DrawSeed(mesh, x: .68f, z: -.1f);
        DrawSeed(mesh, x: .6f, z: -.42f);
    }

    static void DrawSeed(MeshBuilder mesh, float x, float z) =>
        mesh.AddSphere(new(x, .035f, z), radii: new(.05f, .035f, .035f), detail: 2);
}
