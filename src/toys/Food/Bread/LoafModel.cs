using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a loaf of bread.</summary>
static class LoafModel
{
    /// <summary>Adds a tin loaf to the mesh, with its first slice cut off.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(.3f, 0, 0), yaw: 90))
        {
            mesh.SetPaint(Crust.WithGloss(.35f))
                .AddExtruded(BreadSliceModel.CreateOutline(mesh, inset: 0), thickness: 2.6f, edgeRadius: .2f);
            using (mesh.PushTransform(0, 0, -1.27f))
                mesh.SetPaint(Crumb.WithGloss(.1f))
                    .AddExtruded(BreadSliceModel.CreateOutline(mesh, inset: .12f), thickness: .12f, edgeRadius: .03f);
        }
        using (mesh.PushTransform(new Vector3(-1.55f, .17f, 0), yaw: 90, roll: 0)) BreadSliceModel.Draw(mesh, Crust, Crumb);
        mesh.SetPaint(Crumb.Mix(Crust, .3f).WithGloss(.2f));
        if (mesh.Level != DetailLevel.Far)
            for (int i = 0; i < 3; i++)
                using (mesh.PushTransform(new Vector3(-.45f + i * .75f, 1.97f, 0), yaw: 25))
                    mesh.AddBox(new(.14f, .08f, 1), edgeRadius: .035f);
    }
}
