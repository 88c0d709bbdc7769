using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the Ankylosaurus model, with armour and a tail club.</summary>
static class Ankylosaurus
{
    static readonly Colour armourColour = new(0x6E8A5A);

    static readonly Shape tailClub = Sdf.Ellipsoid(.3f, .22f, .26f).At(0, -.02f, -1.48f);
    static readonly Shape cheekHorns = Sdf.Capsule(new(.74f, .5f, -.1f), new(1.1f, .72f, -.24f), radius: .17f, endRadius: .07f).Mirrored();

    internal static readonly Quadruped Plan = new()
    {
        Proportions = AdultOfSize(1.2f),
        Body = new(.82f, .52f, .94f),
        LegLength = .26f,
        LegThickness = .23f,
        NeckLength = .02f,
        NeckAngle = 70,
        Tail = TailShape.Tapered,
        BodyColour = new(0xB88A5A),
        BellyColour = new(0xEBD0A4),
        FootColour = new(0x8A623C),
        Head = new()
        {
            Size = .6f,
            SkullSize = new(1.12f, .86f, .96f),
            SnoutSize = new(.56f, .4f, .4f),
            SnoutDrop = .26f,
            Nose = Nose.Holes,
            NoseColour = new(0x7A5434),
            EyeSize = .19f,
        },
        Extras =
        [
            new(Joint.Body, CreateArmour(), armourColour),
            new(Joint.Tail, tailClub, armourColour),
            new(Joint.Head, cheekHorns, Cream),
        ],
    };

    static Shape CreateArmour()
    {
        var shell = Sdf.Ellipsoid(.99f, .68f, 1.12f).At(0, .04f, -.04f).IntersectedWith(blendDistance: .05f, Sdf.Above(.1f));
        Vector3 centre = new(0, .06f, 0);
        Vector3 spikeBaseRadii = new(.9f, .62f, 1.02f);
        Vector3 spikeTipRadii = new(1.12f, .84f, 1.24f);
        var spikes = Sdf.PointsOnSphere(20, minHeight: .15f).Select(CreateSpike);
        return shell.UnionWith(blendDistance: .04f, [.. spikes]);

        Shape CreateSpike(Vector3 direction) => Sdf.Capsule(
            direction * spikeBaseRadii + centre, direction * spikeTipRadii + centre, radius: .13f, endRadius: .05f);
    }
}
