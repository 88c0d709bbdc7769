using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the lion, lioness and lion cub models.</summary>
static class Lion
{
    internal static readonly Quadruped BigCat = new()
    {
        Body = new(.58f, .56f, .8f),
        LegLength = .48f,
        LegThickness = .24f,
        Tail = TailShape.Tuft,
        TailTipColour = Tan,
        BodyColour = new(0xEDB04E),
        BellyColour = Cream,
        Head = new()
        {
            Size = .78f,
            SnoutSize = new(.46f, .33f, .32f),
            SnoutDrop = .32f,
            MuzzleColour = Cream,
            NoseColour = new(0x5A3428),
            Ear = Ear.Small with { Direction = new(.7f, .92f, .02f) },
            EarSize = 1.3f,
        },
    };

    internal static readonly Quadruped Plan = BigCat with { Extras = [new(Joint.Head, CreateMane(), Tan)] };

    internal static readonly Quadruped Lioness = BigCat with { Head = BigCat.Head with { Ear = Ear.Round, EarSize = .8f } };

    internal static readonly Quadruped Cub = Lioness with { Proportions = Young };

    /// <summary>Creates a lion's mane: a disc behind the face with a ring of petals.</summary>
    static Shape CreateMane()
    {
        const float Radius = 1.06f;
        var disc = Sdf.Ellipsoid(Radius, Radius, .6f).At(0, 0, -.34f);
        var petals = Angle.Directions(13, startAngle: 90)
            .Select(direction => Sdf.Ellipsoid(.38f, .38f, .46f).At(new(direction * Radius, -.14f)));
        return disc.UnionWith(blendDistance: .12f, [.. petals]);
    }
}
