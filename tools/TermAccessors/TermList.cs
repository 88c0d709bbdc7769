namespace Toybox.TermAccessors;

/// <summary>Parser for the list of localisation terms. The first lines of the list describe its format.</summary>
static class TermList
{
    // Prefixes that mark terms and play sets, as explained in the first lines of the list.
    const string OnScreenMark = "!";
    const string NoAccessorMark = "~";
    const string NoCategoryMark = "=";

    static readonly char[] marks = [OnScreenMark[0], NoAccessorMark[0], NoCategoryMark[0]];

    static readonly string[] aboutTerms = ["activity_1-liner", "activity_description", "activity_title"];

    /// <summary>Parses the list of terms. Returns all categories in alphabetical order, ignoring case.</summary>
    public static List<Category> Read(string text)
    {
        var categories = new List<Category>();
        string section = "";
        foreach (string line in text.Split('\n'))
        {
            string[] words = line.Split([' ', '\r'], StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0][0] == '#') continue;
            if (words[0][0] == '[') section = line.Trim();
            else AddLine(section, words, categories);
        }
        return [.. categories.OrderBy(category => category.Name, StringComparer.OrdinalIgnoreCase)];
    }

    static void AddLine(string section, string[] words, List<Category> categories)
    {
        switch (section)
        {
            case "[play sets]":
                categories.Add(ReadPlaySet(new(words)));
                break;
            case "[puzzles]":
                categories.AddRange(words.Select(ReadPuzzle));
                break;
            default:
                AddTerms(words, categories, isSpoken: section == "[spoken by the app itself]");
                break;
        }
    }

    // Adds terms to the last category, or to a new one if the line begins with the name of a category.
    static void AddTerms(string[] words, List<Category> categories, bool isSpoken)
    {
        if (IsCategoryName(words[0])) categories.Add(new(words[0].TrimEnd(':')));
        var category = categories[categories.Count - 1];
        foreach (string word in words)
            if (!IsCategoryName(word)) Add(category, word, isSpoken);

        static bool IsCategoryName(string word) => word.EndsWith(":", StringComparison.Ordinal);
    }

    static void Add(Category category, string markedTerm, bool isSpoken = false)
    {
        string term = markedTerm.TrimStart(marks);
        string termMarks = markedTerm.Substring(0, markedTerm.Length - term.Length);
        bool hasCategory = !termMarks.Contains(NoCategoryMark);
        string key = hasCategory ? $"{category.Name}/{term}" : term;
        bool hasAccessor = !hasCategory || isSpoken && !termMarks.Contains(NoAccessorMark);
        category.Terms.Add(new(key, name: term.Replace('-', '_'), isOnScreen: termMarks.Contains(OnScreenMark), isSpoken: hasAccessor));
    }

    static Category ReadPlaySet(PlaySetLine line)
    {
        var (set, mark) = ReadHeading(line.MarkedName);
        if (line.HasCounts) AddAll(set, "", "num_packs", "num_scenes");
        AddAll(set, mark, aboutTerms);
        foreach (char number in line.LabelNumbers) Add(set, $"mobbi_playsets_label_{number}");
        foreach (string scene in line.Scenes)
        {
            bool isSingleTerm = scene[0] == '+';
            if (isSingleTerm) AddSingleTerm(set, mark, scene.Substring(1));
            else AddScene(set, mark, scene, line.HasDescriptions);
        }
        return set;
    }

    static void AddSingleTerm(Category set, string headerMark, string term)
    {
        bool isHeader = term.EndsWith("_header", StringComparison.Ordinal);
        Add(set, isHeader ? headerMark + term : term);
    }

    static void AddScene(Category set, string headerMark, string scene, bool hasDescription)
    {
        Add(set, $"{headerMark}{scene}_header");
        if (hasDescription) Add(set, $"{scene}_desc_1");
        AddAll(set, "", $"{scene}_family_play_1", $"{scene}_learning_goal");
    }

    static Category ReadPuzzle(string word)
    {
        var (puzzle, mark) = ReadHeading(word);
        AddAll(puzzle, "", "num_packs", "num_scenes");
        AddAll(puzzle, mark, aboutTerms);
        AddAll(puzzle, "", "brick_puzzles_desc_1", "brick_puzzles_family_play_1", "brick_puzzles_learning_goal");
        Add(puzzle, $"{mark}brick_puzzles_header");
        return puzzle;
    }

    static (Category Category, string Mark) ReadHeading(string marked)
    {
        string name = marked.TrimStart(marks);
        return (new(name), marked.Substring(0, marked.Length - name.Length));
    }

    static void AddAll(Category category, string mark, params string[] terms)
    {
        foreach (string term in terms) Add(category, mark + term);
    }
}
