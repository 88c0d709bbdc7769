using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the Dalmatian model.</summary>
static class Dalmatian
{
    internal static readonly Quadruped Plan = Dog.Plan with
    {
        TailTipColour = Ink,
        BodyColour = Snow,
        BellyColour = null,
        FootColour = null,
        Pattern = [new(Speckles.Create(spacing: .36f, radius: .1f), Ink)],
        Head = Dog.Plan.Head with
        {
            MuzzleColour = null,
            Pattern = [new(Sdf.Sphere(.2f).At(.5f, .78f, .3f), Ink), new(Sdf.Sphere(.14f).At(-.34f, .9f, .2f), Ink)],
        },
    };
}
