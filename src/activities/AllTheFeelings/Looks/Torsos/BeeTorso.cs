using static Mobbi.FeelingGood.TorsoParts;

namespace Mobbi.FeelingGood;

/// <summary>Draws a bee's torso with stripes and wings for the giant mix-and-match figure.</summary>
static class BeeTorso
{
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.4f)).AddSphere(new(0, .54f, 0), new Vector3(.78f, .57f, .6f), detail: 10);
        AddBeeStripes(mesh);
        AddBeeWings(mesh);
        AddArms(mesh, Palette.Night, Palette.Night, new(.98f, .42f, .12f), new(.86f, .2f, .42f));
    }

    static void AddBeeStripes(MeshBuilder mesh)
    {
        const float StripeHeight = .16f;
        const float StripeThickness = .025f;
        mesh.SetPaint(Palette.Night);
        foreach (float y in stackalloc[] { .32f, .72f })
        {
            float radius = GetBellyRadius(y) + StripeThickness;
            using (mesh.PushTransform(new Vector3(0, y - StripeHeight / 2, 0)))
            using (mesh.PushScale(.78f * radius, 1, .6f * radius))
                mesh.AddRevolved(segments: 30, edgeRadius: .03f, new(0, 0), new(1, 0), new(1, StripeHeight), new(0, StripeHeight));
        }
    }

    // Returns the radius of the bee's belly at a height, as a fraction of its widest radius.
    static float GetBellyRadius(float y)
    {
        const float BellyY = .54f;
        const float SquaredBellyHalfHeight = .325f;
        return MathF.Sqrt(1 - (y - BellyY) * (y - BellyY) / SquaredBellyHalfHeight);
    }

    static void AddBeeWings(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xDFF4FF).WithGloss(.7f));
        mesh.ForBothSides(1, side =>
        {
            using var _ = mesh.PushTransform(new Vector3(side * .95f, .92f, -.42f), roll: -28 * side);
            mesh.AddSphere(default, new Vector3(.52f, .3f, .06f), detail: 8);
        });
    }
}
