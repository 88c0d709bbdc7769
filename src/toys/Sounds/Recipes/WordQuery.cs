namespace Toybox.Toys.Sounds;

/// <summary>
/// Query for words in sound names. Alternatives are separated by spaces. Words that are joined by a plus must all be in the name. Words
/// after a minus must not be in it. An asterisk matches any letters. For example, "shuttle+-alarm horn*" matches the names with "shuttle"
/// but without "alarm", and the names with a word that starts with "horn".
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
