using static Mobbi.FestiveFun.Festive;
using static Toybox.Palette;

namespace Mobbi.FestiveFun;

/// <summary>3D model of a brick shaped like a fir tree, with lights and a star.</summary>
static class FirBrick
{
    /// <summary>Adds the fir tree to the mesh. Its branches take the colour of the brick.</summary>
    public static void Draw(MeshBuilder mesh, Vector2 size)
    {
        mesh.SetPaint(Cocoa.WithGloss(.3f)).AddRevolved(segments: 16, edgeRadius: .04f, new(0, 0), new(.3f, 0), new(.2f, .3f), new(0, .3f));
        mesh.SetPaint(Paint.Tinted);
        DrawBranches(mesh, y: .2f, radius: .78f, height: .8f);
        DrawBranches(mesh, y: .66f, radius: .62f, height: .72f);
        DrawBranches(mesh, y: 1, radius: .46f, height: .7f);
        mesh.SetPaint(Gold.WithGlow(.8f));
        Vector3[] lights =
        [
            new(-.4f, .42f, -.56f), new(.3f, .5f, -.6f), new(-.08f, .86f, -.5f),
            new(.34f, 1, -.3f), new(-.18f, 1.3f, -.32f),
        ];
        foreach (var light in lights) mesh.AddSphere(light, radius: .09f, detail: 4);
        using (mesh.PushTransform(0, 1.72f, 0)) mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .22f), thickness: .1f, edgeRadius: .03f);
    }

    // Adds the geometry of one of the cones that form the branches of a fir tree.
    static void DrawBranches(MeshBuilder mesh, float y, float radius, float height) =>
        mesh.AddRevolved(new(0, y, 0), segments: 20, edgeRadius: .06f, new(0, 0), new(radius, 0), new(.1f, height), new(0, height));
}
