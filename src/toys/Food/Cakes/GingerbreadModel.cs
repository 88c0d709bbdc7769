using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>Model of a gingerbread man.</summary>
static class GingerbreadModel
{
    /// <summary>Adds a standing gingerbread man to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        Outline CreateOutline(float grow) => mesh.RoundedOutline(.2f,
            new(-.62f - grow, -grow), new(-.12f, -grow), new(0, .35f - grow), new(.12f, -grow), new(.62f + grow, -grow),
            new(.5f + grow, .85f), new(1 + grow, 1), new(1 + grow, 1.42f + grow), new(.42f, 1.42f + grow), new(.62f + grow, 1.9f),
            new(.36f, 2.4f + grow), new(-.36f, 2.4f + grow), new(-.62f - grow, 1.9f), new(-.42f, 1.42f + grow),
            new(-1 - grow, 1.42f + grow), new(-1 - grow, 1), new(-.5f - grow, .85f));
        mesh.SetPaint(Crust.Mix(Palette.Cocoa, .15f).WithGloss(.2f))
            .AddExtruded(CreateOutline(0), thickness: .36f, edgeRadius: .14f);
        using var _ = mesh.PushTransform(0, 0, -.2f);
        DrawIcingDetails(mesh);
    }

    static void DrawIcingDetails(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk);
        mesh.ForBothSides(.2f, x => mesh.AddSphere(new(x, 2, 0), new Vector3(.07f, .09f, .05f), detail: 3));
        mesh.AddSmile(new(0, 1.86f, 0), halfWidth: .2f, thickness: .035f);
        mesh.ForBothSides(.78f, x => mesh.AddPole(radius: .035f, bottom: 1.03f, top: 1.4f, segments: 5, x));
        mesh.ForBothSides(.4f, x => mesh.AddCrossbar(radius: .035f, left: x - .15f, right: x + .15f, segments: 5, y: .14f));
        foreach (var (y, colour) in new[] { (1.4f, Palette.Poppy), (1.08f, Palette.Honey), (.76f, Palette.Lime) })
            mesh.SetPaint(colour).AddSphere(new(0, y, 0), new Vector3(.1f, .1f, .07f), detail: 3);
    }
}
