namespace Toybox.Toys.Sounds;

/// <summary>Symbol in a musical score: a note, chord, rest or hold. Its start and length are in beats.</summary>
readonly record struct ScoreSymbol(double Start, double Beats, string Text)
{
    public bool IsRest => Text == ".";

    /// <summary>Whether the symbol is a hold, which extends the previous note.</summary>
    public bool IsHold => Text == "-";

    /// <summary>
    /// Parses a bar into symbols of equal length. Symbols in brackets share the length of a single one. A hold is merged with the symbol
    /// before it, except at the start of the bar.
    /// </summary>
    public static List<ScoreSymbol> ParseBar(string bar, double start, double beats)
    {
        var symbols = new List<ScoreSymbol>();
        AddGroup(symbols, bar, start, beats);
        return symbols;
    }

    static void AddGroup(List<ScoreSymbol> symbols, string group, double start, double beats)
    {
        var words = SplitWords(group);
        double symbolBeats = beats / words.Count;
        foreach (var (i, word) in words.Index())
        {
            var symbol = new ScoreSymbol(start + i * symbolBeats, symbolBeats, word);
            if (word[0] == '(') AddGroup(symbols, word[1..^1], symbol.Start, symbol.Beats);
            else if (symbol.IsHold && symbols.Count > 0) symbols[^1] = symbols[^1].ExtendedBy(symbol.Beats);
            else symbols.Add(symbol);
        }
    }

    ScoreSymbol ExtendedBy(double beats) => this with { Beats = Beats + beats };

    // Splits the text at spaces, except within brackets.
    static List<string> SplitWords(string text)
    {
        var words = new List<string>();
        int depth = 0;
        foreach (string word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (depth > 0) words[^1] += " " + word;
            else words.Add(word);
            depth += word.Count(character => character == '(') - word.Count(character => character == ')');
        }
        return words;
    }
}
