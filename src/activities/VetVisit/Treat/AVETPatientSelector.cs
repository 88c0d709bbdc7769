namespace Mobbi.AtTheVet;

/// <summary>Selects the patients for the vet's treatment room. The first one is random, and the others follow in a fixed order.</summary>
static class AVETPatientSelector
{
    static readonly (CharacterId Parent, CharacterId Child)[] parentChildPairs =
    [
        (CharacterId.Tamsa, CharacterId.Panda), (CharacterId.Tobrin, CharacterId.Cat), (CharacterId.Dulva, CharacterId.Pug),
        (CharacterId.Rulla, CharacterId.Dog), (CharacterId.Bexter, CharacterId.Sloth), (CharacterId.Bexter, CharacterId.Llama),
        (CharacterId.Rulla, CharacterId.Duck), (CharacterId.Tobrin, CharacterId.BlackCat), (CharacterId.Tamsa, CharacterId.Rabbit),
        (CharacterId.Dulva, CharacterId.Parrot), (CharacterId.Rulla, CharacterId.Bird),
    ];

    /// <summary>Index of the next patient in <see cref="parentChildPairs"/>.</summary>
    static int pairIndex;

    public enum CharacterId
    {
        None, Tamsa, Wennet, Rulla, Dulva, Tobrin, Bexter, Cat, Pug, Dog, Sloth, BlackCat, Llama, Duck, Parrot, Rabbit, Panda, Bird,
    }

    public static IEnumerable<CharacterId> Pets => parentChildPairs.Select(static pair => pair.Child);

    /// <summary>
    /// Selects a random pet as the next patient, and returns it. Called before the player enters the treatment room, so that the pet's
    /// pictures can be rendered in advance.
    /// </summary>
    public static CharacterId SelectRandomPet()
    {
        pairIndex = GameRandom.Range(0, parentChildPairs.Length);
        return parentChildPairs[pairIndex].Child;
    }

    public static (CharacterId Parent, CharacterId Child) GetNext()
    {
        var pair = parentChildPairs[pairIndex];
        pairIndex = (pairIndex + 1) % parentChildPairs.Length;
        return pair;
    }

    public static string GetSpecies(CharacterId pet) => pet switch
    {
        CharacterId.Cat => "kitten",
        CharacterId.Pug => "pug",
        CharacterId.Dog => "white pug",
        CharacterId.Sloth => "sloth",
        CharacterId.BlackCat => "black cat",
        CharacterId.Llama => "llama",
        CharacterId.Duck => "duck",
        CharacterId.Parrot => "toucan",
        CharacterId.Rabbit => "rabbit",
        CharacterId.Panda => "panda",
        CharacterId.Bird => "budgie",
        _ => throw new ArgumentOutOfRangeException(nameof(pet)),
    };
}
