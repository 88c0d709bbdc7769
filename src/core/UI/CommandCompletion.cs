namespace Quillmark.UI;

/// <summary>Completes partly typed console commands. Ignores case.</summary>
static class CommandCompletion
{
    /// <summary>Returns all commands that begin with a text. Returns none if the text is empty.</summary>
    public static List<string> FindMatches(IEnumerable<string> commands, string text)
    {
        if (text == "") return [];
        return [.. commands.Where(command => command.StartsWith(text, StringComparison.OrdinalIgnoreCase))];
    }

    /// <summary>Returns the longest common prefix of several commands. The result has the case of the first one.</summary>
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
