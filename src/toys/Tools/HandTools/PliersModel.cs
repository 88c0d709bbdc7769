namespace Toybox.Toys.Tools;

/// <summary>3D model of a pair of pliers.</summary>
static class PliersModel
{
    /// <summary>Draws pliers that stand on their handles.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.ForBothSides(1, side =>
        {
            DrawHandle(mesh.SetPaint(colour), side);
            DrawJaw(mesh.SetPaint(Materials.Steel), side);
        });
        using (mesh.PushTransform(0, .77f, .09f)) mesh.AddUprightDisc(radius: .12f, thickness: .18f, edgeRadius: .03f, segments: 16);
    }

    static void DrawHandle(MeshBuilder mesh, float side) => mesh.AddTube(segments: 9, t => .07f - .012f * t,
        new(side * .2f, .07f, 0), new(side * .26f, .35f, 0), new(side * .06f, .72f, 0));

    static void DrawJaw(MeshBuilder mesh, float side)
    {
        var jaw = mesh.RoundedOutline(radius: .04f,
            new(side * -.02f, -.1f), new(side * .13f, -.02f), new(side * .15f, .14f), new(side * .07f, .42f), new(side * .015f, .42f),
            new(side * .02f, .1f));
        mesh.AddExtruded(new(0, .78f, 0), jaw, thickness: .13f, edgeRadius: .04f);
    }
}
