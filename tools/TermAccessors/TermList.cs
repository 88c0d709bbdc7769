namespace Toybox.TermAccessors;

/// <summary>Parser for the list of localisation terms. The first lines of the list describe its format.</summary>
static class TermList
{
    static readonly char[] marks = ['!', '~', '='];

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
            else if (section == "[play sets]") categories.Add(ReadPlaySet(words));
            else if (section == "[puzzles]") categories.AddRange(words.Select(ReadPuzzle));
            else
            {
                if (words[0].EndsWith(":", StringComparison.Ordinal)) categories.Add(new(words[0].TrimEnd(':')));
                bool isSpoken = section == "[spoken by the app itself]";
                foreach (string word in words)
                    if (!word.EndsWith(":", StringComparison.Ordinal)) Add(categories[categories.Count - 1], word, isSpoken);
            }
        }
        return [.. categories.OrderBy(category => category.Name, StringComparer.OrdinalIgnoreCase)];
    }

    static void Add(Category category, string marked, bool isSpoken = false)
    {
        string term = marked.TrimStart(marks);
        string mark = marked.Substring(0, marked.Length - term.Length);
        bool isAlone = mark.Contains("=");
        category.Terms.Add(new(isAlone ? term : $"{category.Name}/{term}", term.Replace('-', '_'), mark.Contains("!"),
            isAlone || isSpoken && !mark.Contains("~")));
    }

    static Category ReadPlaySet(string[] words)
    {
        var (set, mark) = ReadHeading(words[0]);
        bool hasCounts = words[1] == "counts";
        string labelNumbers = words[2].Trim('-');
        bool hasDescriptions = words[3] == "told";
        var scenes = words.Skip(4);
        if (hasCounts) AddAll(set, "", "num_packs", "num_scenes");
        AddAll(set, mark, aboutTerms);
        foreach (char number in labelNumbers) Add(set, $"mobbi_playsets_label_{number}");
        foreach (string scene in scenes)
            if (scene[0] == '+') Add(set, (scene.EndsWith("_header", StringComparison.Ordinal) ? mark : "") + scene.Substring(1));
            else
            {
                Add(set, $"{mark}{scene}_header");
                if (hasDescriptions) Add(set, $"{scene}_desc_1");
                AddAll(set, "", $"{scene}_family_play_1", $"{scene}_learning_goal");
            }
        return set;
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
