namespace Toybox.Engine.Tests;

static class WalkerExtensions
{
    /// <summary>Simulates until the walker arrives. Returns the elapsed time in seconds, or infinity after a timeout.</summary>
    public static float WalkToDestination(this Walker walker, float timeout = 30)
    {
        for (int frames = 1; frames < timeout / Time.FrameSeconds; frames++)
        {
            World.Step();
            if (!walker.IsPathPending && walker.RemainingDistance <= walker.StoppingDistance) return frames * Time.FrameSeconds;
        }
        return float.PositiveInfinity;
    }
}
