namespace Mobbi;

/// <summary>What parents are told about a place.</summary>
/// <param name="Place">The term of its name, such as "Farm/SS_header". Play time is stored under it.</param>
/// <param name="Goal">The term of what children practise there: one of the learning labels.</param>
public sealed record Lesson(string Place, string Goal)
{
    /// <summary>The term of its activity's title.</summary>
    public string ActivityTitle => $"{Place.Split('/')[0]}/activity_title";
}
