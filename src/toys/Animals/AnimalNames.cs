namespace Toybox.Toys.Animals;

/// <summary>Finds an animal in the catalogue by name. Ignores case, word order and plurals, and also accepts common synonyms.</summary>
public static class AnimalNames
{
    // Further names of the animals, and names of animals that a similar one plays.
    static readonly Dictionary<string, string> substitutes = new()
    {
        ["baby dog"] = "puppy", ["baby cat"] = "kitten", ["baby cow"] = "calf", ["baby pig"] = "piglet", ["baby sheep"] = "lamb",
        ["baby horse"] = "foal", ["baby hen"] = "chick", ["baby duck"] = "duckling", ["baby deer"] = "fawn", ["baby lion"] = "lion cub",
        ["baby penguin"] = "penguin chick",
        ["baby polar bear"] = "polar bear cub", ["baby whale"] = "whale calf", ["baby t-rex"] = "baby dinosaur",
        ["chicken"] = "hen", ["cockerel"] = "rooster", ["bull"] = "cow", ["boar"] = "pig", ["ram"] = "sheep", ["mule"] = "donkey",
        ["alpaca"] = "llama", ["lhama"] = "llama", ["swan"] = "goose", ["mare"] = "horse", ["stallion"] = "horse",
        ["pug dog"] = "pug", ["white pug dog"] = "white pug", ["hound"] = "dog", ["guide dog"] = "assistance dog",
        ["assist dog"] = "assistance dog",
        ["ginger cat"] = "tabby", ["bunny"] = "rabbit", ["hare"] = "rabbit", ["rat"] = "mouse", ["mice"] = "mouse", ["bird"] = "budgie",
        ["yellow bird"] = "budgie", ["parakeet"] = "budgie", ["canary"] = "budgie", ["macaw"] = "parrot",
        ["stag"] = "deer", ["doe"] = "deer", ["elk"] = "moose", ["toad"] = "frog", ["racoon"] = "raccoon", ["raven"] = "crow",
        ["sparrow"] = "robin", ["pigeon"] = "robin", ["husky"] = "wolf",
        ["leopard"] = "jaguar", ["cheetah"] = "jaguar", ["panther"] = "black cat", ["ape"] = "gorilla", ["chimp"] = "monkey",
        ["chimpanzee"] = "monkey",
        ["hippopotamus"] = "hippo", ["rhinoceros"] = "rhino", ["alligator"] = "crocodile", ["croc"] = "crocodile", ["lizard"] = "chameleon",
        ["emu"] = "ostrich",
        ["goldfish"] = "fish", ["clown fish"] = "clownfish", ["tropical fish"] = "blue fish", ["puffer fish"] = "pufferfish",
        ["killer whale"] = "orca",
        ["manta"] = "ray", ["stingray"] = "ray", ["squid"] = "octopus", ["lobster"] = "crab", ["star fish"] = "starfish",
        ["sea horse"] = "seahorse", ["jelly fish"] = "jellyfish", ["sea turtle"] = "turtle", ["gull"] = "seagull", ["sea lion"] = "seal",
        ["bumblebee"] = "bee", ["bumble bee"] = "bee", ["wasp"] = "bee", ["ladybug"] = "ladybird", ["lady bug"] = "ladybird",
        ["moth"] = "butterfly", ["fire fly"] = "firefly", ["slug"] = "snail", ["beetle"] = "ladybird",
        ["tyrannosaurus"] = "t-rex", ["trex"] = "t-rex", ["dinosaur"] = "t-rex", ["dino"] = "t-rex", ["raptor"] = "t-rex",
        ["baby dino"] = "baby dinosaur",
        ["brachiosaurus"] = "longneck", ["brontosaurus"] = "longneck", ["diplodocus"] = "longneck", ["long neck"] = "longneck",
        ["pterodactyl"] = "pterosaur", ["pteranodon"] = "pterosaur",
        ["teddy bear"] = "teddy", ["pegasus"] = "unicorn", ["monster"] = "yeti", ["martian"] = "alien",
    };

    // Words that mean a young animal in a name such as "lion cub" or "giraffe calf".
    static readonly string[] youngWords = ["baby", "young", "little", "calf", "cub", "pup", "chick", "kid"];

    /// <summary>Prefix for the names of young animals that have no body plan of their own, such as "young giraffe".</summary>
    const string YoungPrefix = "young ";

    static readonly Dictionary<string, string> nameByKey = BuildIndex();

    /// <summary>
    /// Returns the name in the catalogue for any accepted name of an animal. For an unknown name, returns "teddy" and logs a warning.
    /// </summary>
    public static string Resolve(string name)
    {
        string[] words = SplitWords(name);
        if ((nameByKey.GetValueOrDefault(CreateKey(words)) ?? FindYoung(words) ?? FindLastKnownWord(words)) is { } known) return known;
        Log.Warning($"There is no animal called \"{name}\" yet: a teddy plays it.");
        return "teddy";
    }

    /// <summary>Returns the name of the adult animal for the name of a young one, such as "giraffe" for "young giraffe".</summary>
    internal static string GetAdult(string youngName) => youngName[YoungPrefix.Length..];

    /// <summary>Returns the name for the young of a known animal, or null if the words do not mean a young animal.</summary>
    static string? FindYoung(string[] words)
    {
        if (words.Length < 2 || !words.Any(youngWords.Contains)) return null;
        if (!nameByKey.TryGetValue(CreateKey(words.Except(youngWords)), out string? adult)) return null;
        return nameByKey.GetValueOrDefault(CreateKey(["baby", .. SplitWords(adult)]), YoungPrefix + adult);
    }

    static string? FindLastKnownWord(string[] words)
    {
        foreach (string word in words.Reverse())
            if (nameByKey.TryGetValue(word, out string? known)) return known;
        return null;
    }

    static Dictionary<string, string> BuildIndex()
    {
        var index = new Dictionary<string, string>();
        foreach (string name in AnimalCatalogue.Names) index[CreateKey(SplitWords(name))] = name;
        foreach (var (substitute, name) in substitutes) index.TryAdd(CreateKey(SplitWords(substitute)), name);
        return index;
    }

    // Creates the dictionary key for an animal's name. The key is the same for any order of the words.
    static string CreateKey(IEnumerable<string> words) => string.Join(' ', words.Order());

    /// <summary>Splits an animal's name into lower-case words in the singular: "PugDogs" and "pug dog" give the same words.</summary>
    static string[] SplitWords(string name)
    {
        var spaced = new System.Text.StringBuilder();
        foreach (char letter in name)
        {
            if (char.IsUpper(letter)) spaced.Append(' ');
            spaced.Append(char.IsLetter(letter) ? char.ToLowerInvariant(letter) : ' ');
        }
        return [.. spaced.ToString().Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(ToSingular)];
    }

    static string ToSingular(string word) => word switch
    {
        "mice" => "mouse",
        "geese" => "goose",
        _ when word.EndsWith("ies", StringComparison.Ordinal) => word[..^3] + "y",
        _ when word.EndsWith("ves", StringComparison.Ordinal) => word[..^3] + "f",
        _ when word.EndsWith("us", StringComparison.Ordinal) => word,
        _ when word.Length <= 3 || word[^1] != 's' => word,
        _ when word.EndsWith("xes", StringComparison.Ordinal) || word.EndsWith("uses", StringComparison.Ordinal) => word[..^2],
        _ => word[..^1],
    };
}
