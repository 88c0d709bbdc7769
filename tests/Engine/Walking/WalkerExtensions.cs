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

    /// <summary>Simulates a duration in seconds. Returns how often the walker changes between turning left and turning right.</summary>
    public static int CountTurnReversals(this Walker walker, float seconds)
    {
        const float MinTurn = .01f;
        float lastTurn = 0;
        int reversals = 0;
        for (float time = 0; time < seconds; time += Time.FrameSeconds)
        {
            var forward = walker.Transform.Forward;
            World.Step();
            float turn = Vector3.Cross(forward, walker.Transform.Forward).Y;
            if (MathF.Abs(turn) < MinTurn) continue;
            if (turn * lastTurn < 0) reversals++;
            lastTurn = turn;
        }
        return reversals;
    }
}
