using static Mobbi.AtTheVet.COIN_PatientSelector.CharacterId;

namespace Mobbi.AtTheVet;

/// <summary>
/// Selects the pet owners who wait in the vet's yard, and their pets. The first pair is random, the others follow in a fixed order.
/// </summary>
static class COIN_PatientSelector
{
    /// <summary>Pet owners who are children. All others are adults.</summary>
    static readonly CharacterId[] childOwners = [Wrenna, Zimma, Bellun, Yuvik, Ennith, Brevin];

    static readonly (CharacterId Kid, CharacterId Pet)[] childPetPairs =
    [
        (Fennora, Toucan), (Vorsa, PugDog), (Korvid, Sloth), (Caspel, CatBlack), (Pessa, Lhama), (Brevin, PugDogWhite), (Bellun, Panda),
        (Yuvik, Duck), (Wrenna, Rabbit), (Zimma, Cat), (Ennith, CharacterId.Bird),
    ];

    // Index of the next pair in <see cref="childPetPairs"/>. Negative until the first pair has been selected.
    static int sequentialIndex = -1;

    static COIN_PatientSelector() => World.Ended += static () => sequentialIndex = -1;

    public enum CharacterId
    {
        None, Vorsa, Caspel, Wrenna, Zimma, Pessa, Korvid, Bellun, Yuvik, Fennora, Ennith, Brevin,
        Bird, Cat, Rabbit, Duck, Panda, Lhama, CatBlack, PugDogWhite, Sloth, Toucan, PugDog,
    }

    public static IReadOnlyList<(CharacterId Kid, CharacterId Pet)> Pairs => childPetPairs;

    public static bool IsPet(CharacterId id) => Array.Exists(childPetPairs, pair => pair.Pet == id);

    public static bool IsPetOwnerAKid(CharacterId id) => childOwners.Contains(id);

    public static (CharacterId Kid, CharacterId Pet) GetChildPetPairSequentially()
    {
        if (sequentialIndex < 0) sequentialIndex = GameRandom.Range(0, childPetPairs.Length);
        var pair = childPetPairs[sequentialIndex];
        sequentialIndex = (sequentialIndex + 1) % childPetPairs.Length;
        return pair;
    }

    public static Appearance GetAppearance(CharacterId owner) => owner switch
    {
        Vorsa => Characters.Vorsa,
        Caspel => Characters.Caspel,
        Wrenna => Characters.Wrenna,
        Zimma => Characters.Zimma,
        Pessa => Characters.Pessa,
        Korvid => Characters.Korvid,
        Bellun => Characters.Bellun,
        Yuvik => Characters.Yuvik,
        Fennora => Characters.Fennora,
        Ennith => Characters.Ennith,
        Brevin => Characters.Brevin,
        _ => throw new ArgumentOutOfRangeException(nameof(owner)),
    };

    public static string GetSpecies(CharacterId pet) => pet switch
    {
        CharacterId.Bird => "budgie",
        Cat => "kitten",
        Rabbit => "rabbit",
        Duck => "duck",
        Panda => "panda",
        Lhama => "llama",
        CatBlack => "black cat",
        PugDogWhite => "white pug",
        Sloth => "sloth",
        Toucan => "toucan",
        PugDog => "pug",
        _ => throw new ArgumentOutOfRangeException(nameof(pet)),
    };
}
