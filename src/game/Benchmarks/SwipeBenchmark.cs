using System.Diagnostics;
using Mobbi;

namespace Toybox.Game;

/// <summary>Benchmark for swiping between sub-scenes. Prints the longest frame time of each swipe.</summary>
static class SwipeBenchmark
{
    const int FramesAfterSwipe = 120;

    public static void Run(TransitionSystem transitions, Action draw)
    {
        for (int i = 0; i < transitions.SceneCount; i++)
        {
            double longestFrame = MeasureLongestFrame(transitions, draw);
            BenchmarkTable.PrintSwipe(transitions.sceneNames[transitions.currentTransitionIndex], longestFrame);
        }
    }

    // Returns the longest frame time of a swipe in milliseconds. The measurement lasts from the start of the swipe until two seconds after
    // its end. Other scenes load in the background meanwhile, so the frame rate must not be higher than in a window.
    static double MeasureLongestFrame(TransitionSystem transitions, Action draw)
    {
        double longest = 0;
        transitions.TransitionRight();
        int framesSinceArrival = 0;
        while (framesSinceArrival < FramesAfterSwipe)
        {
            long start = Stopwatch.GetTimestamp();
            World.Step();
            draw();
            var duration = Stopwatch.GetElapsedTime(start);
            longest = Math.Max(longest, duration.TotalMilliseconds);
            if (duration.TotalSeconds < Time.FrameSeconds) Thread.Sleep(TimeSpan.FromSeconds(Time.FrameSeconds) - duration);
            if (!transitions.transitionInProgress && !transitions.loadingScenesInProgress) framesSinceArrival++;
        }
        return longest;
    }
}
