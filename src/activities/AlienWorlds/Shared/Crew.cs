namespace Mobbi.SpaceShuttle;

/// <summary>Appearances of the two astronauts, a woman and a man in spacesuits of different colours.</summary>
static class Crew
{
    static readonly Colour white = new(0xFBFAF4);

    public static readonly Appearance Female = WithSpacesuit(Characters.Mei, new(0xFF5F8A));
    public static readonly Appearance Male = WithSpacesuit(Characters.Astronaut with { HairColour = HairColour.Black }, new(0x22B8C8));

    static Appearance WithSpacesuit(Appearance appearance, Colour colour) => appearance.DressedAs(Characters.Astronaut) with
    {
        TrimColour = colour, GloveColour = colour, ShoeColour = colour, BackAccessoryColour = white, HatColour = white, Face = Face.Happy,
    };
}
