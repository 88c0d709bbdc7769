using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>One line of the recipe book.</summary>
/// <param name="Words">
/// Which names it serves: any of the words between spaces; a plus joins words that must all be there, a minus before a
/// word forbids it.
/// </param>
/// <param name="Loudness">In LUFS, so that a cheer stands above a click whatever either is made of.</param>
/// <param name="BeastsFirst">An animal in the name answers with its own voice instead.</param>
public sealed record Recipe(string Words, double Loudness, Func<SoundName, Audio> Make, bool BeastsFirst = false)
{
    readonly string[][] choices = Words.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(choice => choice.Split('+')).ToArray();

    public string Title => $"{Make.Method.DeclaringType!.Name}.{Make.Method.Name}";

    public bool IsPlace => Make.Method.DeclaringType == typeof(Places);

    public bool IsVoice => Make.Method.DeclaringType == typeof(People);

    public bool Serves(SoundName name)
    {
        foreach (string[] words in choices)
            if (Fit(words, name)) return true;
        return false;
    }

    static bool Fit(string[] words, SoundName name)
    {
        foreach (string word in words)
            if (word[0] == '-' ? name.Has(word[1..]) : !name.Has(word)) return false;
        return true;
    }
}
