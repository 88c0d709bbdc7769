namespace Toybox;

/// <summary>Synonyms and word weights for the fuzzy matching of animation names.</summary>
static class NameVocabulary
{
    const float PostureWeight = .5f;

    /// <summary>
    /// Word stems for postures and sides. They count half as much as other words, since they say less about the movement.
    /// </summary>
    static readonly string[] postures = ["sit", "stand", "swim", "walk", "hang", "idl", "hold", "right", "left", "hand"];

    // Groups of synonyms, as word stems from WordStemmer. A word can be in several groups. Includes misspellings that occur in animation
    // names.
    static readonly string[][] synonymStems =
    [
        ["celebrat", "cheer", "danc", "disco", "happy", "party", "excit", "joy", "win", "impress", "encourag"],
        ["freak", "cower", "scream", "panic", "startl", "scar", "shock", "surpris", "supris"],
        ["fret", "cower", "worry", "sad", "nervous", "impatient", "cry", "shrug", "negativ"],
        ["laugh", "giggl", "tickl", "funny", "tap", "react", "click", "touch", "poke"],
        ["call", "bark", "roar", "moo", "sing", "talk", "quack", "laugh", "tickl", "tap", "react", "click", "touch"],
        ["eat", "bit", "munch", "chew", "feed", "lick", "belch"],
        ["drink", "sip", "slurp"],
        ["walk", "mov", "run", "skip"],
        ["hop", "jump", "leap", "bounc", "skat"],
        ["fly", "flap", "flight", "float", "levitat", "hover"],
        ["sleep", "asleep", "snor", "nap", "sleepy"],
        ["wak", "awak"],
        ["sit", "seat", "couch", "driv", "rid"],
        ["wav", "waiv", "greet", "hello", "hi", "signal", "invit", "throw", "toss"],
        ["idl", "stand", "wait", "rest", "reset", "look"],
        ["hang", "drag", "dangl"],
        ["swim", "paddl", "div"],
        ["splash", "burst"],
        ["open", "reveal", "unlock"],
        ["clos", "shut", "lock"],
        ["appear", "show", "display", "spawn", "surfac"],
        ["vanish", "disappear", "dissapear", "hid", "hidden", "shrink", "pop"],
        ["wobbl", "shak", "sway", "swing", "jiggl", "rattl", "rock", "sneez"],
        ["spin", "turn", "rotat", "twirl", "roll", "whirl", "revers"],
        ["puls", "glow", "prompt", "tap", "click", "react", "squeez", "hint", "incentiv", "squeak", "beat", "bump"],
        ["pick", "lift", "tak", "catch"],
        ["put", "plac", "drop"],
        ["land", "fall", "crash"],
        ["fart", "poop"],
        ["brush", "scrub", "wash", "rub", "clean", "sweep", "dig", "row", "push", "pull", "hammer", "fix", "pour", "stir", "climb"],
    ];

    /// <summary>Returns the weight of a word in name comparisons. Postures and sides count less than other words.</summary>
    /// <param name="word">Word stem.</param>
    public static float GetWeight(string word) => Array.IndexOf(postures, word) >= 0 ? PostureWeight : 1;

    /// <summary>Returns the similarity of two word stems, from 0 to 1.</summary>
    public static float GetSimilarity(string word, string other)
    {
        const float SameWord = .98f;
        const float Synonym = .8f;
        if (word == other) return SameWord;
        return AreSynonyms(word, other) ? Synonym : CompareBeginnings(word, other);
    }

    static bool AreSynonyms(string word, string other) =>
        Array.Exists(synonymStems, group => Array.IndexOf(group, word) >= 0 && Array.IndexOf(group, other) >= 0);

    // Returns the similarity of two words that begin with the same letters, or 0 if they have too few letters in common.
    static float CompareBeginnings(string word, string other)
    {
        const float SameBeginning = .9f;
        const int MinCommonLetters = 3;
        const float MinCommonFraction = .6f;
        int commonLetters = CountCommonLetters(word, other);
        float commonFraction = commonLetters / (float)Math.Max(word.Length, other.Length);
        bool isSimilar = commonLetters >= MinCommonLetters && commonFraction >= MinCommonFraction;
        return isSimilar ? commonFraction * SameBeginning : 0;
    }

    /// <summary>Returns the length of the common prefix of two words.</summary>
    static int CountCommonLetters(string word, string other)
    {
        int count = 0;
        while (count < word.Length && count < other.Length && word[count] == other[count]) count++;
        return count;
    }
}
