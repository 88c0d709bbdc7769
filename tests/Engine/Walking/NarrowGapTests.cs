namespace Toybox.Engine.Tests;

/// <summary>Tests of walkers that squeeze past another character in a narrow gap.</summary>
public sealed class NarrowGapTests
{
    readonly WalkScene scene = new();

    [Fact]
    public void Walker_passes_another_one_in_a_gap()
    {
        scene.Area.Outline = [new(-9, -2.2f), new(2.1f, -2.2f), new(2.1f, 5), new(-9, 5)];
        scene.Area.Margin = .3f;
        scene.AddObstacle(-.35f, -.4f, width: 1.38f, depth: 1.38f).IsRound = true;
        scene.AddWalker(-1.91f, -.62f, static walker => walker.Radius = .35f);
        var walker = scene.AddWalker(-1.1f, -1.2f, static walker =>
        {
            walker.Radius = .35f;
            walker.StoppingDistance = .3f;
        });
        walker.Destination = new(-2.54f, 0, 2.18f);

        float seconds = walker.WalkToDestination();
        Assert.InRange(seconds, 1, 12);
    }

    [Fact]
    public void Walker_passes_between_a_thin_walker_and_a_corner()
    {
        scene.Area.Outline = [new(-12, -4), new(12, -4), new(12, 2.2f), new(-12, 2.2f)];
        scene.AddObstacle(4.6f, -2.1f, width: 1.2f, depth: .72f).Transform.LocalEulerAngles = new(0, -14, 0);
        scene.AddWalker(3.2f, -2, static walker => walker.Radius = .1f);
        for (int i = 0; i < 12; i++)
        {
            var walker = scene.AddWalker(3.6f + .025f * i, -.9f, static walker =>
            {
                walker.Radius = .1f;
                walker.StoppingDistance = .5f;
                walker.Speed = 2.8f;
            });
            walker.Destination = new(4.07f, 0, -2.52f);
            float seconds = walker.WalkToDestination();
            Assert.InRange(seconds, 0, 8);
            walker.Object.Destroy();
        }
    }
}
