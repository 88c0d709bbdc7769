namespace Toybox.Toys.Scenery;

/// <summary>3D models of corals and sea grass.</summary>
public static class Corals
{
    /// <summary>Adds a branching coral with round ends to the mesh.</summary>
    public static void AddBranchCoral(this MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.6f);
        CoralBranch[] trunks =
        [
            new(new(0, .1f, 0), Lean: 4, Angle: 0, Length: 1, Thickness: .24f, ForkCount: 2),
            new(new(.2f, .08f, 0), Lean: -38, Angle: 10, Length: .8f, Thickness: .2f, ForkCount: 1),
            new(new(-.2f, .08f, 0), Lean: 42, Angle: -10, Length: .75f, Thickness: .2f, ForkCount: 1),
        ];
        foreach (var trunk in trunks) trunk.Draw(mesh);
    }

    /// <summary>Adds a tube coral to the mesh, with tubes of different heights.</summary>
    public static void AddTubeCoral(this MeshBuilder mesh, Colour colour)
    {
        const float MaxHeight = 1.7f;
        (float X, float Z, float Height, float Size)[] tubes =
        [
            (0f, .15f, MaxHeight, .34f),
            (-.55f, 0f, 1.25f, .3f),
            (.55f, -.05f, 1.05f, .3f),
            (-.2f, -.45f, .8f, .26f),
            (.35f, -.5f, .6f, .24f),
        ];
        foreach (var (x, z, height, size) in tubes)
            using (mesh.PushTransform(x, 0, z))
            {
                mesh.Paint = colour.Mix(Palette.Milk, (MaxHeight - height) * .2f).WithGloss(.6f);
                Vector2[] outside = [new(size * .8f, 0), new(size, height)];
                Vector2[] inside = [new(size * .66f, height), new(size * .6f, height - .25f), new(0, height - .3f)];
                mesh.AddRevolved(segments: 16, edgeRadius: .08f, [.. outside, .. inside]);
            }
    }

    /// <summary>Adds long blades of sea grass to the mesh.</summary>
    public static void AddSeaGrass(this MeshBuilder mesh, Colour colour, int blades = 7, float height = 2.6f)
    {
        for (int i = 0; i < blades; i++)
        {
            float x = (i - (blades - 1) / 2f) * .2f;
            float z = i % 2 * .5f;
            float bladeHeight = height * (.8f + .2f * MathF.Sin(i * 2.1f + 1));
            float bend = .2f + .08f * MathF.Sin(i * 1.7f);
            mesh.Paint = colour.Mix(Palette.Lime, i % 3 * .22f).WithGloss(.5f);
            DrawBlade(mesh, x, z, bladeHeight, bend);
        }
    }

    // Draws a blade of sea grass that winds to both sides. It is widest in the middle.
    static void DrawBlade(MeshBuilder mesh, float x, float z, float height, float bend)
    {
        Vector3[] path =
            [new(x, -.05f, z), new(x + bend, height * .33f, z), new(x - bend, height * .66f, z), new(x + bend * 1.6f, height, z)];
        using (mesh.PushScale(z: .45f)) mesh.AddTube(segments: 7, t => .05f + .1f * MathF.Sin(.6f + 2.3f * t), path);
    }
}
