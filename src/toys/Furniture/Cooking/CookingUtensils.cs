namespace Toybox.Toys.Furniture;

/// <summary>3D models of cooking utensils, standing upright on their handles.</summary>
static class CookingUtensils
{
    /// <summary>Adds a wooden spoon to the mesh, standing upright on its handle.</summary>
    public static void DrawWoodenSpoon(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.Beech.WithGloss(.4f)).AddPole(radius: .06f, bottom: .06f, top: 1.05f, segments: 8);
        mesh.AddSphere(new(0, 1.2f, 0), radii: new(.17f, .25f, .08f), detail: 6);
        mesh.SetPaint(Materials.Beech.Mix(Palette.Cocoa, .25f).WithGloss(.3f))
            .AddSphere(new(0, 1.21f, -.045f), radii: new(.12f, .19f, .05f), detail: 5);
    }

    /// <summary>Adds a spatula to the mesh, standing upright on its handle.</summary>
    public static void DrawSpatula(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddTube(segments: 8, t => .08f - .03f * t, new(0, .08f, 0), new(0, .55f, 0));
        mesh.SetPaint(Materials.StainlessSteel).AddPole(radius: .035f, bottom: .5f, top: .95f, segments: 6);
        var blade = mesh.CreateSymmetricOutline(radius: .07f, new(.2f, .9f), new(.27f, 1.4f));
        Outline[] slots = mesh.Level == DetailLevel.Far ? [] : [CreateSlot(x: -.13f), CreateSlot(x: 0), CreateSlot(x: .13f)];
        mesh.AddExtruded(blade, thickness: .05f, edgeRadius: .018f, slots);

        Outline CreateSlot(float x) => Symbols.CreateRectangle(mesh, width: .06f, height: .28f, cornerRadius: .03f, bottom: 1.02f).At(x, 0);
    }
}
