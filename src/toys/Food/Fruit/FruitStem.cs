using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a fruit stem with a leaf.</summary>
static class FruitStem
{
    /// <summary>Adds a fruit stem with a leaf to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Stalk.WithGloss(.4f))
            .AddTaperedTube(startRadius: .06f, endRadius: .09f, segments: 8, new(0, -.25f, 0), new(.03f, 0, 0), new(.12f, .25f, 0));
        using (mesh.PushTransform(new Vector3(.05f, .02f, 0), roll: 24, yaw: 20)) DrawLeaf(mesh, length: .34f, width: .18f);
    }

    /// <summary>Adds a leaf to the mesh, extending from the origin along the x axis.</summary>
    /// <param name="length">Half the length of the leaf, in units.</param>
    /// <param name="width">Half the width of the leaf, in units.</param>
    public static void DrawLeaf(MeshBuilder mesh, float length, float width, float thickness = .06f) =>
        mesh.SetPaint(Green.WithGloss(.6f)).AddSphere(new(length, 0, 0), radii: new(length, thickness, width), detail: 5);
}
