/*
 * Steers the submarine down in stages to the floor, where the chest must open and stay open.
 */
namespace Toybox.Examples.Tests;

sealed class CaveRound() : BookRound("Cave")
{
    protected override void Play()
    {
        var cave = The<CaveController>();
        var submarine = cave.submarine;
        WaitUntil("the chest is shut", () => !cave.IsChestOpen);
        foreach (float depth in (float[])[-20, -40])
        {
            Steer(submarine, Ahead, $"it is {-depth} deep", () => submarine.Middle.Y < depth);
            Wait(1);
        }
        Steer(submarine, Ahead, "it is at the floor", () => cave.IsChestOpen);
        Wait(.6f);
        Reward("the chest is open", () => cave.IsChestOpen);

        // Worked out from the present height, so the target keeps ahead: from -20 it lies at -23.
        Target Ahead() => Shaft.At(submarine.Middle.Y - 3);
    }
}
