using Mobbi.Paths;

namespace Mobbi.SummerAdventure;

/// <summary>State of a conga dancer that rides down the leaf slide.</summary>
sealed class FollowPathSlidingState(WayPath path, Action doOnComplete) : SlideAlongPathState(path, duration: .95f, doOnComplete);
