namespace Mobbi.SpaceShuttle;

/// <summary>The two who travel from world to world, each in a suit of another colour.</summary>
static class Crew
{
    static readonly Colour white = new(0xFBFAF4);

    public static readonly Look
        Female = Suit(Folk.Mei, new(0xFF5F8A)),
        Male = Suit(Folk.Astronaut with { HairColour = HairColour.Black }, new(0x22B8C8));

    static Look Suit(Look who, Colour colour) => who.As(Folk.Astronaut) with
    {
        Trim = colour, Gloves = colour, Shoes = colour, PackColour = white, HatColour = white, Face = Face.Happy,
    };
}
