namespace Toybox.Toys.Scenery;

/// <summary>3D model of a palm tree with coconuts.</summary>
public static class Palms
{
    public static void AddPalm(this MeshBuilder mesh, float lean = .8f)
    {
        const float TrunkHeight = 5.04f;
        DrawPalmTrunk(mesh, lean, TrunkHeight);
        Vector3 top = new(lean, TrunkHeight + .01f, 0);
        DrawFronds(mesh, top);
        if (mesh.Level != DetailLevel.Far) DrawCoconuts(mesh, top);
    }

    static void DrawPalmTrunk(MeshBuilder mesh, float lean, float height)
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Straw, .35f).WithGloss(.3f);
        int rings = mesh.GetStepCount(7, min: 4);
        float ringHeight = height / rings;
        for (int i = 0; i < rings; i++)
        {
            float progress = i / (float)rings;
            using (mesh.PushTransform(new Vector3(lean * progress * progress, i * ringHeight, 0), roll: -lean * progress * 16))
                mesh.AddRevolved(segments: 16, edgeRadius: .1f,
                    new(.26f, 0), new(.4f - .084f * progress, ringHeight - .1f), new(.2f, ringHeight + .06f), new(0, ringHeight + .06f));
        }
    }

    static void DrawFronds(MeshBuilder mesh, Vector3 top)
    {
        const int FrondCount = 7;
        for (int i = 0; i < FrondCount; i++)
        {
            mesh.Paint = Palette.Leaf.Mix(Palette.Lime, i % 2 * .4f).WithGloss(.5f);
            using (mesh.PushTransform(top, yaw: i * 360f / FrondCount + 12)) DrawFrond(mesh);
        }
    }

    // Draws a palm leaf that rises, bends over and hangs down. The leaf is a thin tube that is widened.
    static void DrawFrond(MeshBuilder mesh)
    {
        using var _ = mesh.PushScale(z: 5);
        mesh.AddTube(segments: 10, t => .02f + .075f * MathF.Sin(MathF.PI * MathF.Pow(t, .8f)),
            new(.1f, 0, 0), new(.8f, .42f, 0), new(1.6f, .4f, 0), new(2.3f, 0, 0), new(2.8f, -.7f, 0));
    }

    static void DrawCoconuts(MeshBuilder mesh, Vector3 top)
    {
        mesh.Paint = Palette.Cocoa;
        foreach (var (x, z) in new[] { (-.28f, -.25f), (.25f, -.3f), (.05f, .25f) })
            mesh.AddSphere(top + new Vector3(x, -.2f, z), radius: .26f, detail: 5);
    }
}
