using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a pineapple.</summary>
static class PineappleModel
{
    /// <summary>Adds a pineapple to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        const float Radius = .92f, HalfHeight = 1.18f, CentreY = 1.14f;
        var side = mesh.GetArc(centre: new(0, CentreY), radii: new(Radius, HalfHeight), from: -72, to: 80, steps: 14, min: 6);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .3f).WithGloss(.5f))
            .AddRevolved(segments: 26, Outline.SmoothOpen([new(0, 0), .. side, new(0, 2.3f)]));
        if (mesh.Level != DetailLevel.Far) DrawScales();
        mesh.DrawAt(new(0, 2.15f, 0), DrawLeaves);

        void DrawScales()
        {
            mesh.Paint = Palette.Carrot.Mix(Palette.Cocoa, .18f).WithGloss(.5f);
            for (int row = 0; row < 6; row++)
            {
                float y = .3f + row * .36f;
                Vector3 position = new(GetRadiusAt(y), y, 0);
                mesh.DrawAround(9, _ =>
                {
                    using (mesh.PushTransform(position, roll: 45)) mesh.AddBox(new(.12f, .2f, .2f), edgeRadius: .05f, steps: 1);
                }, startAngle: row % 2 * 20);
            }
        }

        static float GetRadiusAt(float y)
        {
            float relativeHeight = (y - CentreY) / HalfHeight;
            return Radius * MathF.Sqrt(MathF.Max(1 - relativeHeight * relativeHeight, 0));
        }
    }

    static void DrawLeaves(MeshBuilder mesh)
    {
        for (int i = 0; i < 11; i++)
        {
            float outwardLean = i switch { < 5 => 42, < 9 => 22, _ => 6 };
            mesh.Paint = (i % 2 == 0 ? Palette.Leaf : Green).WithGloss(.5f);
            using (mesh.PushTransform(Vector3.Zero, yaw: i * 80, roll: -outwardLean))
            using (mesh.PushScale(z: 1.9f))
                mesh.AddTaperedTube(startRadius: .16f, endRadius: .024f, segments: 7, default, new(.04f, .7f, 0), new(.28f, 1.35f, 0));
        }
    }
}
