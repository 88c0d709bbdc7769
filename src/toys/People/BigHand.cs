namespace Toybox.Toys.People;

/// <summary>Large hand with separate fingers, for games that show a hand in close-up.</summary>
/// <example section="Washing and doctor" seen="PlayHouse/Handwashing">`AnimatedRect`; `BigHand`</example>
public static class BigHand
{
    /// <summary>
    /// Draws a right hand in close-up, with the fingers pointing up. The origin is at the centre of the palm, one unit above the wrist.
    /// </summary>
    /// <param name="spread">Angle between neighbouring fingers, in degrees.</param>
    /// <param name="curl">Bend of the fingers, from 0 for straight fingers to 1 for a loose fist.</param>
    public static void Draw(MeshBuilder mesh, Colour skin, float spread, float curl)
    {
        mesh.Paint = skin.WithGloss(.25f);
        Vector4[] palm = [new(0, 0, 0, .56f), new(-.2f, .2f, .04f, .42f), new(.22f, .18f, .04f, .42f), new(0, -.5f, .05f, .4f)];
        mesh.AddMetaballs(palm, blendDistance: .25f, detail: 14);
        foreach (var (i, length) in new[] { .72f, .82f, .74f, .56f }.Index()) DrawFinger(mesh, i, length, spread, curl);

        Vector3 thumbTip = new(-.66f - spread * .016f, .32f, -.15f);
        mesh.AddTaperedTube(startRadius: .22f, endRadius: .17f, segments: 14,
            new(-.3f, -.2f, -.05f), new(-.62f - spread * .006f, .02f, -.1f), thumbTip);
        Vector3 forearm = new(.1f, -1.1f, .05f);
        mesh.AddTube(radius: .38f, segments: 18, new(0, -.5f, .05f), forearm);
    }

    /// <summary>Adds a finger to the mesh.</summary>
    /// <param name="i">Index of the finger. 0 is the forefinger.</param>
    static void DrawFinger(MeshBuilder mesh, int i, float length, float spread, float curl)
    {
        Vector3 direction = new(Angle.Direction(90 - (i - 1.3f) * spread), 0);
        Vector3 root = new(-.39f + .27f * i, .42f - .05f * MathF.Abs(i - 1.2f), .02f);
        Vector3 knuckle = root + direction * length * .55f;
        Vector3 tip = knuckle + length * .45f * (direction * (1 - 1.3f * curl) - Vector3.UnitZ * curl);
        mesh.AddTaperedTube(startRadius: .17f, endRadius: .15f, segments: 14, Splines.CreateCatmullRomCurve([root, knuckle, tip], 4));
    }
}
