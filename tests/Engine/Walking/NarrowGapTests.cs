namespace Toybox.Engine.Tests;

/// <summary>Tests for walkers that squeeze through a gap between another walker and an obstacle.</summary>
public sealed class NarrowGapTests
{
    readonly WalkScene scene = new();

    /// <summary>X coordinates of the start positions in front of the gap at the corner.</summary>
    public static TheoryData<float> StartPositionsAtCorner => [.. Enumerable.Range(0, 12).Select(static i => 3.6f + .025f * i)];

    [Fact]
    public void Walker_passes_between_another_walker_and_a_column()
    {
        const float WalkerRadius = .35f;
        const float ColumnDiameter = 1.38f;
        var behindGap = new Vector3(-2.54f, 0, 2.18f);
        scene.Area.Outline = CreateRectangle(minX: -9, maxX: 2.1f, minZ: -2.2f, maxZ: 5);
        scene.Area.Margin = .3f;
        scene.AddObstacle(x: -.35f, z: -.4f, ColumnDiameter, ColumnDiameter).IsRound = true;
        AddWaitingWalker(x: -1.91f, z: -.62f, WalkerRadius);
        var walker = scene.AddWalker(x: -1.1f, z: -1.2f, static walker =>
        {
            walker.Radius = WalkerRadius;
            walker.StoppingDistance = .3f;
        });

        walker.Destination = behindGap;

        Assert.InRange(walker.WalkToDestination(), 1, 12);
    }

    [Theory]
    [MemberData(nameof(StartPositionsAtCorner))]
    public void Thin_walker_passes_between_another_walker_and_a_corner(float startX)
    {
        const float WalkerRadius = .1f;
        var besideCorner = new Vector3(4.07f, 0, -2.52f);
        scene.Area.Outline = CreateRectangle(minX: -12, maxX: 12, minZ: -4, maxZ: 2.2f);
        var crookedBox = scene.AddObstacle(x: 4.6f, z: -2.1f, width: 1.2f, depth: .72f);
        crookedBox.Transform.LocalEulerAngles = new(0, -14, 0);
        AddWaitingWalker(x: 3.2f, z: -2, WalkerRadius);
        var walker = scene.AddWalker(startX, z: -.9f, static walker =>
        {
            walker.Radius = WalkerRadius;
            walker.StoppingDistance = .5f;
            walker.Speed = 2.8f;
        });

        walker.Destination = besideCorner;

        Assert.InRange(walker.WalkToDestination(), 0, 8);
    }

    [Theory]
    [InlineData(-.04f, -.45f, true)]
    [InlineData(.2f, .93f, false)]
    [InlineData(-.12f, -.2f, false)]
    public void Walker_does_not_tremble_while_it_squeezes_between_another_walker_and_a_table(float otherX, float startX, bool isRound)
    {
        const float WalkerRadius = .36f;
        scene.Area.Margin = .25f;
        scene.Area.CellSize = .15f;
        scene.AddObstacle(x: -2.5f, z: 0, width: 4.5f, depth: .6f);
        scene.AddObstacle(x: 1.5f, z: 0, width: 1.2f, depth: 1.2f).IsRound = isRound;
        AddWaitingWalker(otherX, z: -.5f, WalkerRadius);
        var walker = scene.AddWalker(startX, z: -1.6f, static walker => walker.Radius = WalkerRadius);

        walker.Destination = new(.9f, 0, 1.2f);

        Assert.InRange(walker.CountTurnReversals(seconds: 8), 0, 10);
    }

    void AddWaitingWalker(float x, float z, float radius) => scene.AddWalker(x, z, walker => walker.Radius = radius);

    static Vector2[] CreateRectangle(float minX, float maxX, float minZ, float maxZ) =>
        [new(minX, minZ), new(maxX, minZ), new(maxX, maxZ), new(minX, maxZ)];
}
