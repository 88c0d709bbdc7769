using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D models of oranges, lemons and citrus slices.</summary>
static class CitrusFruits
{
    /// <summary>Adds an orange to the mesh.</summary>
    public static void DrawOrange(MeshBuilder mesh, Colour skin)
    {
        mesh.SetPaint(skin.WithGloss(.7f)).AddSphere(new(0, 1, 0), radii: new(1.04f, .98f, 1.04f), detail: 9);
        mesh.SetPaint(Green).AddRevolved(new(0, 1.93f, 0), segments: 10, edgeRadius: .02f, new(.17f, 0), new(.12f, .06f), new(0, .08f));
        using (mesh.PushTransform(new Vector3(.04f, 1.98f, 0), roll: 14, yaw: -25)) FruitStem.DrawLeaf(mesh, length: .42f, width: .2f);
    }

    /// <summary>Adds a lemon to the mesh, lying along the x axis.</summary>
    public static void DrawLemon(MeshBuilder mesh, Colour skin)
    {
        Vector2[] tip = [new(0, 0), new(.1f, .02f), new(.17f, .12f), new(.26f, .24f)];
        var middle = mesh.GetArc(centre: new(0, 1.25f), radii: new(.78f, 1.08f), from: -62, to: 62, steps: 12, min: 6);
        Vector2[] otherTip = [new(.24f, 2.28f), new(.15f, 2.42f), new(0, 2.46f)];
        using (mesh.PushTransform(new Vector3(-1.25f, .78f, 0), roll: -90))
            mesh.SetPaint(skin.WithGloss(.75f)).AddRevolved(segments: 28, Outline.SmoothOpen([.. tip, .. middle, .. otherTip]));
    }

    /// <summary>Adds an upright slice of citrus fruit to the mesh, with its segments facing the camera.</summary>
    public static void DrawSlice(MeshBuilder mesh, Colour skin, float radius = 1)
    {
        const int Segments = 8;
        const float SegmentAngle = 360f / Segments, Gap = 5;
        using var centre = mesh.PushTransform(0, radius, 0);
        mesh.SetPaint(skin).AddUprightDisc(radius, thickness: .22f, edgeRadius: .08f, segments: 32);
        using (mesh.PushTransform(0, 0, -.17f))
            mesh.SetPaint(Palette.Milk.WithGloss(.3f)).AddUprightDisc(radius * .86f, thickness: .07f, edgeRadius: .02f, segments: 30);
        using var front = mesh.PushTransform(0, 0, -.24f);
        mesh.Paint = skin.Mix(Palette.Milk, .2f).WithGloss(.8f);
        for (int i = 0; i < Segments; i++)
        {
            float start = i * SegmentAngle;
            var tip = Angle.Direction(start + 22) * radius * .14f;
            var rim = mesh.GetArc(centre: default, new(radius * .78f), from: start + Gap, to: start + SegmentAngle - Gap, steps: 4, min: 2);
            mesh.AddExtruded(mesh.RoundedOutline(radius: .07f, [tip, .. rim]), thickness: .08f, edgeRadius: .03f);
        }
    }
}
