namespace Toybox.Toys.Tools;

/// <summary>3D model of a feather duster.</summary>
static class DusterModel
{
    /// <summary>Adds a feather duster to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour feathers)
    {
        mesh.Paint = Materials.Pine.WithGloss(.4f);
        mesh.AddRevolved(segments: 14,
            mesh.CreateSmoothProfile(new(0, 0), new(.07f, .02f), new(.09f, .1f), new(.06f, .3f), new(.05f, .62f)));
        for (int i = 0; i < 20; i++)
        {
            float height = .52f + i * .035f;
            mesh.Paint = feathers.Mix(Palette.Milk, i % 3 * .18f).WithGloss(.05f);
            using (mesh.PushTransform(new Vector3(0, height, 0), yaw: i * MopModel.GoldenAngle, roll: 28 - i * 1.2f))
                mesh.AddSphere(new(.17f, .1f, 0), radii: new(.2f, .09f, .13f), detail: 3);
        }
        mesh.AddSphere(new(0, 1.26f, 0), radii: new(.15f, .17f, .15f), detail: 4);
    }
}
