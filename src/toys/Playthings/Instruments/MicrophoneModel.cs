namespace Toybox.Toys.Playthings;

/// <summary>3D model of a microphone.</summary>
static class MicrophoneModel
{
    /// <summary>Adds an upright microphone to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour)
            .AddRevolved(segments: 18, edgeRadius: .03f, new(0, 0), new(.09f, 0), new(.13f, .72f), new(.17f, .78f), new(0, .78f));
        mesh.SetPaint(Palette.Honey).AddBox(0, .48f, -.12f, size: new(.06f, .12f, .04f), edgeRadius: .015f, steps: 1);
        DrawHead(mesh);
    }

    /// <summary>Adds a microphone on a stand to the mesh.</summary>
    public static void DrawWithStand(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Night).AddRevolved(segments: 24, edgeRadius: .05f,
            new(0, 0), new(.5f, 0), new(.46f, .1f), new(.06f, .16f), new(.045f, 2), new(0, 2));
        using (mesh.PushTransform(new Vector3(0, 1.95f, .1f), pitch: -38)) Draw(mesh, colour);
    }

    static void DrawHead(MeshBuilder mesh)
    {
        const float HeadHeight = .93f;
        const float HeadRadius = .21f;
        mesh.SetPaint(Materials.Steel).AddSphere(new(0, HeadHeight, 0), HeadRadius, detail: 7);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .4f));
        float[] ringHeights = [.84f, HeadHeight, 1.02f];
        foreach (float y in ringHeights)
        {
            float offset = y - HeadHeight;
            float ringRadius = MathF.Sqrt(HeadRadius * HeadRadius - offset * offset);
            using var _ = mesh.PushTransform(0, y, 0);
            mesh.AddFlatRing(ringRadius, thickness: .012f, segments: 20);
        }
    }
}
