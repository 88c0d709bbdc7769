namespace Toybox.Toys.Tools;

/// <summary>3D model of a pair of garden shears.</summary>
static class ShearsModel
{
    /// <summary>Adds a pair of garden shears to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.ForBothSides(1, side =>
        {
            mesh.Paint = colour;
            mesh.AddTube(radius: .07f, segments: 8, new(side * .3f, .07f, 0), new(side * .26f, .4f, 0), new(side * .05f, .72f, 0));
            mesh.Paint = Materials.Steel;
            var blade = mesh.RoundedOutline(radius: .03f,
                new(side * -.04f, .7f), new(side * .12f, .78f), new(side * .24f, 1.4f), new(side * .06f, 1.1f));
            mesh.AddExtruded(blade, thickness: .07f, edgeRadius: .025f);
        });
        mesh.Paint = Palette.Honey;
        using (mesh.PushTransform(0, .76f, .06f)) mesh.AddUprightDisc(radius: .08f, thickness: .12f, edgeRadius: .02f, segments: 14);
    }
}
