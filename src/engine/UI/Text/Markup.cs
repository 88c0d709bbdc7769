namespace Toybox;

/// <summary>
/// Text with parsed formatting tags. Supports <c>&lt;b&gt;</c> and <c>&lt;color=#rrggbb&gt;</c> with their closing tags. Unknown tags
/// remain part of the text.
/// </summary>
sealed class Markup
{
    readonly List<RgbaColour> colours = [];
    int boldDepth;

    /// <summary>Characters of the text without its tags.</summary>
    public List<char> Characters { get; } = [];

    /// <summary>Index of each character in the original text, including tags.</summary>
    public List<int> Sources { get; } = [];

    /// <summary>Whether each character is bold.</summary>
    public List<bool> Bold { get; } = [];

    /// <summary>Colour of each character, or null for the default colour of the text.</summary>
    public List<RgbaColour?> Colours { get; } = [];

    public Markup(string text, bool hasTags, bool isBold)
    {
        boldDepth = isBold ? 1 : 0;
        for (int i = 0; i < text.Length; i++)
        {
            if (hasTags && text[i] == '<')
            {
                int tagEnd = text.IndexOf('>', i);
                if (tagEnd > 0 && ApplyTag(text.AsSpan(i + 1, tagEnd - i - 1)))
                {
                    i = tagEnd;
                    continue;
                }
            }
            if (text[i] == '\r') continue;
            Characters.Add(text[i]);
            Sources.Add(i);
            Bold.Add(boldDepth > 0);
            Colours.Add(colours.Count > 0 ? colours[^1] : null);
        }
    }

    /// <summary>Applies a tag to the following characters. Returns false if the tag is unknown.</summary>
    bool ApplyTag(ReadOnlySpan<char> tag)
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
        if (!tag.StartsWith("color=") || HtmlColour.Parse(tag[6..].Trim('"')) is not { } colour) return false;
        colours.Add(colour);
        return true;
    }
}
