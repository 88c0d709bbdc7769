namespace Mobbi;

/// <summary>Learning goal of a sub-scene, as shown to parents.</summary>
/// <param name="NameKey">Translation key of the sub-scene's name, such as "Farm/SS_header". Also used to store the play time.</param>
/// <param name="GoalKey">Translation key of the skill that the player practises in the sub-scene.</param>
public sealed record Lesson(string NameKey, string GoalKey)
{
    /// <summary>Translation key of the activity's title.</summary>
    public string ActivityTitle => $"{NameKey.Split('/')[0]}/activity_title";
}
