namespace Mobbi.SummerAdventure;

/// <summary>Streaks of foam that drift with the current.</summary>
sealed class RiverFoam : Component
{
    /// <summary>Speed along x, in units per second.</summary>
    public float speed = .75f;

    /// <summary>Distance from the centre at which a streak leaves the river and reappears on the other side, in units.</summary>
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
