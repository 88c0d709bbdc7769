namespace Toybox.Toys.People;

/// <summary>
/// Appearance of a person: personal traits, clothes and accessories. A costume is also an appearance, which a person can put on with
/// <see cref="DressedAs"/>.
/// </summary>
public sealed record Appearance
{
    public string Name { get; init; } = "Person";

    /// <summary>Age group, which determines the body proportions.</summary>
    public Age Age { get; init; } = Age.Adult;

    /// <summary>Width multiplier for the body: below 1 for thin people, above 1 for stout people.</summary>
    public float Girth { get; init; } = 1;

    public Colour SkinColour { get; init; } = People.Skin.Peach;
    public Hair? Hair { get; init; }
    public Colour HairColour { get; init; } = People.HairColour.Brown;

    /// <summary>Beard or moustache, or null for none.</summary>
    public FaceAccessory? Beard { get; init; }

    /// <summary>Colour of the beard, or null for the hair colour.</summary>
    public Colour? BeardColour { get; init; }

    /// <summary>Frame colour of the glasses, or null for no glasses.</summary>
    public Colour? GlassesColour { get; init; }

    /// <summary>Colour of the hearing aids, or null for no hearing aids.</summary>
    public Colour? HearingAidColour { get; init; }

    /// <summary>Frame colour of the wheelchair, or null for no wheelchair.</summary>
    public Colour? WheelchairColour { get; init; }

    /// <summary>Species of a dressed animal, or null for a human. The character has the head and the fur of that animal.</summary>
    public string? AnimalSpecies { get; init; }

    /// <summary>
    /// Default facial expression, which animations can override. Not <see cref="Face.Cool"/>, whose sunglasses would then vanish.
    /// </summary>
    public Face Face { get; init; }

    /// <summary>Freckles or face paint, or null for none.</summary>
    public FacePaint? FacePaint { get; init; }

    /// <summary>Hat, or null for none.</summary>
    public Hat? Hat { get; init; }
    public Colour HatColour { get; init; } = Palette.Poppy;

    /// <summary>Accessory on the face, such as goggles, a red nose or a dummy, or null for none.</summary>
    public FaceAccessory? FaceAccessory { get; init; }
    public Colour FaceAccessoryColour { get; init; } = Palette.Night;
    public Garment Garment { get; init; } = Garment.Plain;
    public Colour ClothColour { get; init; } = Palette.Poppy;
    public Colour TrimColour { get; init; } = Palette.Milk;
    public Colour TrouserColour { get; init; } = Palette.Ocean;
    public Colour ShoeColour { get; init; } = Palette.Night;
    public Colour? GloveColour { get; init; }
    public Badge? Badge { get; init; }
    public bool HasShortSleeves { get; init; }
    public bool HasBareLegs { get; init; }

    public Neckwear? Neckwear { get; init; }
    public Colour NeckwearColour { get; init; } = Palette.Poppy;
    public BackAccessory? BackAccessory { get; init; }
    public Colour BackAccessoryColour { get; init; } = Palette.Ocean;

    /// <summary>Skin colour of a person, or fur colour of a dressed animal.</summary>
    internal Colour BodyColour => AnimalSpecies is { } animal ? AnimalCatalogue.GetFurColour(animal) : SkinColour;

    internal Colour UpperArmColour => Garment.ShowsSkin ? BodyColour : ClothColour;

    internal Colour ForearmColour => HasShortSleeves ? BodyColour : UpperArmColour;

    internal Colour HandColour => GloveColour ?? BodyColour;

    internal Colour LegColour => Garment.ShowsSkin || HasBareLegs ? BodyColour : TrouserColour;

    /// <summary>
    /// Returns this person dressed in the clothes of another appearance: <c>Characters.Amara.DressedAs(Characters.Firefighter)</c>.
    /// </summary>
    public Appearance DressedAs(Appearance outfit) => outfit with
    {
        Age = Age, Girth = Girth, SkinColour = SkinColour,
        Hair = Hair, HairColour = HairColour, Beard = Beard, BeardColour = BeardColour,
        GlassesColour = GlassesColour, HearingAidColour = HearingAidColour, WheelchairColour = WheelchairColour,
        AnimalSpecies = AnimalSpecies, Face = Face,
        FacePaint = outfit.FacePaint ?? FacePaint,
    };
}
