namespace Toybox.Toys.Playthings;

/// <summary>3D model of a harp.</summary>
static class HarpModel
{
    const int StringCount = 8;
    const float FirstStringX = -.28f;
    const float StringSpacing = .125f;

    /// <summary>Height of the lower ends of the strings, where they leave the base.</summary>
    const float StringFootY = .28f;

    /// <summary>Upper left corner of the frame, where the front pillar meets the wavy neck.</summary>
    static readonly Vector3 corner = new(-.1f, 2.2f, 0);

    /// <summary>Adds a harp to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        DrawFrame(mesh.SetPaint(colour));
        if (mesh.Level != DetailLevel.Far) DrawStrings(mesh);
    }

    static void DrawFrame(MeshBuilder mesh)
    {
        DrawPillar();
        DrawNeck();
        DrawBack();
        DrawBase();
        DrawKnob();

        void DrawPillar() => mesh.AddTaperedTube(startRadius: .17f, endRadius: .12f, segments: 12,
            new(-.75f, .25f, 0), new(-.45f, 1.2f, 0), corner);

        void DrawNeck() => mesh.AddTube(radius: .11f, segments: 10, corner, new(.2f, 2.5f, 0), new(.55f, 2.35f, 0), new(.85f, 2.65f, 0));

        void DrawBack() => mesh.AddTube(radius: .09f, segments: 10, new(.82f, 2.62f, 0), new(.8f, .25f, 0));

        void DrawBase() => mesh.AddCrossbar(radius: .14f, left: -.78f, right: .8f, segments: 10, y: .16f);

        void DrawKnob() => mesh.AddSphere(new(.86f, 2.68f, 0), radius: .17f, detail: 5);
    }

    static void DrawStrings(MeshBuilder mesh)
    {
        for (int i = 0; i < StringCount; i++)
        {
            float x = FirstStringX + i * StringSpacing;
            // Every third string is red, so that players can tell them apart.
            mesh.SetPaint(i % 3 == 0 ? Palette.Poppy : Palette.Milk)
                .AddTube(radius: .014f, segments: 4, new(x, StringFootY, 0), new(x, GetFrameHeight(x), 0));
        }
    }

    /// <summary>
    /// Returns the height of the harp's frame at an x coordinate: along the steep pillar, or along the wavy neck to its right.
    /// </summary>
    static float GetFrameHeight(float x)
    {
        const float PillarSlope = 2.8f;
        const float NeckY = 2.3f;
        const float WaveHeight = .17f;
        return x < corner.X ? corner.Y - (corner.X - x) * PillarSlope : NeckY + WaveHeight * MathF.Sin((x - corner.X) * 5);
    }
}
