using static Mobbi.FeelingGood.LegParts;

namespace Mobbi.FeelingGood;

/// <summary>Draws a flower pot for the giant mix-and-match figure, in place of legs.</summary>
static class FlowerPotLegs
{
    public static void Draw(MeshBuilder mesh)
    {
        var clay = new Colour(0xD4764A);
        var rim = clay.Mix(Palette.Milk, .15f);
        mesh.SetPaint(clay.WithGloss(.15f))
            .AddRevolved(segments: 28, edgeRadius: .06f, new(0, 0), new(.5f, 0), new(.72f, .78f), new(0, .78f));
        mesh.SetPaint(rim.WithGloss(.2f))
            .AddRevolved(segments: 28, edgeRadius: .07f, new(0, .72f), new(.84f, .72f), new(.84f, 1.02f), new(0, 1.02f));
        // Soil in the flower pot.
        mesh.SetPaint(Palette.Cocoa)
            .AddRevolved(segments: 24, edgeRadius: .05f, new(0, .9f), new(.74f, .9f), new(.74f, 1.08f), new(0, 1.08f));
    }
}
