namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the starfish model.</summary>
static class Starfish
{
    static readonly Shape knobs = Patterns.Dots(
        new(.42f, 0, .3f, .085f), new(.62f, .02f, .22f, .07f), new(0, .6f, .28f, .085f), new(0, .8f, .2f, .06f),
        new(0, -.42f, .28f, .08f));

    internal static readonly StarfishBody Plan = new()
    {
        BodyColour = new(0xF0883C),
        Pattern = [new(knobs, new Colour(0xFFC88A))],
    };
}
