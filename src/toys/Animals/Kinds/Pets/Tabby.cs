namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the ginger tabby cat model.</summary>
static class Tabby
{
    static readonly Shape foreheadStripes = Sdf.Box(.06f, .3f, 1, cornerRadius: .05f).At(0, .96f, .3f)
        .UnionWith(blendDistance: 0, Sdf.Box(.06f, .24f, 1, cornerRadius: .05f).At(.22f, .92f, .3f).Mirrored());

    static readonly Colour stripeColour = new(0xB8602A);

    internal static readonly Quadruped Plan = Cat.Plan with
    {
        BodyColour = new(0xE08A3C),
        Pattern = [new(Patterns.Stripes(spacing: .34f, fraction: .34f), stripeColour)],
        Head = Cat.Plan.Head with { Pattern = [new(foreheadStripes, stripeColour)] },
    };
}
