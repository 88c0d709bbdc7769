namespace Mobbi.WorldAnimals;

/// <summary>3D models of the fisherman's boat and of the reeds in the lake.</summary>
static class FishingToys
{
    public static readonly Toy Boat = new()
    {
        Name = "Boat",
        CollisionShapes = [],
        Model = SideViewModel.Create(static mesh =>
        {
            var planks = Palette.Straw.Mix(Palette.Cocoa, .25f).WithGloss(.4f);
            HullShape boat = new(Length: 6.2f, Width: 3, Height: 1.3f, RelativeSternWidth: .72f, Sheer: .4f);
            mesh.AddHull(boat, Palette.Poppy, planks, Palette.Milk);
            mesh.Paint = Palette.Cocoa.Mix(Palette.Straw, .4f).WithGloss(.4f);
            foreach (float benchX in stackalloc[] { .9f, -1 })
                using (mesh.PushTransform(benchX, .62f, 0))
                    mesh.AddBox(new(.9f, .16f, 2.3f), edgeRadius: .06f);
        }),
    };

    /// <summary>Creates a clump of reeds growing in the water.</summary>
    /// <param name="variant">Zero-based index of the clump's shape.</param>
    public static Toy CreateReed(int variant) => new()
    {
        Name = "Reed",
        CollisionShapes = [CollisionShape.Box(new(1.5f, 3, 1), new(0, 1.4f, 0))],
        Model = Model.Create(mesh =>
        {
            for (int i = 0; i < 7; i++)
            {
                float lean = (i - 3) * .13f + .05f * MathF.Sin(i * 5 + variant);
                float height = 2.5f + .7f * MathF.Sin(i * 2.3f + variant);
                var colour = Palette.Leaf.Mix(Palette.Lime, .25f + .12f * (i % 3));
                using (mesh.PushTransform(0, 0, .25f * MathF.Cos(i * 4)))
                    DrawStalk(mesh, lean, height, colour, hasSeedHead: i % 3 == variant % 3);
            }
        }),
    };

    static void DrawStalk(MeshBuilder mesh, float lean, float height, Colour colour, bool hasSeedHead)
    {
        mesh.Paint = colour.WithGloss(.2f);
        mesh.AddTube(5, t => .09f - .07f * t, new(lean * 1.5f, -.6f, 0), new(lean * 2.2f, height / 2, 0), new(lean * 4, height, 0));
        if (!hasSeedHead) return;
        mesh.Paint = Palette.Cocoa.WithGloss(.2f);
        mesh.AddSphere(new(lean * 3.6f, height - .1f, 0), new Vector3(.15f, .42f, .15f), detail: 4);
    }
}
