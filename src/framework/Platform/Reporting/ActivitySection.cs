namespace Mobbi;

/// <summary>A part of an activity, as parents read about it.</summary>
public struct ActivitySection
{
    /// <summary>A term. Play time is stored under it too.</summary>
    public string title;

    public string learningGoal;

    /// <summary>Whole minutes that the child has spent there.</summary>
    public float time;
}
