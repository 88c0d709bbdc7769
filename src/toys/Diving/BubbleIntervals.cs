namespace Toybox.Toys.Diving;

/// <summary>Intervals between a diver's bubble sounds, in seconds.</summary>
/// <param name="FastDrag">Interval while the player drags the diver quickly.</param>
/// <param name="SlowDrag">Interval while the player drags the diver slowly.</param>
/// <param name="Swimming">Interval while the diver swims on its own.</param>
public readonly record struct BubbleIntervals(float FastDrag, float SlowDrag, float Swimming);
