namespace Quillmark.UI;

/// <summary>Case-insensitive autocompletion for debug console commands.</summary>
static class CommandCompletion
{
    /// <summary>Returns all commands that begin with the given text, or an empty list if the text is empty.</summary>
    public static List<string> FindMatches(IEnumerable<string> commands, string text)
    {
        if (text == "") return [];
        return [.. commands.Where(command => command.StartsWith(text, StringComparison.OrdinalIgnoreCase))];
    }

    /// <summary>Returns the longest common prefix of the commands, in the letter case of the first one.</summary>
    public static string FindCommonPrefix(List<string> commands)
    {
        if (commands.Count == 0) return "";
        int length = commands[0].Length;
        foreach (string command in commands)
        {
            while (!command.StartsWith(commands[0][..length], StringComparison.OrdinalIgnoreCase)) length--;
        }
        return commands[0][..length];
    }
}
