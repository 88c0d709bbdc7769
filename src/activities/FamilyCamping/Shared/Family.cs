namespace Mobbi.FamilyCamping;

/// <summary>Appearances of the four members of the camping family, and extension methods that add them to a scene.</summary>
static class Family
{
    public static readonly Appearance Dad = new()
    {
        Name = "Dad", Girth = 1.08f, SkinColour = Skin.Peach,
        Hair = Hair.Short, HairColour = HairColour.Ginger, Beard = FaceAccessory.Beard,
        Hat = SunHats.Bucket, HatColour = Palette.Lime,
        Garment = Garment.Striped, ClothColour = Palette.Poppy, TrimColour = Palette.Milk,
        TrouserColour = Palette.Cocoa, ShoeColour = Palette.Pine,
    };

    public static readonly Appearance Mom = new()
    {
        Name = "Mom", Girth = .96f, SkinColour = Skin.Chestnut, Face = Face.Happy,
        Hair = Hair.Bun, HairColour = HairColour.Black, GlassesColour = Palette.Berry,
        Garment = Garment.Dungarees, ClothColour = Palette.Milk,
        TrouserColour = Palette.Plum, ShoeColour = Palette.Honey,
    };

    public static readonly Appearance Girl = new()
    {
        Name = "Girl", Age = Age.Child, SkinColour = Skin.Caramel, Face = Face.Happy,
        Hair = Hair.Puffs, HairColour = HairColour.Dark,
        Garment = Garment.Dress, ClothColour = Palette.Honey, Badge = Badge.Heart, HasShortSleeves = true,
        HasBareLegs = true, ShoeColour = Palette.Poppy,
    };

    public static readonly Appearance Boy = new()
    {
        Name = "Boy", Age = Age.Child, SkinColour = Skin.Olive,
        Hair = Hair.Curly, HairColour = HairColour.Chestnut, HearingAidColour = Palette.Sky,
        ClothColour = Palette.Ocean, Badge = Badge.Fish, HasShortSleeves = true,
        TrouserColour = Palette.Carrot, ShoeColour = Palette.Milk,
    };

    /// <summary>Appearances of the whole family, in the order of their seats in the van.</summary>
    public static readonly Appearance[] All = [Mom, Dad, Girl, Boy];

    static readonly Dictionary<string, (Garment Garment, Colour Colour)> swimwearByName = new()
    {
        [Mom.Name] = (Garment.Swimsuit, Palette.Plum),
        [Dad.Name] = (Garment.Striped, Dad.ClothColour),
        [Girl.Name] = (Garment.Swimsuit, Girl.ClothColour),
        [Boy.Name] = (Garment.Striped, Boy.ClothColour),
    };

    // Limits of the direction in which figures look around by themselves. They keep the gaze ahead and level, so that neither hats nor hair
    // cover the faces.
    static readonly Vector3 minGaze = new(-2.5f, 1.2f, 3);
    static readonly Vector3 maxGaze = new(2.5f, 2.2f, 6);

    public static Appearance WithLifejacket(this Appearance appearance) =>
        appearance with { Neckwear = Neckwear.Lifejacket, NeckwearColour = Palette.Carrot };

    public static Appearance WithSwimsuit(this Appearance appearance)
    {
        var (garment, colour) = swimwearByName[appearance.Name];
        return appearance with
        {
            Garment = garment,
            ClothColour = colour,
            TrouserColour = appearance.ClothColour,
            HasShortSleeves = true,
            HasBareLegs = true,
            Badge = null,
            ShoeColour = Palette.Sky,
        };
    }

    /// <summary>Adds a member of the family to a scene, with the usual sounds of people.</summary>
    /// <param name="controller">Animator controller, one of those in <see cref="CamperAnimators"/>.</param>
    public static SceneObject AddCamper(this Scene scene, Appearance appearance, AnimatorController controller, Vector3 position = default,
        float yaw = 0, Transform? parent = null)
    {
        var person = scene.Add(Toy.RoundPerson(appearance), position, yaw, parent: parent);
        person.Require<Animator>().Controller = controller;
        person.Add<PersonSounds>();
        return person;
    }

    /// <summary>Adds a character component to a person, which controls the whole figure, including the head.</summary>
    public static T WithCharacter<T>(this SceneObject person) where T : Human, new() => person.AddCharacter<T>(static character =>
    {
        character.lookRangeMin = minGaze;
        character.lookRangeMax = maxGaze;
    });

    /// <summary>Adds a separate head component to a person that has no character component (<see cref="WithCharacter"/>).</summary>
    public static MobbiCharacterHead AddCharacterHead(this SceneObject person) =>
        person.AddHeadController<MobbiCharacterHead>(static head =>
        {
            head.lookRangeMin = minGaze;
            head.lookRangeMax = maxGaze;
        });

    /// <summary>Adds a transform in front of a person's belly, to which a guitar is attached while the person plays it.</summary>
    public static Transform AddGuitarHold(this SceneObject person) =>
        person.Require(HoldSockets.Belly).AddChild("Hands", new(.1f, .1f, .3f)).Transform;

    /// <summary>Adds a peg on which a member of the family can stand or sit.</summary>
    public static T AddPeg<T>(this Scene scene, Vector3 position, float yaw, bool isSeat = false) where T : BaseSnapPeg, new() =>
        scene.Add("Peg", position, new(0, yaw, 0)).Add<T>(peg => peg.IsSitPegForHuman = isSeat);

    /// <summary>Adds a guitar to a scene.</summary>
    /// <returns>The guitar, and its grip: the transform that is aligned with a figure's hands.</returns>
    public static (SceneObject Guitar, Transform Grip) AddGuitar(this Scene scene, Vector3 position, Transform? parent = null)
    {
        var guitar = scene.Add(Toy.Guitar(), position, scale: 1.5f, parent: parent);
        guitar.Require<BoxCollider>().SetTouchBox(new(.7f, 1.75f, .3f), new(0, .85f, 0));
        return (guitar, guitar.AddChild("Grip", new(0, .47f, 0), new(0, 180, -90)).Transform);
    }
}
