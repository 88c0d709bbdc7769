using Mobbi.Paths;

namespace Mobbi.SummerAdventure;

/// <summary>State in which the conga dancer slides down the large leaf.</summary>
sealed class FollowPathSlidingState(WayPath path, Action doOnComplete) : SlideAlongPathState(path, duration: .95f, doOnComplete);
