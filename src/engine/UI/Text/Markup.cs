namespace Toybox;

/// <summary>
/// Takes <c>&lt;b&gt;</c> and <c>&lt;color=#rrggbb&gt;</c> with their closing tags out of a text. Whatever else stands in angle brackets is
/// text.
/// </summary>
sealed class Markup
{
    readonly List<Tint> colours = [];
    int boldDepth;

    public List<char> Characters { get; } = [];

    /// <summary>For each character where it stands in the text with tags.</summary>
    public List<int> Sources { get; } = [];

    public List<bool> Bold { get; } = [];

    /// <summary>None is the colour of the whole text.</summary>
    public List<Tint?> Colours { get; } = [];

    public Markup(string text, bool hasTags, bool isBold)
    {
        boldDepth = isBold ? 1 : 0;
        for (int i = 0; i < text.Length; i++)
        {
            if (hasTags && text[i] == '<' && text.IndexOf('>', i) is > 0 and var end && Take(text.AsSpan(i + 1, end - i - 1)))
            {
                i = end;
                continue;
            }
            if (text[i] == '\r') continue;
            Characters.Add(text[i]);
            Sources.Add(i);
            Bold.Add(boldDepth > 0);
            Colours.Add(colours.Count > 0 ? colours[^1] : null);
        }
    }

    bool Take(ReadOnlySpan<char> tag)
    {
        switch (tag)
        {
            case "b":
                boldDepth++;
                return true;

            case "/b":
                boldDepth = Math.Max(boldDepth - 1, 0);
                return true;

            case "/color":
                if (colours.Count > 0) colours.RemoveAt(colours.Count - 1);
                return true;
        }
        if (!tag.StartsWith("color=") || HtmlColour.Read(tag[6..].Trim('"')) is not { } colour) return false;
        colours.Add(colour);
        return true;
    }
}
