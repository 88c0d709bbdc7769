namespace Mobbi.WorldAnimals;

/// <summary>3D models of the trees and burrows in the autumn woods.</summary>
static class WoodlandToys
{
    public static readonly Colour Earth = new(0x9C6A48);
    public static readonly Colour Amber = new(0xE39A2F);

    static readonly Colour rust = new(0xC8562E);

    /// <summary>Rabbit burrow: a dark hole in the ground, surrounded by a ring of earth.</summary>
    public static readonly Toy Burrow = new()
    {
        Name = "Burrow",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = Earth.WithGloss(.1f);
            mesh.AddRevolved(segments: 24, edgeRadius: .06f, new(.62f, -.05f), new(1.05f, -.05f), new(.86f, .2f), new(.66f, .16f));
            mesh.Paint = Palette.Night.Mix(Palette.Cocoa, .5f).WithGloss(0);
            mesh.AddRevolved(segments: 20, edgeRadius: .01f, new(0, .03f), new(.7f, .03f), new(.7f, .05f), new(0, .05f));
        }),
    };

    /// <summary>Creates a tree as high as the hill, with a treetop for the squirrel.</summary>
    /// <param name="lean">Horizontal offset of the treetop from the trunk, in toy units. The side branch points in the opposite
    /// direction.</param>
    public static Toy CreateGreatTree(float lean) => new()
    {
        Name = "Great tree",
        CollisionShapes = [CollisionShape.Sphere(1.9f, new(lean, 6.6f, 0))],
        Model = Model.Create(mesh =>
        {
            DrawTrunkAndBranch(mesh, lean);
            mesh.Paint = Amber.WithGloss(.25f);
            mesh.AddMetaballs(
            [
                new(lean, 7, .2f, 1.5f),
                new(lean - 1.4f, 6.3f, .3f, 1.05f),
                new(lean + 1.4f, 6.4f, .2f, 1.1f),
                new(lean, 8, .2f, .9f),
            ], blendDistance: .3f, detail: 11);
            mesh.Paint = rust.WithGloss(.25f);
            mesh.AddMetaballs(
            [
                new(lean + .7f, 6, -.7f, .85f),
                new(lean - .7f, 7.4f, -.5f, .75f),
                new(-lean * 1.5f, 5.5f, -.3f, .55f),
            ], blendDistance: .15f, detail: 9);
        }),
    };

    static void DrawTrunkAndBranch(MeshBuilder mesh, float lean)
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Berry, .15f).WithGloss(.15f);
        mesh.AddTube(12, t => .75f - .35f * t, new(0, -.3f, 0), new(lean * .1f, 2.5f, 0), new(lean * .7f, 5, 0), new(lean, 6.5f, 0));
        mesh.AddTube(8, t => .3f - .14f * t, new(lean * .5f, 4.2f, 0), new(-lean * .6f, 5, -.4f), new(-lean * 1.4f, 5.15f, -.6f));
    }
}
