using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a pair of cherries, joined at their stalks.</summary>
static class CherriesModel
{
    /// <summary>Adds a pair of cherries, joined at their stalks, to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        const float Radius = .6f;
        Vector3 stalkEnd = new(.1f, 2.45f, 0);
        Vector3[] cherries = [new(-.62f, .62f, -.1f), new(.66f, .56f, .1f)];
        foreach (var centre in cherries)
        {
            mesh.SetPaint(Palette.Poppy.Mix(Palette.Berry, .35f)).AddSphere(centre, Radius, detail: 7);
            mesh.SetPaint(Green).AddTube(radius: .045f, segments: 6,
                centre + new Vector3(0, .52f, 0), new(centre.X * .8f, 1.6f, centre.Z * .5f), stalkEnd);
        }
        mesh.AddSphere(stalkEnd, radius: .1f, detail: 3);
        using (mesh.PushTransform(new Vector3(.12f, 2.45f, 0), roll: 10))
            FruitStem.DrawLeaf(mesh, length: .5f, width: .25f, thickness: .07f);
    }
}
