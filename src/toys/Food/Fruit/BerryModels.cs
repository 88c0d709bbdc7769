using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D models of berries.</summary>
static class BerryModels
{
    /// <summary>Adds a raspberry to the mesh.</summary>
    public static void DrawRaspberry(MeshBuilder mesh, Colour colour)
    {
        const float RowHeight = .36f;
        (int Count, float Radius)[] rows = [(3, .24f), (5, .52f), (6, .68f), (7, .7f), (7, .5f)];
        foreach (var (row, (count, radius)) in rows.Index())
        {
            mesh.Paint = colour.Mix(Palette.Milk, row * .035f);
            foreach (var direction in Angle.Directions(count, startAngle: row * 25))
                mesh.AddSphere(direction.AtRadius(radius, .28f + row * RowHeight), radius: .27f, detail: 3);
        }
        mesh.AddSphere(new(0, 1.1f, 0), radius: .72f, detail: 4);
        mesh.SetPaint(Green.WithGloss(.5f));
        foreach (var direction in Angle.Directions(5))
            mesh.AddSphere(direction.AtRadius(.3f, 1.98f), radii: new(.22f, .06f, .22f), detail: 3);
        mesh.AddTube(radius: .06f, segments: 6, new(0, 1.95f, 0), new(.05f, 2.3f, 0));
    }

    /// <summary>Adds a blueberry to the mesh.</summary>
    public static void DrawBlueberry(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Ocean.Mix(Palette.Night, .35f).WithGloss(.5f)).AddSphere(new(0, .95f, 0), radii: new(1, .95f, 1), detail: 8);
        mesh.SetPaint(Palette.Night)
            .AddRevolved(new(0, 1.84f, 0), segments: 16, edgeRadius: .03f, new(.36f, 0), new(.3f, .12f), new(.2f, .06f), new(0, .05f));
        foreach (var direction in Angle.Directions(5))
            mesh.AddSphere(direction.AtRadius(.32f, 1.93f), radii: new(.11f, .09f, .11f), detail: 3);
    }
}
