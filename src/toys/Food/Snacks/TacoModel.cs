using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a taco.</summary>
static class TacoModel
{
    /// <summary>Adds a taco to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .35f).WithGloss(.3f));
        var halfDisc = mesh.GetArc(centre: default, radii: new(1.15f), from: 0, to: 180, steps: 16, min: 8);
        var shell = mesh.RoundedOutline(radius: .05f, [.. halfDisc]);
        foreach (float side in stackalloc[] { -1f, 1f })
            using (mesh.PushTransform(new Vector3(0, .08f, side * .16f), pitch: side * 17))
                mesh.AddExtruded(shell, thickness: .12f, edgeRadius: .05f);
        mesh.SetPaint(Meat.WithGloss(.3f)).AddBox(0, .6f, 0, size: new(1.5f, .7f, .4f), edgeRadius: .15f);
        DrawToppings(mesh);
    }

    /// <summary>Adds pieces of tomato, lettuce and cheese to the mesh, along the open edge of the taco.</summary>
    static void DrawToppings(MeshBuilder mesh)
    {
        Colour[] colours = [Palette.Poppy, Lettuce, Cheese];
        foreach (var (i, direction) in Angle.DirectionsBetween(20, 160, steps: 8).Index())
        {
            float z = i % 2 == 0 ? -.08f : .08f;
            mesh.SetPaint(colours[i % colours.Length])
                .AddSphere(new(direction.X * .98f, .12f + direction.Y * .98f, z), radii: new(.2f, .17f, .22f), detail: 3);
        }
    }
}
