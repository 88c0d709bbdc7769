using static Toybox.Toys.Parts.Bricks;

namespace Toybox.Toys.Parts;

/// <summary>3D models of decorative bricks: eyes, flowers and flags.</summary>
static class DecorativeBricks
{
    public static void DrawEye(MeshBuilder mesh, Colour iris)
    {
        mesh.AddBrick(width: 1, depth: 1);
        using var _ = mesh.PushTransform(0, BodyHeight / 2, -SinglePegWidth / 2 + .03f);
        mesh.SetPaint(Palette.Milk).AddUprightDisc(radius: .33f, thickness: .1f);
        using (mesh.PushTransform(.03f, 0, -.07f))
            mesh.SetPaint(iris).AddUprightDisc(radius: .2f, thickness: .07f, edgeRadius: .03f, segments: 20);
        mesh.SetPaint(Palette.Milk).AddSphere(new(-.04f, .08f, -.14f), radius: .055f, detail: 3);
    }

    public static void DrawFlower(MeshBuilder mesh)
    {
        Paint tint = mesh.Paint;
        mesh.SetPaint(Palette.Leaf);
        DrawStem(mesh, footRadius: .32f, footHeight: .16f, stemBottom: new(.09f, .2f), stemTop: new(.08f, .85f));
        mesh.ForBothSides(.3f, x => mesh.AddSphere(new(x, .48f, 0), radii: new(.26f, .08f, .13f), detail: 4));
        using (mesh.PushTransform(new Vector3(0, 1.05f, -.04f), pitch: 22))
        {
            mesh.SetPaint(tint).AddExtruded(Garden.CreatePetals(mesh, 5, inner: .24f, outer: .5f), thickness: .2f, edgeRadius: .09f);
            mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.1f), radii: new(.17f, .17f, .1f), detail: 4);
        }
    }

    public static void DrawFlag(MeshBuilder mesh)
    {
        Paint tint = mesh.Paint;
        mesh.SetPaint(Palette.Milk);
        DrawStem(mesh, footRadius: .34f, footHeight: .2f, stemBottom: new(.07f, .24f), stemTop: new(.06f, 1.9f));
        mesh.AddSphere(new(0, 1.95f, 0), radius: .11f, detail: 4);
        using (mesh.PushTransform(.42f, 1.5f, 0))
            mesh.SetPaint(tint).AddExtruded(
                mesh.RoundedOutline(radius: .08f, new(-.4f, -.34f), new(.42f, -.28f), new(.3f, 0), new(.42f, .3f), new(-.4f, .34f)),
                thickness: .1f, edgeRadius: .04f);
    }

    /// <summary>Adds a thin stem on a flat, round base to the mesh.</summary>
    static void DrawStem(MeshBuilder mesh, float footRadius, float footHeight, Vector2 stemBottom, Vector2 stemTop) =>
        mesh.AddRevolved(segments: 18, edgeRadius: .06f, new(0, 0), new(footRadius, 0), new(footRadius, footHeight),
            stemBottom, stemTop, stemTop with { X = 0 });
}
