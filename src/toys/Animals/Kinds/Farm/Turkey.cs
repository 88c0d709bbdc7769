using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the turkey model, with a fanned tail.</summary>
static class Turkey
{
    static readonly Shape wattle =
        Sdf.CapsuleChain(radius: .16f, endRadius: .11f, new(.04f, .06f, 1.14f), new(.16f, -.42f, 1.18f), new(.12f, -.8f, 1.06f));
    static readonly Shape fanRim = p => .78f - new Vector2(p.X, p.Y - .2f).Length();

    internal static readonly Bird Plan = new()
    {
        Body = new(.52f, .54f, .52f),
        LegLength = .26f,
        NeckLength = .26f,
        NeckThickness = .56f,
        BodyColour = new(0x7A4F38),
        BeakColour = Palette.Honey,
        Head = new() { Size = .36f, EyeSize = .21f },
        Extras =
        [
            new(Joint.Head, wattle, Palette.Poppy),
            new(Joint.Body, CreateTailFan(), new Colour(0x9A6238), flattening: new(1, 1, .8f), new PaintRegion(fanRim, Cream)),
        ],
    };

    static Shape CreateTailFan()
    {
        var feathers = Angle.DirectionsBetween(0, 180, steps: 8).Select(direction =>
            Sdf.Capsule(new(0, .1f, -.5f), new(direction.X * .86f, .22f + direction.Y * .86f, -.66f), radius: .13f, endRadius: .21f));
        return Sdf.SmoothUnion(blendDistance: .03f, [.. feathers]);
    }
}
