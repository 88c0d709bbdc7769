using System.Text.RegularExpressions;

namespace Mobbi.UI;

/// <summary>Where the picture of a learning goal lies.</summary>
static partial class GoalPicturePath
{
    /// <param name="prefix">Followed by the goal's name in words.</param>
    /// <returns>Empty for what is no goal.</returns>
    public static string Of<T>(string prefix, T goal) where T : struct, Enum
    {
        if (!Enum.IsDefined(goal)) return "";
        // Pictures are delivered under these names.
        string words = Capital().Replace(goal.ToString(), " $0").Replace("Art And Music", "Art and Music");
        return prefix + (goal is LearningGoal ? words : words.Replace("Curiosity", "Curioisity"));
    }

    [GeneratedRegex("(?<!^)[A-Z]")]
    private static partial Regex Capital();
}
