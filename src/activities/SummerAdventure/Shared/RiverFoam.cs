namespace Mobbi.SummerAdventure;

/// <summary>Streaks of foam that show which way the water goes.</summary>
sealed class RiverFoam : Component
{
    /// <summary>Units a second, and units from its middle to where streaks begin again on the other side.⧉2</summary>
    public float speed = .75f;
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
