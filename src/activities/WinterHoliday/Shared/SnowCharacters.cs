namespace Mobbi.WinterHoliday;

/// <summary>Appearances of the characters in the snow, and extension methods that create them.</summary>
static class SnowCharacters
{
    static readonly Colour white = new(0xFFF8F0);

    /// <summary>Appearances of the children. Each child has different colours.</summary>
    public static IReadOnlyList<Appearance> Children { get; } =
    [
        InWinterClothes(Characters.Mei, Palette.Honey, Palette.Poppy, Hat.Beanie),
        InWinterClothes(Characters.Otto, Palette.Ocean, Palette.Carrot, Hat.Bobble),
        InWinterClothes(Characters.Zuri, Palette.Blossom, Palette.Lagoon, Hat.Beanie),
        InWinterClothes(Characters.Tom, Palette.Lime, Palette.Plum, Hat.Bobble),
        InWinterClothes(Characters.Leo, Palette.Carrot, Palette.Sky, Hat.Beanie),
        InWinterClothes(Characters.Zimma, Palette.Plum, Palette.Honey, Hat.Bobble),
    ];

    /// <summary>Appearance of the elf who takes photos of Santa.</summary>
    public static Appearance Photographer { get; } = Characters.Elf with
    {
        Cloth = Palette.Poppy, Trim = Palette.Leaf, HatColour = Palette.Poppy, NeckwearColour = Palette.Leaf, HairColour = HairColour.Black,
        Skin = Skin.Chestnut, Name = "Camera elf",
    };

    /// <summary>Returns a copy of an appearance in warm clothes.</summary>
    public static Appearance InWinterClothes(Appearance appearance, Colour coat, Colour scarf, Hat hat) => appearance with
    {
        Garment = Garment.Padded, Cloth = coat, Trim = coat.Mix(white, .4f), Trousers = coat.Mix(Palette.Night, .35f), Gloves = scarf,
        Neckwear = Neckwear.Scarf, NeckwearColour = scarf, Hat = hat, HatColour = scarf, Shoes = Palette.Night, ShortSleeves = false,
        BareLegs = false, Badge = null, Pack = null,
    };

    /// <summary>Turns a person into a character who leaves footprints in the snow.</summary>
    public static T AsSnowPerson<T>(this SceneObject person) where T : Human, new()
    {
        person.Require<Animator>().Controller = WinterMoves.People;
        var character = person.WithCharacter<T>();
        character.footStepAudioClips = [WinterSounds.Book.Clip("footstep")];
        SnowFootprints.Follow(person);
        return character;
    }

    /// <summary>Returns a word or sound in the voice of a person.</summary>
    public static SoundClip VoiceClip(this SceneObject person, string word) =>
        Sound.Clip(person.Require<ProceduralAnimation>().SoundFor(word));
}
