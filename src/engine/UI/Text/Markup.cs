namespace Toybox;

/// <summary>
/// Rich text with parsed formatting tags. Supports <c>&lt;b&gt;</c> and <c>&lt;color=#rrggbb&gt;</c> with their closing tags. Unknown tags
/// remain part of the text.
/// </summary>
sealed class Markup
{
    readonly List<RgbaColour> openColours = [];
    int boldDepth;

    /// <summary>Character of the text without its tags.</summary>
    /// <param name="SourceIndex">Index in the original text, including tags.</param>
    /// <param name="Colour">Colour from a tag, or null for the default colour of the text.</param>
    public readonly record struct Character(char Value, int SourceIndex, bool IsBold, RgbaColour? Colour);

    public List<Character> Characters { get; } = [];

    public Markup(string text, bool hasTags, bool isBold)
    {
        boldDepth = isBold ? 1 : 0;
        int index = 0;
        while (index < text.Length)
        {
            if (hasTags && TryApplyTagAt(text, index, out int tagEnd))
            {
                index = tagEnd;
                continue;
            }
            if (text[index] != '\r') Characters.Add(new(text[index], index, boldDepth > 0, CurrentColour));
            index++;
        }
    }

    RgbaColour? CurrentColour => openColours.Count > 0 ? openColours[^1] : null;

    /// <summary>Applies the tag that starts at an index. Returns false if there is none, or if it is unknown.</summary>
    /// <param name="end">Index of the first character after the tag.</param>
    bool TryApplyTagAt(string text, int start, out int end)
    {
        int closingBracket = text[start] == '<' ? text.IndexOf('>', start) : -1;
        end = closingBracket + 1;
        return closingBracket > 0 && TryApplyTag(text.AsSpan((start + 1)..closingBracket));
    }

    /// <summary>Applies a tag to the following characters. Returns false if the tag is unknown.</summary>
    bool TryApplyTag(ReadOnlySpan<char> tag)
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
                if (openColours.Count > 0) openColours.RemoveAt(openColours.Count - 1);
                return true;
        }
        const string ColourTag = "color=";
        if (!tag.StartsWith(ColourTag) || HtmlColour.Parse(tag[ColourTag.Length..].Trim('"')) is not { } colour) return false;
        openColours.Add(colour);
        return true;
    }
}
