namespace Toybox.Toys.Food;

/// <summary>3D model of a dish of butter.</summary>
static class ButterModel
{
    /// <summary>Adds a butter dish to the mesh, holding a block of butter with one slice cut off.</summary>
    public static void Draw(MeshBuilder mesh, Colour dish)
    {
        mesh.SetPaint(dish).AddStandingBox(new(2.3f, .14f, 1.5f), edgeRadius: .06f);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .5f).WithGloss(.6f))
            .AddStandingBox(.1f, .12f, 0, size: new(1.5f, .55f, .8f), edgeRadius: .1f, steps: 3);
        using (mesh.PushTransform(new Vector3(-.86f, .3f, 0), roll: 22)) mesh.AddBox(new(.12f, .52f, .76f), edgeRadius: .05f);
    }
}
