using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the narwhal model, with a spiral tusk.</summary>
static class Narwhal
{
    const int GrooveSteps = 18;

    internal static readonly Fish Plan = Whale.Plan with
    {
        Body = new(.82f, .78f, 1.16f),
        FinLength = .5f,
        BodyColour = new(0x9AB4CC),
        Extras = [new(Joint.Body, DrawSpiralTusk)],
    };

    static void DrawSpiralTusk(MeshBuilder mesh)
    {
        mesh.Paint = Cream;
        mesh.AddTube(segments: 9, t => .13f * (1 - t) + .02f, new(0, .26f, 1.28f), new(0, .52f, 2.3f));
        mesh.Paint = Palette.Straw;
        mesh.AddTube(radius: .035f, segments: 6, [.. Enumerable.Range(0, GrooveSteps).Select(GetGroovePoint)]);
    }

    // Returns a point on the spiral groove of the tusk. The steps run from the root to the tip.
    static Vector3 GetGroovePoint(int step)
    {
        const float DegreesPerStep = 75;
        float progress = step / (float)GrooveSteps;
        float tuskRadius = .135f * (1 - progress) + .02f;
        var offset = Angle.Direction(step * DegreesPerStep) * tuskRadius;
        return new(offset.X, .28f + .24f * progress + offset.Y, 1.34f + .9f * progress);
    }
}
