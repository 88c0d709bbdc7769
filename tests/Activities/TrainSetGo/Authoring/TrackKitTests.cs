using Mobbi.TrainSetGo.Authoring;

namespace Toybox.Activities.Tests;

public sealed class TrackKitTests
{
    const float DegreesPerSegment = 45;

    // The corner has three samples at equal distances. Its tangent turns by 45 degrees from sample to sample.
    static readonly Vector3[] cornerSamples = [default, new(5.5f, 0, 2.5f), new(8, 0, 8)];

    readonly PlaySession play = TrainRide.OpenTrainSet(place: "Track kit").Wait(.1f);

    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < .002f, $"{actual} is not {expected}");

    static Bezier CreateCorner() => new(2, default, new(4, 0, 0), new(8, 0, 4), new(8, 0, 8));

    // Creates a straight track along the x axis, with nodes at 0, 10 and 20.
    static RailRoad CreateStraightTrack()
    {
        var road = new SceneObject(name: "Straight road");
        for (int i = 0; i < 3; i++)
        {
            var node = road.AddChild("Node", new(10 * i, 0, 0)).Add<BezierNode>();
            node.tangentLeft = node.Object.AddChild("In", -Vector3.UnitX).Transform;
            node.tangentRight = node.Object.AddChild("Out", Vector3.UnitX).Transform;
        }
        return road.Add<RailRoad>(rails => rails.quality = 10);
    }

    [Fact]
    public void Handles_are_spaced_more_evenly_the_straighter_a_curve_is()
    {
        var straight = new Bezier(4, default, new(1, 0, 0), new(9, 0, 0), new(10, 0, 0));
        AssertNear(new(4, 0, 0), straight.p1);
        AssertNear(new(6, 0, 0), straight.p2);
        // The tangents are parallel, and the sine of their angle to the chord is 0.6, so the control points move 64 percent of the way.
        AssertNear(new(1 + .64f * 3, 0, 0), new Bezier(4, default, new(1, 0, 0), new(7, 0, 6), new(8, 0, 6)).p1);
        AssertNear(new(4, 0, 0), CreateCorner().p1);
        Assert.Equal((8 * MathF.Sqrt(2) + 8 + 4 * MathF.Sqrt(2)) / 2, CreateCorner().GetApproximateLength(), .001f);
    }

    [Theory]
    [InlineData(0, -1)]
    [InlineData(2, 1)]
    public void Positions_beyond_the_ends_of_a_curve_lie_on_its_tangents(int sample, float offset)
    {
        float distance = AssertIsOnTangentOfSample(sample, offset);

        AssertNear(GetDirection(sample * DegreesPerSegment), CreateCorner().GetRay(distance).Direction);
        Assert.Equal(0, CreateCorner().GetGFactor(distance), .001f);
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(1, 1.4f)]
    public void Positions_on_a_curve_lie_on_the_tangent_of_the_previous_sample(int sample, float offset)
    {
        float distance = AssertIsOnTangentOfSample(sample, offset);

        float turnSinceSample = DegreesPerSegment * offset / cornerSamples[1].Length();
        AssertNear(GetDirection(sample * DegreesPerSegment + turnSinceSample), CreateCorner().GetRay(distance).Direction);
        float expectedBend = Vector3.DistanceSquared(GetDirection(0), GetDirection(DegreesPerSegment));
        Assert.Equal(expectedBend, CreateCorner().GetGFactor(distance), .001f);
    }

    /// <summary>
    /// Asserts that a position on a curved track lies on the tangent of a sample point. Returns the distance of the position from the start
    /// of the track.
    /// </summary>
    /// <param name="offset">Distance of the position from the sample point.</param>
    static float AssertIsOnTangentOfSample(int sample, float offset)
    {
        float distance = sample * cornerSamples[1].Length() + offset;
        var expectedPosition = cornerSamples[sample] + offset * GetDirection(sample * DegreesPerSegment);
        AssertNear(expectedPosition, CreateCorner().GetPoint(distance));
        AssertNear(expectedPosition, CreateCorner().GetRay(distance).Origin);
        return distance;
    }

    static Vector3 GetDirection(float degrees) => new(Angle.Direction(degrees).X, 0, Angle.Direction(degrees).Y);

    [Fact]
    public void A_spline_contains_each_joint_once_and_follows_moved_nodes()
    {
        var road = CreateStraightTrack();
        Assert.Equal(21, road.positions.Distinct().Count());
        foreach (float x in new[] { -2f, 7, 10, 13, 23 }) AssertNear(new(x, 0, 0), road.mainSpline.GetPoint(x));
        road.splineNodes[2].Transform.Position = new(30, 0, 0);
        road.mainSpline.Refresh();

        Assert.Equal(21, road.positions.Length);
        Assert.Equal(30, road.mainSpline.Length, .0005f);
        AssertNear(new(30, 0, 0), road.positions[^1]);
    }

    [Fact]
    public void An_empty_spline_returns_a_default_ray() => Assert.Equal(default, new BezierSpline().GetRay(3));

    [Theory]
    [InlineData(-5, 0, 20, false)]
    [InlineData(7.3f, 7.3f, 7.3f, true)]
    [InlineData(10, 10, 10, true)]
    [InlineData(26, 20, 20, true)]
    public void Rays_are_projected_onto_the_track(float rayX, float trackX, float distanceOnTrack, bool isTrackCrossed)
    {
        var ray = new Ray(new(rayX, 5, -5), Vector3.Normalize(new(0, -1, 2)));
        CreateStraightTrack().Raycast(ray, out var position, out var orientation, out float distance);

        AssertNear(new(trackX, 0, 0), position);
        AssertNear(isTrackCrossed ? Vector3.UnitX : default, orientation.Normalized());
        Assert.Equal(distanceOnTrack, distance, .002f);
    }

    [Theory]
    [InlineData(-5, 0)]
    [InlineData(7.3f, 7.3f)]
    [InlineData(10, 10)]
    [InlineData(26, 20)]
    public void Points_are_projected_onto_the_track(float pointX, float trackX)
    {
        var road = CreateStraightTrack();
        var point = new Vector3(pointX, 2, 3);

        AssertNear(new(trackX, 0, 0), road.GetClosestPointOnRailroad(point));
        Assert.Equal(trackX, road.GetClosestDistanceOnTrack(point), .002f);
    }

    [Theory]
    [InlineData(1, 0, false, 4)]
    [InlineData(-1, 0, true, 4)]
    [InlineData(-1, 0, false, 0)]
    [InlineData(0, 1, true, 0)]
    public void A_ray_hits_a_plane_in_front_of_it_and_optionally_behind_it(float x, float y, bool reversed, float hitX) =>
        AssertNear(new(hitX, 0, 0),
        RailRoad.GetPlaneAndRayIntersectionPoint(new(Vector3.UnitX, new(x, y, 0)), reversed, new(Vector3.UnitX, -4)));

    [Theory]
    [InlineData("Straight Bridge Tunnel", 3, 0, 46.8f, 0)]
    [InlineData("Right Right", 2, 3.0928f, 5.5713f, 60)]
    [InlineData("Left Tunnel Undo", 1, -.8f, 3.2f, -30)]
    [InlineData("Left Undo Undo", 0, 0, 0, 0)]
    [InlineData("Right Bridge Reset Straight", 1, 0, 3.2f, 0)]
    public void The_track_builder_adds_and_removes_pieces(string buttons, int pieces, float x, float z, float angle)
    {
        const int UnknownTrackType = 5;
        var builder = play.Find<TrackBuilder>("Builder");
        foreach (string button in buttons.Split(' ')) play.Tap(button).Wait(.1f);
        builder.BuildTrack(UnknownTrackType);

        AssertNear(new(x, 0, z), builder.lastTrackPosition - builder.Transform.Position);
        Assert.Equal(pieces, builder.Transform.Children.Count);
        Assert.Equal(angle, builder.nextTrackRotation.Y);
    }

    [Fact]
    public void The_line_renderer_passes_through_all_nodes()
    {
        var line = play.Find<LineRenderer>("Railroad");
        Assert.Equal(play.Find<RailRoad>("Railroad").splineNodes.Select(node => node.NodePosition),
            Enumerable.Range(0, line.Count).Select(i => line[i]));
    }
}
