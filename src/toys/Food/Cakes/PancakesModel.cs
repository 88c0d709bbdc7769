using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a stack of pancakes.</summary>
static class PancakesModel
{
    /// <summary>Adds a stack of pancakes to the mesh, topped with syrup and butter.</summary>
    public static void Draw(MeshBuilder mesh, int count, Colour syrup)
    {
        const float Spacing = .26f;
        for (int i = 0; i < count; i++)
        {
            // Shift each pancake slightly, so that the stack looks uneven.
            Vector2 offset = new(.05f * MathF.Sin(i * 2.4f), .05f * MathF.Cos(i * 1.9f));
            mesh.DrawAt(offset.AtHeight(i * Spacing), DrawPancake);
        }
        using var _ = mesh.PushTransform(0, count * Spacing, 0);
        DrawSyrup(mesh.SetPaint(syrup));
        DrawButter(mesh);
    }

    static void DrawPancake(MeshBuilder mesh)
    {
        const float Thickness = .24f, PaleRimHeight = .08f;
        mesh.SetPaint(GoldenCrust.WithGloss(.2f))
            .AddTaperedCylinder(bottomRadius: .98f, topRadius: 1, height: Thickness, edgeRadius: .1f, segments: 34);
        mesh.SetPaint(Crumb.Mix(GoldenCrust, .4f).WithGloss(.2f))
            .AddBand(new(0, .08f, 0), innerRadius: .9f, outerRadius: 1.02f, height: PaleRimHeight, edgeRadius: .03f, segments: 34);
    }

    static void DrawButter(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(.02f, .13f, 0), yaw: 25);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .45f).WithGloss(.6f)).AddBox(new(.46f, .2f, .46f), edgeRadius: .06f);
    }

    /// <summary>Adds the syrup on top of the pancakes, with four drips down the side.</summary>
    static void DrawSyrup(MeshBuilder mesh)
    {
        mesh.AddRevolved(new(0, -.03f, 0), segments: 28, edgeRadius: .04f, new(0, 0), new(.7f, 0), new(.66f, .06f), new(0, .07f));
        foreach (float angle in stackalloc[] { -100f, -55, 160, 20 })
        {
            var direction = Angle.Direction(angle);
            float lowerEnd = -.4f - .1f * direction.X;
            mesh.AddTube(radius: .1f, segments: 8,
                direction.AtRadius(.6f), direction.AtRadius(.98f, -.02f), direction.AtRadius(1.03f, lowerEnd));
        }
    }
}
