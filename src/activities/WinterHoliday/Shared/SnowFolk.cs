namespace Mobbi.WinterHoliday;

/// <summary>Who comes out into the snow: children in warm clothes, no two of one colour.</summary>
static class SnowFolk
{
    static readonly Colour white = new(0xFFF8F0);

    public static IReadOnlyList<Look> Children { get; } =
    [
        Wrapped(Folk.Mei, Palette.Honey, Palette.Poppy, Hat.Beanie), Wrapped(Folk.Otto, Palette.Ocean, Palette.Carrot, Hat.Bobble),
        Wrapped(Folk.Zuri, Palette.Blossom, Palette.Lagoon, Hat.Beanie), Wrapped(Folk.Tom, Palette.Lime, Palette.Plum, Hat.Bobble),
        Wrapped(Folk.Leo, Palette.Carrot, Palette.Sky, Hat.Beanie), Wrapped(Folk.Zimma, Palette.Plum, Palette.Honey, Hat.Bobble),
    ];

    /// <summary>Who takes photos of Santa.</summary>
    public static Look Photographer { get; } = Folk.Elf with
    {
        Cloth = Palette.Poppy, Trim = Palette.Leaf, HatColour = Palette.Poppy, CollarColour = Palette.Leaf, HairColour = HairColour.Black,
        Skin = Skin.Chestnut, Name = "Camera elf",
    };

    public static Look Wrapped(Look who, Colour coat, Colour scarf, Hat hat) => who with
    {
        Garment = Garment.Padded, Cloth = coat, Trim = coat.Mix(white, .4f), Trousers = coat.Mix(Palette.Night, .35f), Gloves = scarf,
        Collar = Collar.Scarf, CollarColour = scarf, Hat = hat, HatColour = scarf, Shoes = Palette.Night, ShortSleeves = false,
        BareLegs = false, Badge = null, Pack = null,
    };

    /// <summary>
    /// Makes somebody who lives in the snow of a round person: he leaves footprints, and has a voice for all that he may say.
    /// </summary>
    public static T InSnow<T>(this SceneObject person) where T : Human, new()
    {
        person.The<Animator>().Controller = WinterMoves.People;
        var one = person.WithLife<T>();
        one.footStepAudioClips = [WinterSounds.Book.Clip("footstep")];
        SnowFootprints.Follow(person);
        return one;
    }

    public static SoundClip Says(this SceneObject person, string what) => Sound.Clip(person.The<Actor>().Saying(what));
}
