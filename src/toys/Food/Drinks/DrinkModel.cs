namespace Toybox.Toys.Food;

/// <summary>3D model of a drink with a straw and a slice of fruit.</summary>
static class DrinkModel
{
    /// <summary>Adds a drink with a straw and a slice of fruit to the mesh. The glass is a separate, transparent model.</summary>
    public static void Draw(MeshBuilder mesh, Colour drink, Colour slice)
    {
        mesh.SetPaint(drink.WithGloss(.9f))
            .AddRevolved(segments: 22, edgeRadius: .03f, new(0, .08f), new(.2f, .08f), new(.245f, .6f), new(0, .6f));
        DrawStraw(mesh, new(-.05f, .12f, .05f), length: .95f, stripes: Palette.Poppy);
        using (mesh.PushTransform(new Vector3(.24f, .56f, -.06f), yaw: 25, roll: -8, scale: .19f)) CitrusFruits.DrawSlice(mesh, slice);
    }

    /// <summary>Adds a striped, bendy straw to the mesh.</summary>
    /// <param name="foot">Position of the straw's lower end.</param>
    public static void DrawStraw(MeshBuilder mesh, Vector3 foot, float length, Colour stripes)
    {
        using var _ = mesh.PushTransform(foot);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .04f, segments: 7, default, new(.04f, length * .75f, 0), new(.2f, length, 0));
        mesh.SetPaint(stripes);
        if (mesh.Level == DetailLevel.Far) return;
        for (int i = 1; i < 5; i++) mesh.AddSphere(new(.008f * i, length * .17f * i, 0), radii: new(.044f, .03f, .044f), detail: 3);
    }
}
