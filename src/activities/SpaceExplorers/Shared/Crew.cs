using static Toybox.AnimatorState;

namespace Mobbi.SpaceExplorers;

/// <summary>Appearances of the astronauts and the cart driver, each with a suit in a different colour.</summary>
static class Crew
{
    static readonly Colour white = new(0xFBFAF4);

    public static readonly Appearance Female = WithSuit(Characters.Astronaut, new(0xFF7A1F));
    public static readonly Appearance Male =
        WithSuit(Characters.Leo with { Age = Age.Adult, Hat = null, GlassesColour = null }, new(0x2C8CE0));
    public static readonly Appearance Pug =
        WithSuit(Characters.Astronaut with { AnimalSpecies = "pug", Hair = null, FacePaint = null }, new(0xFFC81E));
    public static readonly Appearance Driver =
        WithSuit(Characters.Grandfather, new(0x2FB07A)) with { Hat = HardHats.Helmet, HatColour = new(0x2FB07A), BackAccessory = null };

    public static Appearance GetAppearance(PilotType type) => type switch { PilotType.Male => Male, PilotType.Female => Female, _ => Pug };

    static Appearance WithSuit(Appearance appearance, Colour colour) => appearance.DressedAs(Characters.Astronaut) with
    {
        TrimColour = colour, GloveColour = colour, ShoeColour = colour, BackAccessoryColour = white, HatColour = white, Face = Face.Happy,
    };
}
