namespace Toybox.Toys.Furniture;

/// <summary>3D model of a pair of curtains on a rod.</summary>
static class CurtainsModel
{
    /// <summary>Adds a pair of curtains on a rod to the mesh. The rod is at the origin.</summary>
    public static void Draw(MeshBuilder mesh, float width, float height, Colour cloth)
    {
        float rodEnd = width / 2 + .3f;
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, .3f)).AddCrossbar(radius: .1f, left: -rodEnd, right: rodEnd, segments: 10);
        mesh.ForBothSides(rodEnd + .1f, x => mesh.AddSphere(new(x, 0, 0), radius: .2f, detail: 5));
        mesh.ForBothSides(width / 2 - width * .14f, x =>
        {
            using (mesh.PushTransform(x, -.02f, 0)) mesh.AddCurtain(width * .3f, height, cloth);
            mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddBox(x, -height * .6f, 0, size: new(width * .32f, .18f, .5f), edgeRadius: .08f);
        });
    }
}
