using Toybox.Toys.Cards;
using static Mobbi.Farm.Card;
using static Mobbi.Farm.Card.CardAnimal;
using static Mobbi.Farm.MatchingGameController.AudioId;

namespace Mobbi.Farm;

/// <summary>The 30 card faces of the matching game: 13 animals, 8 baby animals and 9 animal sounds.</summary>
static class CardFaces
{
    static readonly AnimalEntry[] animals =
    [
        new(Cow, "cow", "calf", card_cow, HasSoundCard: true),
        new(GreyPony, "grey pony", "baby grey pony", card_pony, HasSoundCard: false),
        new(WhitePony, "white pony", Baby: null, card_pony, HasSoundCard: false),
        new(BrownPony, "brown pony", Baby: null, card_pony, HasSoundCard: true),
        new(Pig, "pig", "piglet", card_pig, HasSoundCard: true),
        new(CardAnimal.Rooster, "rooster", Baby: null, card_rooster, HasSoundCard: true),
        new(Hen, "hen", "chick", card_chicken, HasSoundCard: true),
        new(FemaleDuck, "duck", "duckling", card_duck, HasSoundCard: false),
        new(MaleDuck, "drake", Baby: null, card_duck, HasSoundCard: true),
        new(Dog, "pug", Baby: null, card_dog, HasSoundCard: true),
        new(WhiteCat, "white cat", "baby white cat", card_cat, HasSoundCard: true),
        new(Lamb, "sheep", "lamb", card_sheep, HasSoundCard: true),
        new(Goat, "goat", "baby goat", card_goat, HasSoundCard: false),
    ];

    // Picture of a loudspeaker, which is on all sound cards. They look the same, so that the player has to listen.
    static readonly Texture loudspeaker = Texture.FromSvg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" stroke-linecap="round" stroke-linejoin="round">
          <path d="M14 40 H27 L46 24 V76 L27 60 H14 Z" fill="#7B4BA6" stroke="#7B4BA6" stroke-width="10"/>
          <g fill="none" stroke-width="7">
            <path d="M61 41 Q67 50 61 59" stroke="#D4382F"/>
            <path d="M71 31 Q84 50 71 69" stroke="#EC8812"/>
            <path d="M81 22 Q101 50 81 78" stroke="#489F6C"/>
          </g>
        </svg>
        """, width: 256, height: 256);

    /// <summary>Renders the cards' SVG pictures on a background thread, so that the first deal does not have to wait.</summary>
    public static void PrerenderPictures() => BackgroundWork.Run(static () =>
    {
        Texture[] pictures = [CardArt.Back, CardArt.Front, CardArt.Frame, loudspeaker];
        return Array.ConvertAll(pictures, EnsureDrawn);

        // A picture is drawn when one of its pixels is read.
        static RgbaColour EnsureDrawn(Texture picture) => picture.GetPixel(0, 0);
    });

    public static IEnumerable<CardData> CreateCards()
    {
        foreach (var (animal, species, baby, call, hasSoundCard) in animals)
        {
            yield return new(new Portrait(Toy.Animal(species)) { Yaw = 140, Margin = .02f }.CreateTexture(), animal, CardType.Animal, call);
            if (hasSoundCard) yield return new(loudspeaker, animal, CardType.Sound, call);
            if (baby is null) continue;
            yield return new(CreateBabyPortrait(animal, baby), animal, CardType.BabyMatch, animal == Lamb ? card_lamb : call);
        }
    }

    // Baby animals sit, face the other way, and have a wider margin than adult animals. The duckling is white, because a yellow duckling
    // would look like the chick.
    static Texture CreateBabyPortrait(CardAnimal animal, string baby)
    {
        var portrait = new Portrait(Toy.Animal(baby))
        {
            Yaw = 215,
            Margin = .17f,
            PoseClip = AnimalTricks.Sitting,
            Customise = animal == FemaleDuck ? static duckling => duckling.Recolour(Palette.Milk) : null,
        };
        return portrait.CreateTexture();
    }

    // Animal on the cards, with the names of its models and its call. Animals that sound alike have only one sound card.
    sealed record AnimalEntry(CardAnimal Animal, string Species, string? Baby, MatchingGameController.AudioId Call, bool HasSoundCard);
}
