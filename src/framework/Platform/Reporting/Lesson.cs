namespace Mobbi;

/// <summary>Learning goal of a sub-scene, which is shown to the parents.</summary>
/// <param name="Place">Text term of the sub-scene's name, such as "Farm/SS_header". Play time is stored under it.</param>
/// <param name="Goal">Text term of the skill that children practise there.</param>
public sealed record Lesson(string Place, string Goal)
{
    /// <summary>Text term of the activity's title.</summary>
    public string ActivityTitle => $"{Place.Split('/')[0]}/activity_title";
}
