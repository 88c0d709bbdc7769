using System.Collections.Concurrent;

namespace Toybox;

/// <summary>Finds what somebody probably meant: names are compared word by word, by their stems and by what means the same.</summary>
public static class FuzzyMatcher
{
    /// <summary>Below this, two names have nothing to do with each other.</summary>
    public const float Threshold = .3f;

    static readonly string[] ignoredWords =
        ["a", "and", "ani", "anim", "animation", "cs", "do", "in", "is", "of", "on", "state", "the", "to", "trigger"];

    static readonly string[] postures = ["sit", "stand", "swim", "walk", "hang", "idl", "hold", "right", "left", "hand"];

    // Stems, as Stem makes them. A word may be in several rows.
    static readonly string[][] synonyms =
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

    static readonly ConcurrentDictionary<string, string[]> wordCache = [];

    /// <summary>The nearest of several, and how near it is: 1 is the same.</summary>
    public static (int Index, float Nearness) Best(string name, int count, Func<int, string> nameAt)
    {
        int best = -1;
        float nearness = 0f;
        for (int i = 0; i < count; i++)
            if (Compare(name, nameAt(i)) is var near && near > nearness)
            {
                best = i;
                nearness = near;
            }
        return (best, nearness);
    }

    public static float Compare(string asked, string other)
    {
        if (string.Equals(asked, other, StringComparison.OrdinalIgnoreCase)) return 1;
        string[] some = Words(asked);
        string[] others = Words(other);
        if (some.Length == 0 || others.Length == 0) return 0;
        float found = 0, all = 0;
        foreach (string word in some)
        {
            found += Weight(word) * others.Max(that => Match(word, that));
            all += Weight(word);
        }
        // What was asked for counts more than what the other one also says.
        foreach (string extra in others)
            if (some.All(word => Match(word, extra) == 0)) all += .3f * Weight(extra);
        return found / all;
    }

    // What somebody does says more than how he sits or stands meanwhile.
    static float Weight(string word) => Array.IndexOf(postures, word) >= 0 ? .5f : 1;

    static float Match(string word, string other)
    {
        if (word == other) return .98f;
        if (Array.Exists(synonyms, group => Array.IndexOf(group, word) >= 0 && Array.IndexOf(group, other) >= 0)) return .8f;
        int same = 0;
        while (same < word.Length && same < other.Length && word[same] == other[same]) same++;
        float progress = same / (float)Math.Max(word.Length, other.Length);
        return same >= 3 && progress >= .6f ? progress * .9f : 0;
    }

    static string[] Words(string name) => wordCache.GetOrAdd(name, static name =>
    {
        var words = new List<string>();
        int from = 0;
        for (int i = 1; i <= name.Length; i++)
        {
            bool goesOn = i < name.Length && char.IsLetter(name[i]) && char.IsLetter(name[i - 1]);
            if (goesOn && !(char.IsUpper(name[i]) && char.IsLower(name[i - 1]))) continue;
            string word = name[from..i].Trim('_', '-', ' ').ToLowerInvariant();
            if (word.Length > 0 && char.IsLetter(word[0]) && Array.IndexOf(ignoredWords, word) < 0) words.Add(Stem(word));
            from = i;
        }
        return [.. words];
    });

    static string Stem(string word)
    {
        foreach (string end in (ReadOnlySpan<string>)["ing", "ed", "es", "s", "e"])
        {
            if (word.Length < end.Length + 3 || !word.EndsWith(end, StringComparison.Ordinal)) continue;
            word = word[..^end.Length];
            // Hopping is hop, but falling is fall.
            if (word.Length > 3 && word[^1] == word[^2] && word[^1] is not ('l' or 's')) word = word[..^1];
            break;
        }
        return word;
    }
}
