namespace Toybox;

/// <summary>Splits text into paragraphs at line breaks.</summary>
static class Paragraphs
{
    /// <summary>Returns the start and end index of each paragraph, excluding the line break. There is always at least one.</summary>
    public static IEnumerable<(int Start, int End)> Find(char[] characters)
    {
        int start = 0;
        while (start <= characters.Length)
        {
            int lineBreak = Array.IndexOf(characters, '\n', start);
            int end = lineBreak < 0 ? characters.Length : lineBreak;
            yield return (start, end);
            start = end + 1;
        }
    }
}
