namespace Toybox.Toys.People;

/// <summary>Who somebody is and what they wear. A costume is one such record.</summary>
public sealed record Appearance
{
    public string Name { get; init; } = "Person";

    // Who it is.
    public Age Age { get; init; } = Age.Grown;

    /// <summary>Thin below 1, stout above.</summary>
    public float Girth { get; init; } = 1;
    public Colour Skin { get; init; } = People.Skin.Peach;
    public Hair? Hair { get; init; }
    public Colour HairColour { get; init; } = People.HairColour.Brown;

    /// <summary>In the colour of the hair, or in its own.</summary>
    public FaceAccessory? Beard { get; init; }
    public Colour? BeardColour { get; init; }

    /// <summary>The colour of the frame.</summary>
    public Colour? Glasses { get; init; }

    /// <summary>Behind both ears.</summary>
    public Colour? HearingAids { get; init; }

    /// <summary>The frame's colour, for those who own one and roll where others walk.</summary>
    public Colour? Wheelchair { get; init; }

    /// <summary>An animal in clothes: the species whose head and fur it has.</summary>
    public string? Animal { get; init; }

    /// <summary>Freckles, or a mask.</summary>
    public FacePaint? FacePaint { get; init; }

    // What it wears.
    public Hat? Hat { get; init; }
    public Colour HatColour { get; init; } = Palette.Poppy;

    /// <summary>Goggles, a red nose, a dummy.</summary>
    public FaceAccessory? FaceAccessory { get; init; }
    public Colour FaceAccessoryColour { get; init; } = Palette.Night;
    public Garment Garment { get; init; } = Garment.Plain;
    public Colour Cloth { get; init; } = Palette.Poppy;
    public Colour Trim { get; init; } = Palette.Milk;
    public Colour Trousers { get; init; } = Palette.Ocean;
    public Colour Shoes { get; init; } = Palette.Night;
    public Colour? Gloves { get; init; }
    public Badge? Badge { get; init; }
    public bool ShortSleeves { get; init; }
    public bool BareLegs { get; init; }

    /// <summary>Around the neck.</summary>
    public Neckwear? Neckwear { get; init; }
    public Colour NeckwearColour { get; init; } = Palette.Poppy;
    public Pack? Pack { get; init; }
    public Colour PackColour { get; init; } = Palette.Ocean;
    public Face Face { get; init; }

    /// <summary>The same person in somebody else's clothes: <c>Folk.Amara.As(Folk.Firefighter)</c>.</summary>
    public Appearance DressedAs(Appearance dressed) => dressed with
    {
        Age = Age, Girth = Girth, Skin = Skin, Hair = Hair, HairColour = HairColour, Beard = Beard, BeardColour = BeardColour,
        Glasses = Glasses,
        HearingAids = HearingAids, Wheelchair = Wheelchair, Animal = Animal, FacePaint = dressed.FacePaint ?? FacePaint, Face = Face,
    };
}
