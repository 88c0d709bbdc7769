namespace Toybox.Toys.People;

/// <summary>3D model of a large hand with separate fingers, for games with a close-up of a hand.</summary>
/// <example section="Washing and doctor" seen="PlayHouse/Handwashing">`AnimatedRect`; `BigHand`</example>
public static class BigHand
{
    /// <summary>Lengths of the fingers, from the index finger to the little finger, in units.</summary>
    static readonly float[] fingerLengths = [.72f, .82f, .74f, .56f];

    /// <summary>
    /// Adds a right hand to the mesh, with its fingers pointing up. The origin is at the centre of the palm, half a unit above the wrist.
    /// </summary>
    /// <param name="spread">Angle between neighbouring fingers, in degrees.</param>
    /// <param name="curl">How far the fingers are bent, from 0 (straight) to 1 (a loose fist).</param>
    public static void Draw(MeshBuilder mesh, Colour skin, float spread, float curl)
    {
        mesh.Paint = skin.WithGloss(.25f);
        DrawPalm(mesh);
        for (int finger = 0; finger < fingerLengths.Length; finger++) DrawFinger(mesh, finger, spread, curl);
        DrawThumb(mesh, spread);
        DrawForearm(mesh);
    }

    static void DrawPalm(MeshBuilder mesh)
    {
        Vector4[] balls = [new(0, 0, 0, .56f), new(-.2f, .2f, .04f, .42f), new(.22f, .18f, .04f, .42f), new(0, -.5f, .05f, .4f)];
        mesh.AddMetaballs(balls, blendDistance: .25f, detail: 14);
    }

    /// <summary>Adds a finger of the large hand to the mesh.</summary>
    /// <param name="finger">Index of the finger, starting with 0 for the index finger.</param>
    static void DrawFinger(MeshBuilder mesh, int finger, float spread, float curl)
    {
        const float FirstX = -.39f, Spacing = .27f;
        // Fractional finger indices at which a finger would point straight up, and at which the palm is highest.
        const float UprightPosition = 1.3f, HighestPosition = 1.2f;
        // Lengths of the finger's parts below and above the knuckle, as fractions of its total length.
        const float LowerPart = .55f, UpperPart = .45f;
        float length = fingerLengths[finger];
        Vector3 direction = new(Angle.Direction(90 - (finger - UprightPosition) * spread), 0);
        Vector3 root = new(FirstX + Spacing * finger, .42f - .05f * MathF.Abs(finger - HighestPosition), .02f);
        Vector3 knuckle = root + direction * length * LowerPart;
        Vector3 tip = knuckle + length * UpperPart * (direction * (1 - 1.3f * curl) - Vector3.UnitZ * curl);
        mesh.AddTaperedTube(startRadius: .17f, endRadius: .15f, segments: 14, Splines.CreateCatmullRomCurve([root, knuckle, tip], 4));
    }

    static void DrawThumb(MeshBuilder mesh, float spread)
    {
        Vector3 root = new(-.3f, -.2f, -.05f);
        Vector3 knuckle = new(-.62f - spread * .006f, .02f, -.1f);
        Vector3 tip = new(-.66f - spread * .016f, .32f, -.15f);
        mesh.AddTaperedTube(startRadius: .22f, endRadius: .17f, segments: 14, root, knuckle, tip);
    }

    static void DrawForearm(MeshBuilder mesh)
    {
        Vector3 wrist = new(0, -.5f, .05f);
        Vector3 elbow = new(.1f, -1.1f, .05f);
        mesh.AddTube(radius: .38f, segments: 18, wrist, elbow);
    }
}
