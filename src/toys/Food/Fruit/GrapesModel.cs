using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a bunch of grapes that tapers towards the bottom.</summary>
static class GrapesModel
{
    /// <summary>Adds a bunch of grapes to the mesh, tapering towards the bottom.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        (int Count, float Radius, float Y)[] rows = [(1, 0, .34f), (3, .4f, .82f), (6, .68f, 1.3f), (5, .5f, 1.74f)];
        foreach (var (row, (count, radius, y)) in rows.Index())
            foreach (var (i, direction) in Angle.Directions(count, startAngle: row * 31 + 15).Index())
            {
                mesh.Paint = colour.Mix(Palette.Milk, (i + row) % 3 * .08f);
                mesh.AddSphere(direction.AtRadius(radius, y), radius: .39f, mesh.Level == DetailLevel.Near ? 5 : 4);
            }
        mesh.SetPaint(Stalk).AddTube(radius: .08f, segments: 7, new(0, 1.8f, 0), new(.05f, 2.35f, 0), new(-.22f, 2.5f, 0));
        using (mesh.PushTransform(new Vector3(.06f, 2.2f, -.1f), roll: -14, yaw: 10))
            mesh.SetPaint(Green.WithGloss(.5f))
                .AddExtruded(Garden.CreatePetals(mesh, 3, inner: .24f, outer: .62f).At(.55f, 0), thickness: .12f, edgeRadius: .05f);
    }
}
