using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a gingerbread man.</summary>
static class GingerbreadModel
{
    /// <summary>Adds an upright gingerbread man to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Crust.Mix(Palette.Cocoa, .15f).WithGloss(.2f)).AddExtruded(CreateOutline(mesh), thickness: .36f, edgeRadius: .14f);
        mesh.DrawAt(new(0, 0, -.2f), DrawIcingDetails);
    }

    static Outline CreateOutline(MeshBuilder mesh)
    {
        Vector2 crotch = new(0, .35f);
        Vector2[] rightFoot = [new(.12f, 0), new(.62f, 0)];
        Vector2[] rightArm = [new(.5f, .85f), new(1, 1), new(1, 1.42f), new(.42f, 1.42f)];
        Vector2[] rightCheek = [new(.62f, 1.9f), new(.36f, 2.4f)];
        Vector2[] rightArmAndCheek = [.. rightArm, .. rightCheek];
        return mesh.RoundedOutline(radius: .2f,
            [.. Mirror(rightFoot), crotch, .. rightFoot, .. rightArmAndCheek, .. Mirror(rightArmAndCheek)]);

        static IEnumerable<Vector2> Mirror(IEnumerable<Vector2> corners) =>
            corners.Select(static corner => corner with { X = -corner.X }).Reverse();
    }

    static void DrawIcingDetails(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk);
        mesh.ForBothSides(.2f, x => mesh.AddSphere(new(x, 2, 0), radii: new(.07f, .09f, .05f), detail: 3));
        mesh.AddSmile(new(0, 1.86f, 0), halfWidth: .2f, thickness: .035f);
        mesh.ForBothSides(.78f, x => mesh.AddPole(radius: .035f, bottom: 1.03f, top: 1.4f, segments: 5, x));
        mesh.ForBothSides(.4f, x => mesh.AddCrossbar(radius: .035f, left: x - .15f, right: x + .15f, segments: 5, y: .14f));
        foreach (var (y, colour) in new[] { (1.4f, Palette.Poppy), (1.08f, Palette.Honey), (.76f, Palette.Lime) })
            mesh.SetPaint(colour).AddSphere(new(0, y, 0), radii: new(.1f, .1f, .07f), detail: 3);
    }
}
