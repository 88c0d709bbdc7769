namespace Mobbi.WinterHoliday;

/// <summary>Who comes out into the snow: children in warm clothes, no two of one colour.</summary>
static class SnowCharacters
{
    static readonly Colour white = new(0xFFF8F0);

    public static IReadOnlyList<Appearance> Children { get; } =
    [
        InWinterClothes(Characters.Mei, Palette.Honey, Palette.Poppy, Hat.Beanie),
        InWinterClothes(Characters.Otto, Palette.Ocean, Palette.Carrot, Hat.Bobble),
        InWinterClothes(Characters.Zuri, Palette.Blossom, Palette.Lagoon, Hat.Beanie),
        InWinterClothes(Characters.Tom, Palette.Lime, Palette.Plum, Hat.Bobble),
        InWinterClothes(Characters.Leo, Palette.Carrot, Palette.Sky, Hat.Beanie),
        InWinterClothes(Characters.Zimma, Palette.Plum, Palette.Honey, Hat.Bobble),
    ];

    /// <summary>Who takes photos of Santa.</summary>
    public static Appearance Photographer { get; } = Characters.Elf with
    {
        Cloth = Palette.Poppy, Trim = Palette.Leaf, HatColour = Palette.Poppy, NeckwearColour = Palette.Leaf, HairColour = HairColour.Black,
        Skin = Skin.Chestnut, Name = "Camera elf",
    };

    public static Appearance InWinterClothes(Appearance appearance, Colour coat, Colour scarf, Hat hat) => appearance with
    {
        Garment = Garment.Padded, Cloth = coat, Trim = coat.Mix(white, .4f), Trousers = coat.Mix(Palette.Night, .35f), Gloves = scarf,
        Neckwear = Neckwear.Scarf, NeckwearColour = scarf, Hat = hat, HatColour = scarf, Shoes = Palette.Night, ShortSleeves = false,
        BareLegs = false, Badge = null, Pack = null,
    };

    /// <summary>
    /// Makes somebody who lives in the snow of a round person: he leaves footprints, and has a voice for all that he may say.
    /// </summary>
    public static T AsSnowPerson<T>(this SceneObject person) where T : Human, new()
    {
        person.Require<Animator>().Controller = WinterMoves.People;
        var one = person.WithCharacter<T>();
        one.footStepAudioClips = [WinterSounds.Book.Clip("footstep")];
        SnowFootprints.Follow(person);
        return one;
    }

    public static SoundClip VoiceClip(this SceneObject person, string what) =>
        Sound.Clip(person.Require<ProceduralAnimation>().SoundFor(what));
}
