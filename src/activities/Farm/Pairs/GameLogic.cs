using static Mobbi.Farm.Card;

namespace Mobbi.Farm;

/// <summary>
/// Chooses the cards for each hand of the matching game. Hands alternate between identical animals, animals and their babies, and animals
/// and their sounds. Every third hand adds a pair.
/// </summary>
public sealed class GameLogic(IReadOnlyList<CardData> allCardData)
{
    const int MaxPairs = 6;

    public Hand GetHand(int round)
    {
        int pairs = GetPairCount(round);
        var cards = (round % 3) switch
        {
            0 => GetDataForAnimalMatches(pairs),
            1 => GetDataForBabyMatches(pairs),
            _ => GetDataForAudioMatches(pairs),
        };
        return new(cards, GetColumnCount(pairs), GetCardSizeForRound(round));
    }

    static int GetPairCount(int round) => round == 0 ? 1 : Math.Min(round / 3 + 2, MaxPairs);

    static int GetColumnCount(int pairs) => pairs == MaxPairs ? 4 : Math.Max(pairs, 2);

    List<CardData> GetDataForAnimalMatches(int pairs) => Draw(pairs, CardType.Animal);

    List<CardData> GetDataForBabyMatches(int pairs) =>
        Draw(pairs, CardType.BabyMatch,
            except: [CardAnimal.WhitePony, CardAnimal.BrownPony, CardAnimal.Rooster, CardAnimal.MaleDuck, CardAnimal.Dog]);

    // Returns the cards for pairs that consist of an animal and its sound. Excludes animals that sound like another animal.
    List<CardData> GetDataForAudioMatches(int pairs) =>
        Draw(pairs, CardType.Sound, except: [CardAnimal.GreyPony, CardAnimal.WhitePony, CardAnimal.FemaleDuck, CardAnimal.Goat]);

    static Vector2 GetCardSizeForRound(int round) => round switch
    {
        <= 0 => new(520, 600),
        <= 5 => new(444, 514),
        <= 8 => new(372, 428),
        _ => new(336, 387),
    };

    List<CardData> Draw(int pairs, CardType partnerType, params CardAnimal[] except)
    {
        List<CardData> animals = [.. allCardData.Where(card => card.Type == CardType.Animal && !except.Contains(card.Value))];
        List<CardData> hand = [];
        GameRandom.Shuffle(animals);
        foreach (var animal in animals.Take(pairs))
            hand.AddRange(animal, allCardData.First(card => card.Type == partnerType && card.Value == animal.Value));
        GameRandom.Shuffle(hand);
        return hand;
    }
}
