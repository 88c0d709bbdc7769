using System.Text.RegularExpressions;

namespace Mobbi.UI;

/// <summary>Asset paths of the icons for learning goals.</summary>
static partial class LearningGoalIconPath
{
    /// <summary>Returns the asset path of a learning goal's icon, or an empty string if the value is undefined.</summary>
    /// <param name="prefix">Start of the path, before the name of the learning goal.</param>
    public static string GetPath<T>(string prefix, T goal) where T : struct, Enum
    {
        if (!Enum.IsDefined(goal)) return "";
        // The path contains the goal's name in separate words. "Curioisity" is misspelt in the names of the assets.
        string words = Capital().Replace(goal.ToString(), " $0").Replace("Art And Music", "Art and Music");
        return prefix + (goal is LearningGoal ? words : words.Replace("Curiosity", "Curioisity"));
    }

    [GeneratedRegex("(?<!^)[A-Z]")]
    private static partial Regex Capital();
}
