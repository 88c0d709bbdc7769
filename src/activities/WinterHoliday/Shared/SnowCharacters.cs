namespace Mobbi.WinterHoliday;

/// <summary>Appearances of the characters in the winter play set, and extension methods for creating the characters.</summary>
static class SnowCharacters
{
    static readonly Colour white = new(0xFFF8F0);

    /// <summary>Appearances of the kids in the winter play set, each in different colours.</summary>
    public static IReadOnlyList<Appearance> Children { get; } =
    [
        WithWinterClothes(Characters.Mei, Palette.Honey, Palette.Poppy, SoftHats.Beanie),
        WithWinterClothes(Characters.Otto, Palette.Ocean, Palette.Carrot, StoryHats.Bobble),
        WithWinterClothes(Characters.Zuri, Palette.Blossom, Palette.Lagoon, SoftHats.Beanie),
        WithWinterClothes(Characters.Tom, Palette.Lime, Palette.Plum, StoryHats.Bobble),
        WithWinterClothes(Characters.Leo, Palette.Carrot, Palette.Sky, SoftHats.Beanie),
        WithWinterClothes(Characters.Zimma, Palette.Plum, Palette.Honey, StoryHats.Bobble),
    ];

    /// <summary>Appearance of the elf who takes photos in Santa's grotto.</summary>
    public static Appearance Photographer { get; } = Characters.Elf with
    {
        Name = "Camera elf",
        ClothColour = Palette.Poppy,
        TrimColour = Palette.Leaf,
        HatColour = Palette.Poppy,
        NeckwearColour = Palette.Leaf,
        HairColour = HairColour.Black,
        SkinColour = Skin.Chestnut,
    };

    /// <summary>Returns a copy of an appearance, dressed in winter clothes.</summary>
    public static Appearance WithWinterClothes(Appearance appearance, Colour coat, Colour scarf, Hat hat) => appearance with
    {
        Garment = Garment.Padded,
        ClothColour = coat,
        TrimColour = coat.Mix(white, .4f),
        TrouserColour = coat.Mix(Palette.Night, .35f),
        GloveColour = scarf,
        Neckwear = Neckwear.Scarf,
        NeckwearColour = scarf,
        Hat = hat,
        HatColour = scarf,
        ShoeColour = Palette.Night,
        HasShortSleeves = false,
        HasBareLegs = false,
        Badge = null,
        BackAccessory = null,
    };

    /// <summary>Adds a character component to a person, who then leaves footprints in the snow.</summary>
    public static T AddSnowCharacter<T>(this SceneObject person) where T : Human, new()
    {
        person.Require<Animator>().Controller = WinterAnimators.People;
        var character = person.AddCharacter<T>();
        character.footStepAudioClips = [WinterSounds.Book.GetClip("footstep")];
        SnowFootprints.Follow(person);
        return character;
    }

    /// <summary>Returns the clip of a word or sound in the person's voice.</summary>
    public static SoundClip GetVoiceClip(this SceneObject person, string word) =>
        Sound.GetClip(person.Require<ProceduralAnimation>().GetSoundName(word));
}
