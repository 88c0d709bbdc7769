using Toybox.Toys.Cards;
using static Mobbi.Farm.Card;
using static Mobbi.Farm.Card.CardAnimal;
using static Mobbi.Farm.MatchingGameController.AudioId;

namespace Mobbi.Farm;

/// <summary>The 30 card faces of the matching game: 13 animals, 8 baby animals and 9 animal sounds.</summary>
static class CardFaces
{
    static readonly AnimalCardFaces[] animals =
    [
        new(Cow, "cow", card_cow) { Baby = new("calf") },
        new(GreyPony, "grey pony", card_pony) { Baby = new("baby grey pony"), HasSoundCard = false },
        new(WhitePony, "white pony", card_pony) { HasSoundCard = false },
        new(BrownPony, "brown pony", card_pony),
        new(Pig, "pig", card_pig) { Baby = new("piglet") },
        new(CardAnimal.Rooster, "rooster", card_rooster),
        new(Hen, "hen", card_chicken) { Baby = new("chick") },
        // The duckling is white, because a yellow one would look like the chick.
        new(FemaleDuck, "duck", card_duck) { Baby = new("duckling") { Colour = Palette.Milk }, HasSoundCard = false },
        new(MaleDuck, "drake", card_duck),
        new(Dog, "pug", card_dog),
        new(WhiteCat, "white cat", card_cat) { Baby = new("baby white cat") },
        new(Lamb, "sheep", card_sheep) { Baby = new("lamb") { Call = card_lamb } },
        new(Goat, "goat", card_goat) { Baby = new("baby goat"), HasSoundCard = false },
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

    /// <summary>Pre-renders the cards' SVG pictures on a background thread, to avoid a delay at the first deal.</summary>
    public static void PrerenderPictures() => BackgroundWork.Run(static () =>
    {
        Texture[] pictures = [CardArt.Back, CardArt.Front, CardArt.Frame, loudspeaker];
        return Array.ConvertAll(pictures, EnsureDrawn);

        // A picture is drawn when one of its pixels is read.
        static RgbaColour EnsureDrawn(Texture picture) => picture.GetPixel(0, 0);
    });

    public static IEnumerable<CardData> CreateCards() => animals.SelectMany(static animal => animal.CreateCards());

    /// <summary>Card faces for one species: the adult animal, its sound and its baby.</summary>
    /// <param name="Species">Name of the adult animal's 3D model in the animal catalogue.</param>
    sealed record AnimalCardFaces(CardAnimal Animal, string Species, MatchingGameController.AudioId Call)
    {
        public BabyAnimal? Baby { get; init; }

        /// <summary>Whether the animal has a sound card of its own. Animals with the same call share a single one.</summary>
        public bool HasSoundCard { get; init; } = true;

        public IEnumerable<CardData> CreateCards()
        {
            yield return new(CreatePortrait(), Animal, CardType.Animal, Call);
            if (HasSoundCard) yield return new(loudspeaker, Animal, CardType.Sound, Call);
            if (Baby is not null) yield return new(Baby.CreatePortrait(), Animal, CardType.BabyMatch, Baby.Call ?? Call);
        }

        Texture CreatePortrait() => new Portrait(Toy.Animal(Species)) { Yaw = 140, Margin = .02f }.CreateTexture();
    }

    /// <summary>Baby animal on a card. Shown sitting, facing the opposite way to the adult, with a wider margin.</summary>
    /// <param name="Species">Name of the baby animal's 3D model.</param>
    sealed record BabyAnimal(string Species)
    {
        /// <summary>Call of the baby animal, or null if it has the same call as the adult.</summary>
        public MatchingGameController.AudioId? Call { get; init; }

        /// <summary>Colour of the baby animal, or null for the default colour of its model.</summary>
        public Colour? Colour { get; init; }

        public Texture CreatePortrait()
        {
            var portrait = new Portrait(Toy.Animal(Species))
            {
                Yaw = 215,
                Margin = .17f,
                PoseClip = AnimalTricks.Sitting,
                Customise = Colour is { } colour ? baby => baby.Recolour(colour) : null,
            };
            return portrait.CreateTexture();
        }
    }
}
