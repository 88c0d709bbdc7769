using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the shark model.</summary>
static class Shark
{
    static readonly Colour skin = new(0x7C92A8);

    static readonly Shape backFin =
        Sdf.CapsuleChain(radius: .3f, endRadius: .07f, new(0, .4f, .12f), new(0, .78f, -.1f), new(0, 1.02f, -.3f));

    internal static readonly Fish Plan = new()
    {
        Body = new(.6f, .56f, 1.04f),
        FinLength = .56f,
        TailStemThickness = .32f,
        HasDorsalFin = false,
        BodyColour = skin,
        BellyColour = Snow,
        FinColour = skin,
        EyeSize = .15f,
        EyeDirection = new(.92f, .22f, .78f),
        Smile = default,
        Extras = [new(Joint.Body, backFin, skin.WithGloss(.6f), flattening: new(.4f, 1, 1)), new(Joint.Body, DrawGrin)],
    };

    /// <summary>Draws a shark's wide grin with small round teeth.</summary>
    static void DrawGrin(MeshBuilder mesh)
    {
        // Distance of the thickest part of the body in front of the origin.
        const float BodyOffset = .208f;
        const float MouthHeight = -.36f;
        const float TeethHeight = -.41f;
        var bodySurface = Sdf.Ellipsoid(Plan.Body.X, Plan.Body.Y, Plan.Body.Z).At(0, 0, BodyOffset);
        Vector3 insideBody = new(0, 0, .2f);

        mesh.Paint = Ink;
        mesh.AddTube(radius: .035f, segments: 5, [.. Enumerable.Range(-4, 9).Select(i => FindPointOnGrin(i, MouthHeight))]);
        mesh.Paint = Snow;
        for (int i = -3; i <= 3; i++)
            mesh.AddSphere(FindPointOnGrin(i, TeethHeight), radii: new(.05f, .065f, .05f), detail: 1);

        // Returns a point on the line of the mouth by its index. Point 0 is in the middle, and the corners are higher.
        Vector3 FindPointOnGrin(int i, float middleHeight) =>
            bodySurface.FindSurfacePoint(insideBody, new(i * .15f, middleHeight + .012f * i * i, 1));
    }
}
