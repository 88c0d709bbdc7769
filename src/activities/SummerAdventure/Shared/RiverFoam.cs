namespace Mobbi.SummerAdventure;

/// <summary>Streaks of foam that drift with the current of a river.</summary>
sealed class RiverFoam : Component
{
    /// <summary>Drift speed along the x axis, in units per second.</summary>
    public float speed = .75f;

    /// <summary>Half the length of the river, in units. Foam that drifts beyond it wraps around to the other end.</summary>
    public float halfLength = 12;

    protected override void OnUpdate()
    {
        var streaks = Transform.Children;
        for (int i = 0; i < streaks.Count; i++)
        {
            var streak = streaks[i];
            var position = streak.LocalPosition.Add(x: speed * Time.Delta);
            if (position.X > halfLength) position.X -= 2 * halfLength;
            streak.LocalPosition = position;
        }
    }
}
