namespace Toybox.Playthroughs;

/// <summary>Result of the search for a screen position at which the player can touch or reach a target.</summary>
/// <param name="Position">Screen position in pixels, if there is no obstacle.</param>
/// <param name="Obstacle">Reason why the target cannot be touched, or null if it can.</param>
readonly record struct TouchPoint(Vector2 Position, string? Obstacle = null)
{
    public bool IsFree => Obstacle is null;

    public static implicit operator TouchPoint(string obstacle) => new(default, obstacle);
}
