namespace Toybox.Toys.Tools;

/// <summary>3D model of a screen with an X-ray image of a hand.</summary>
static class XRayScreenModel
{
    /// <summary>Draws a screen with an X-ray image of a hand.</summary>
    public static void Draw(MeshBuilder mesh, Colour frame)
    {
        DrawFrame(mesh.SetPaint(frame));
        mesh.Paint = Palette.Night.Mix(Palette.Ocean, .35f);
        mesh.AddBox(0, 2.15f, -.12f, size: new(2, 2.1f, .14f), edgeRadius: .06f);
        using (mesh.PushTransform(0, 2.1f, -.21f)) DrawHandBones(mesh);
        mesh.Paint = Palette.Lime.WithGlow(1, coloured: true);
        mesh.AddSphere(new(1, 1.05f, -.17f), radius: .07f, detail: 3);
    }

    static void DrawFrame(MeshBuilder mesh)
    {
        mesh.ForBothSides(1.05f, x =>
        {
            mesh.AddStandingBox(x, 0, 0, size: new(.24f, 3, .3f), edgeRadius: .1f);
            mesh.AddStandingBox(x, 0, 0, size: new(.34f, .16f, 1.2f), edgeRadius: .07f);
        });
        var screen = mesh.CreateRoundedRectangle(.2f, left: -1.2f, bottom: .9f, right: 1.2f, top: 3.4f);
        mesh.AddExtruded(screen, thickness: .3f, edgeRadius: .1f);
    }

    static void DrawHandBones(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Sky.Mix(Palette.Milk, .6f).WithGlow(.8f, coloured: true);
        DrawThumb(mesh);
        for (int i = 1; i < 5; i++)
        {
            // The middle finger is the longest.
            float length = .78f - MathF.Abs(i - 2.3f) * .06f;
            using (mesh.PushTransform(new Vector3((i - 2) * .09f, -.25f, 0), roll: (2 - i) * 17)) DrawFinger(mesh, length);
        }
        DrawWrist(mesh);
    }

    static void DrawThumb(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(-.18f, -.35f, 0), roll: 56)) DrawFinger(mesh, length: .5f);
    }

    // Draws the three bones of a finger, with gaps at the joints.
    static void DrawFinger(MeshBuilder mesh, float length)
    {
        (float Start, float End)[] bones = [(.1f, .42f), (.5f, .74f), (.82f, 1)];
        foreach (var (start, end) in bones)
            mesh.AddPole(radius: .05f, bottom: start * length * 1.2f, top: end * length * 1.2f, segments: 6);
    }

    static void DrawWrist(MeshBuilder mesh)
    {
        mesh.AddSphere(new(-.06f, -.36f, 0), radii: new(.1f, .08f, .04f), detail: 4);
        mesh.AddSphere(new(.1f, -.36f, 0), radii: new(.09f, .08f, .04f), detail: 4);
        mesh.ForBothSides(.08f, x => mesh.AddTube(radius: .055f, segments: 6, new(x, -.52f, 0), new(x, -.9f, 0)));
    }
}
