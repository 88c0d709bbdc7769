namespace Toybox.Toys.Sounds;

/// <summary>
/// Query that matches sound names by keywords. Spaces separate alternatives. Keywords joined by a plus must all be in the name, and
/// keywords after a minus must not be in it. An asterisk is a wildcard. For example, "shuttle+-alarm horn*" matches names with "shuttle"
/// but without "alarm", and names with a word that starts with "horn".
/// </summary>
sealed class WordQuery(string text)
{
    readonly string[][] choices = [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(choice => choice.Split('+'))];

    public bool Matches(SoundName name)
    {
        foreach (string[] words in choices)
            if (MatchesAll(words, name)) return true;
        return false;
    }

    static bool MatchesAll(string[] words, SoundName name)
    {
        foreach (string word in words)
        {
            bool isExcluded = word[0] == '-';
            bool isInName = name.Has(isExcluded ? word[1..] : word);
            if (isInName == isExcluded) return false;
        }
        return true;
    }
}
