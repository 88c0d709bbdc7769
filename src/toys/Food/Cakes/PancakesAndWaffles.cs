using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>
/// Models of pancakes and waffles, about two units wide. The factory methods of <see cref="Toy"/> scale them to their final size.
/// </summary>
static class PancakesAndWaffles
{
    // Grid of a waffle.
    const int CellsPerSide = 4;
    const float CellSize = .47f;
    const float RibY = .2f;

    /// <summary>Draws a stack of pancakes with syrup and a piece of butter on top.</summary>
    public static void DrawPancakes(MeshBuilder mesh, int count, Colour syrup)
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
        using (mesh.PushTransform(new Vector3(.02f, .13f, 0), yaw: 25))
            mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .45f).WithGloss(.6f)).AddBox(new(.46f, .2f, .46f), edgeRadius: .06f);
    }

    static void DrawPancake(MeshBuilder mesh)
    {
        const float Thickness = .24f, PaleRimWidth = .08f;
        mesh.SetPaint(GoldenCrust.WithGloss(.2f)).AddTaperedCylinder(bottomRadius: .98f, topRadius: 1, height: Thickness, edgeRadius: .1f,
            segments: 34);
        mesh.SetPaint(Crumb.Mix(GoldenCrust, .4f).WithGloss(.2f)).AddBand(new(0, .08f, 0), innerRadius: .9f, outerRadius: 1.02f,
            height: PaleRimWidth, edgeRadius: .03f, segments: 34);
    }

    /// <summary>Draws syrup on top of a stack of pancakes. It drips down the side in four places.</summary>
    static void DrawSyrup(MeshBuilder mesh)
    {
        mesh.AddRevolved(new(0, -.03f, 0), segments: 28, edgeRadius: .04f, new(0, 0), new(.7f, 0), new(.66f, .06f), new(0, .07f));
        foreach (float angle in stackalloc[] { -100f, -55, 160, 20 })
        {
            var direction = Angle.Direction(angle);
            float lowerEnd = -.4f - .1f * direction.X;
            mesh.AddTube(radius: .1f, segments: 8,
                (direction * .6f).AtHeight(0), (direction * .98f).AtHeight(-.02f), (direction * 1.03f).AtHeight(lowerEnd));
        }
    }

    /// <summary>Draws a waffle with syrup, cream and a cherry.</summary>
    public static void DrawWaffle(MeshBuilder mesh, Colour syrup)
    {
        mesh.SetPaint(GoldenCrust.Mix(Crust, .25f).WithGloss(.3f)).AddStandingBox(new(2, .18f, 2), edgeRadius: .08f);
        DrawRibs(mesh.SetPaint(GoldenCrust.WithGloss(.3f)));
        FillCells(mesh.SetPaint(syrup));
        DrawCreamAndCherry(mesh);
    }

    static void DrawRibs(MeshBuilder mesh)
    {
        for (int i = 0; i <= CellsPerSide; i++)
        {
            float offset = (i - CellsPerSide / 2f) * CellSize;
            mesh.AddBox(offset, RibY, 0, new(.14f, .24f, 2), edgeRadius: .06f);
            mesh.AddBox(0, RibY, offset, new(2, .24f, .14f), edgeRadius: .06f);
        }
    }

    /// <summary>Fills some cells of a waffle with syrup.</summary>
    static void FillCells(MeshBuilder mesh)
    {
        (int Column, int Row)[] filledCells = [(1, 1), (2, 1), (1, 2), (2, 3), (0, 2), (3, 2)];
        foreach (var (column, row) in filledCells)
            mesh.AddBox(GetCentre(column), RibY, GetCentre(row), new(.36f, .14f, .36f), edgeRadius: .05f, steps: 1);

        static float GetCentre(int cell) => (cell - (CellsPerSide - 1) / 2f) * CellSize;
    }

    static void DrawCreamAndCherry(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddMetaballs(
            [new(.05f, .45f, .1f, .24f), new(.2f, .42f, -.05f, .2f), new(-.12f, .42f, -.02f, .2f), new(.05f, .62f, .05f, .14f)],
            blendDistance: .08f, detail: 6);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(.05f, .82f, .05f), radius: .13f, detail: 4);
    }
}
