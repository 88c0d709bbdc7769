using static Mobbi.AtTheVet.COIN_PatientSelector.CharacterId;

namespace Mobbi.AtTheVet;

/// <summary>
/// Selects the pet owners in the vet's yard and their pets. The first pair is random, and the others follow in a fixed order.
/// </summary>
static class COIN_PatientSelector
{
    static readonly OwnerWithPet[] ownersWithPets =
    [
        new(Fennora, Characters.Fennora, IsChild: false, Toucan, "toucan"),
        new(Vorsa, Characters.Vorsa, IsChild: false, PugDog, "pug"),
        new(Korvid, Characters.Korvid, IsChild: false, Sloth, "sloth"),
        new(Caspel, Characters.Caspel, IsChild: false, CatBlack, "black cat"),
        new(Pessa, Characters.Pessa, IsChild: false, Lhama, "llama"),
        new(Brevin, Characters.Brevin, IsChild: true, PugDogWhite, "white pug"),
        new(Bellun, Characters.Bellun, IsChild: true, Panda, "panda"),
        new(Yuvik, Characters.Yuvik, IsChild: true, Duck, "duck"),
        new(Wrenna, Characters.Wrenna, IsChild: true, Rabbit, "rabbit"),
        new(Zimma, Characters.Zimma, IsChild: true, Cat, "kitten"),
        new(Ennith, Characters.Ennith, IsChild: true, CharacterId.Bird, "budgie"),
    ];

    // Index of the next pair in <see cref="Pairs"/>. Negative until the first pair has been selected.
    static int sequentialIndex = -1;

    static COIN_PatientSelector() => World.Ended += static () => sequentialIndex = -1;

    public enum CharacterId
    {
        None, Vorsa, Caspel, Wrenna, Zimma, Pessa, Korvid, Bellun, Yuvik, Fennora, Ennith, Brevin,
        Bird, Cat, Rabbit, Duck, Panda, Lhama, CatBlack, PugDogWhite, Sloth, Toucan, PugDog,
    }

    /// <summary>Pet owner and pet who visit the vet together.</summary>
    /// <param name="Appearance">Appearance of the owner.</param>
    /// <param name="IsChild">Whether the owner is a kid.</param>
    /// <param name="Species">Species of the pet.</param>
    sealed record OwnerWithPet(CharacterId Owner, Appearance Appearance, bool IsChild, CharacterId Pet, string Species);

    public static IReadOnlyList<(CharacterId Owner, CharacterId Pet)> Pairs { get; } =
        [.. ownersWithPets.Select(static pair => (pair.Owner, pair.Pet))];

    public static bool IsPet(CharacterId id) => Array.Exists(ownersWithPets, pair => pair.Pet == id);

    public static bool IsPetOwnerAKid(CharacterId id) => Array.Exists(ownersWithPets, pair => pair.Owner == id && pair.IsChild);

    public static (CharacterId Owner, CharacterId Pet) GetChildPetPairSequentially()
    {
        if (sequentialIndex < 0) sequentialIndex = GameRandom.Range(0, Pairs.Count);
        var pair = Pairs[sequentialIndex];
        sequentialIndex = (sequentialIndex + 1) % Pairs.Count;
        return pair;
    }

    public static Appearance GetAppearance(CharacterId owner) => ownersWithPets.First(pair => pair.Owner == owner).Appearance;

    public static string GetSpecies(CharacterId pet) => ownersWithPets.First(pair => pair.Pet == pet).Species;
}
