namespace Toybox.Toys.Animals;

/// <summary>Finds an animal in the catalogue by name. Ignores case, word order and plurals, and also accepts common synonyms.</summary>
public static class AnimalNames
{
    // Further names of each animal, and names of animals that this one plays because it is similar.
    static readonly Dictionary<string, string[]> synonyms = new()
    {
        ["puppy"] = ["baby dog"],
        ["kitten"] = ["baby cat"],
        ["calf"] = ["baby cow"],
        ["piglet"] = ["baby pig"],
        ["lamb"] = ["baby sheep"],
        ["foal"] = ["baby horse"],
        ["chick"] = ["baby hen"],
        ["duckling"] = ["baby duck"],
        ["fawn"] = ["baby deer"],
        ["lion cub"] = ["baby lion"],
        ["penguin chick"] = ["baby penguin"],
        ["polar bear cub"] = ["baby polar bear"],
        ["whale calf"] = ["baby whale"],
        ["baby dinosaur"] = ["baby t-rex", "baby dino"],
        ["hen"] = ["chicken"],
        ["rooster"] = ["cockerel"],
        ["cow"] = ["bull"],
        ["pig"] = ["boar"],
        ["sheep"] = ["ram"],
        ["donkey"] = ["mule"],
        ["llama"] = ["alpaca", "lhama"],
        ["goose"] = ["swan"],
        ["horse"] = ["mare", "stallion"],
        ["pug"] = ["pug dog"],
        ["white pug"] = ["white pug dog"],
        ["dog"] = ["hound"],
        ["assistance dog"] = ["guide dog", "assist dog"],
        ["tabby"] = ["ginger cat"],
        ["rabbit"] = ["bunny", "hare"],
        ["mouse"] = ["rat", "mice"],
        ["budgie"] = ["bird", "yellow bird", "parakeet", "canary"],
        ["parrot"] = ["macaw"],
        ["deer"] = ["stag", "doe"],
        ["moose"] = ["elk"],
        ["frog"] = ["toad"],
        ["raccoon"] = ["racoon"],
        ["crow"] = ["raven"],
        ["robin"] = ["sparrow", "pigeon"],
        ["wolf"] = ["husky"],
        ["jaguar"] = ["leopard", "cheetah"],
        ["black cat"] = ["panther"],
        ["gorilla"] = ["ape"],
        ["monkey"] = ["chimp", "chimpanzee"],
        ["hippo"] = ["hippopotamus"],
        ["rhino"] = ["rhinoceros"],
        ["crocodile"] = ["alligator", "croc"],
        ["chameleon"] = ["lizard"],
        ["ostrich"] = ["emu"],
        ["fish"] = ["goldfish"],
        ["clownfish"] = ["clown fish"],
        ["blue fish"] = ["tropical fish"],
        ["pufferfish"] = ["puffer fish"],
        ["orca"] = ["killer whale"],
        ["ray"] = ["manta", "stingray"],
        ["octopus"] = ["squid"],
        ["crab"] = ["lobster"],
        ["starfish"] = ["star fish"],
        ["seahorse"] = ["sea horse"],
        ["jellyfish"] = ["jelly fish"],
        ["turtle"] = ["sea turtle"],
        ["seagull"] = ["gull"],
        ["seal"] = ["sea lion"],
        ["bee"] = ["bumblebee", "bumble bee", "wasp"],
        ["ladybird"] = ["ladybug", "lady bug", "beetle"],
        ["butterfly"] = ["moth"],
        ["firefly"] = ["fire fly"],
        ["snail"] = ["slug"],
        ["t-rex"] = ["tyrannosaurus", "trex", "dinosaur", "dino", "raptor"],
        ["longneck"] = ["brachiosaurus", "brontosaurus", "diplodocus", "long neck"],
        ["pterosaur"] = ["pterodactyl", "pteranodon"],
        ["teddy"] = ["teddy bear"],
        ["unicorn"] = ["pegasus"],
        ["yeti"] = ["monster"],
        ["alien"] = ["martian"],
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
        foreach (var (name, otherNames) in synonyms)
            foreach (string otherName in otherNames) index.TryAdd(CreateKey(SplitWords(otherName)), name);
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
