namespace Toybox;

/// <summary>
/// Text with parsed formatting tags. Supports <c>&lt;b&gt;</c> and <c>&lt;color=#rrggbb&gt;</c> with their closing tags. Unknown tags
/// remain part of the text.
/// </summary>
sealed class Markup
{
    readonly List<RgbaColour> openColours = [];
    int boldDepth;

    /// <summary>Character of the text without its tags.</summary>
    /// <param name="SourceIndex">Index in the original text, including tags.</param>
    /// <param name="Colour">Null for the default colour of the text.</param>
    public readonly record struct Character(char Value, int SourceIndex, bool IsBold, RgbaColour? Colour);

    public List<Character> Characters { get; } = [];

    public Markup(string text, bool hasTags, bool isBold)
    {
        boldDepth = isBold ? 1 : 0;
        for (int i = 0; i < text.Length; i++)
        {
            if (hasTags && TryApplyTagAt(text, i, out int tagEnd)) i = tagEnd;
            else if (text[i] != '\r') Characters.Add(new(text[i], i, boldDepth > 0, CurrentColour));
        }
    }

    RgbaColour? CurrentColour => openColours.Count > 0 ? openColours[^1] : null;

    /// <summary>Applies the tag that starts at an index, if there is any. Returns false for an unknown tag.</summary>
    /// <param name="end">Index of the last character of the tag.</param>
    bool TryApplyTagAt(string text, int start, out int end)
    {
        end = text[start] == '<' ? text.IndexOf('>', start) : -1;
        return end > 0 && TryApplyTag(text.AsSpan((start + 1)..end));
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
