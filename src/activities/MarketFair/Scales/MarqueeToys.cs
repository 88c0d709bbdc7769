namespace Mobbi.MarketFair;

/// <summary>3D models for the marquee: the striped edge of the roof, and the judges' table.</summary>
static class MarqueeToys
{
    /// <summary>3D model of the scalloped valance along the marquee roof, wide enough for all aspect ratios.</summary>
    public static readonly Model Valance = Model.Create(static mesh =>
    {
        const float StripeWidth = 1.5f;
        for (int i = -16; i <= 16; i++)
        {
            mesh.Paint = GetStripePaint(i, whiteness: .12f);
            mesh.AddBox(i * StripeWidth, 1, 0, new(StripeWidth, 2, .2f), edgeRadius: .05f);
            using (mesh.PushTransform(i * StripeWidth, 0, -.1f))
                mesh.AddUprightDisc(radius: .74f, thickness: .2f, edgeRadius: .05f, segments: 20);
        }
    });

    /// <summary>3D model of the judges' table, with a striped tablecloth.</summary>
    public static readonly Model Table = Model.Create(static mesh =>
    {
        const float StripeWidth = .8f;
        for (int i = 0; i < 10; i++)
        {
            mesh.Paint = GetStripePaint(i, whiteness: .15f);
            mesh.AddStandingBox(-3.6f + i * StripeWidth, 0, -.7f, new(StripeWidth + .02f, 1.8f, .2f), edgeRadius: .06f);
        }
        mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddStandingBox(0, 1.75f, 0, new(8.3f, .2f, 1.8f), edgeRadius: .08f);
    });

    /// <summary>Returns the paint of a stripe, alternating between red and white.</summary>
    /// <param name="whiteness">Amount of white mixed into the red, from 0 to 1.</param>
    /// <param name="stripe">Index of the stripe.</param>
    static Paint GetStripePaint(int stripe, float whiteness)
    {
        var colour = stripe % 2 == 0 ? Palette.Poppy.Mix(Palette.Milk, whiteness) : Palette.Milk;
        return colour.WithGloss(.15f);
    }
}
