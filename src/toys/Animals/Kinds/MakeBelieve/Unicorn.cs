using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the unicorn model.</summary>
static class Unicorn
{
    const float NeckLength = .42f;

    static readonly Shape secondManeStripe = Sdf.CapsuleChain(radius: .15f, endRadius: .13f,
        new(.1f, .1f, -.44f), new(.12f, .36f, -.32f), new(.12f, .62f, -.16f)).Mirrored();

    internal static readonly Quadruped Plan = Horse.Plan with
    {
        Body = new(.56f, .58f, .84f),
        LegLength = .64f,
        NeckLength = NeckLength,
        TailTipColour = new(0xB08AE0),
        BodyColour = Snow,
        FootColour = new(0xF2B8D0),
        Head = Horse.Plan.Head with
        {
            MuzzleColour = new(0xF8D8E4),
            CheekColour = new(0xF2A0C0),
            NoseColour = new(0xC878A0),
            EyeSize = .2f,
        },
        Extras =
        [
            .. Horse.CreateMane(new(0xF08AB8), NeckLength),
            new(Joint.Neck, secondManeStripe, new Colour(0x8AC8F0)),
            new(Joint.Head, DrawHorn),
        ],
    };

    static void DrawHorn(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.WithGloss(.8f);
        mesh.AddTube(segments: 9, t => .17f * (1 - t) + .02f, new(0, .78f, .5f), new(0, 1.62f, .86f));
    }
}
