namespace Mobbi.SummerAdventure;

/// <summary>Component for streaks of foam that drift with the current of a river.</summary>
sealed class RiverFoam : Component
{
    /// <summary>Speed of the foam along the x axis, in units per second.</summary>
    public float speed = .75f;

    /// <summary>Distance from the centre at which a streak of foam wraps around to the other end of the river, in units.</summary>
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
