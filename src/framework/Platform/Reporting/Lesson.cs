namespace Mobbi;

/// <summary>What the player learns in a sub-scene, as shown to parents.</summary>
/// <param name="NameKey">Translation key of the sub-scene's name, such as "Farm/SS_header". Also the key for storing the play time.</param>
/// <param name="GoalKey">Translation key of the skill that the player practises.</param>
public sealed record Lesson(string NameKey, string GoalKey)
{
    /// <summary>Translation key of the title of the activity (mini-game) with this lesson.</summary>
    public string ActivityTitle => $"{NameKey.Split('/')[0]}/activity_title";
}
