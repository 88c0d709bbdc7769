namespace Toybox.Engine.Tests;

public sealed class WalkerPriorityTests
{
    readonly WalkScene scene = new();

    [Fact]
    public void Walker_with_the_higher_priority_does_not_give_way()
    {
        var first = scene.AddWalker(-5, 0, walker => walker.Priority = 0);
        var second = scene.AddWalker(5, .01f, walker => walker.Priority = 1);
        first.Destination = new(5, 0, 0);
        second.Destination = new(-5, 0, 0);
        float maxFirstOffset = 0;
        float maxSecondOffset = 0;
        float minDistance = 9;
        const int FramesUntilArrival = 7 * 60;
        for (int i = 0; i < FramesUntilArrival; i++)
        {
            World.Step();
            maxFirstOffset = MathF.Max(maxFirstOffset, MathF.Abs(first.Transform.Position.Z));
            maxSecondOffset = MathF.Max(maxSecondOffset, MathF.Abs(second.Transform.Position.Z));
            minDistance = MathF.Min(minDistance, Vector3.Distance(first.Transform.Position, second.Transform.Position));
        }

        Assert.InRange(maxFirstOffset, 0, .02f);
        Assert.True(maxSecondOffset > .5f, $"{maxSecondOffset}");
        Assert.True(minDistance > .79f, $"{minDistance}");
        Assert.Equal(new Vector3(5, 0, 0), first.Transform.Position);
        Assert.Equal(new Vector3(-5, 0, 0), second.Transform.Position);
    }
}
