using Mobbi.TrainSetGo.Authoring;

namespace Mobbi.TrainSetGo.Tests;

using Bezier = Authoring.Bezier;

public sealed class TrackKitTests
{
    const float DegreesPerSegment = 45;

    // Three equidistant samples of a track corner. The tangent turns by 45 degrees from sample to sample.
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
    /// Asserts that a point on a curved track lies on the tangent at the given sample point. Returns the distance of the point from the
    /// start of the track.
    /// </summary>
    /// <param name="offset">Distance of the point from the sample point, in units. Negative before the sample point.</param>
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
    [InlineData(7.3f, 7.3f)]
    [InlineData(10, 10)]
    [InlineData(26, 20)]
    public void Rays_are_projected_onto_the_track(float rayX, float trackX)
    {
        CreateStraightTrack().Raycast(CreateRayToTrack(rayX), out var position, out var orientation, out float distance);

        AssertNear(new(trackX, 0, 0), position);
        AssertNear(Vector3.UnitX, orientation.Normalized());
        Assert.Equal(trackX, distance, .002f);
    }

    // No segment is crossed, so there is no orientation, and the distance is the length of the track.
    [Fact]
    public void A_ray_before_the_start_of_the_track_is_projected_onto_its_first_point()
    {
        CreateStraightTrack().Raycast(CreateRayToTrack(-5), out var position, out var orientation, out float distance);

        AssertNear(default, position);
        Assert.Equal(default, orientation);
        Assert.Equal(20, distance, .002f);
    }

    // Returns a ray that points down and away from the viewer, at a right angle to the track.
    static Ray CreateRayToTrack(float x) => new(new(x, 5, -5), Vector3.Normalize(new(0, -1, 2)));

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

    [Fact]
    public void A_plane_in_front_of_a_ray_is_hit() => AssertNear(new(4, 0, 0), HitPlaneAtFour(Vector3.UnitX, includeBehind: false));

    [Fact]
    public void A_plane_behind_a_ray_is_hit_only_if_asked_for()
    {
        AssertNear(default, HitPlaneAtFour(-Vector3.UnitX, includeBehind: false));
        AssertNear(new(4, 0, 0), HitPlaneAtFour(-Vector3.UnitX, includeBehind: true));
    }

    [Fact]
    public void A_plane_parallel_to_a_ray_is_not_hit() => AssertNear(default, HitPlaneAtFour(Vector3.UnitY, includeBehind: true));

    // Returns the intersection of a ray from (1, 0, 0) with the plane x = 4, or zero if there is none.
    static Vector3 HitPlaneAtFour(Vector3 direction, bool includeBehind) =>
        RailRoad.GetPlaneAndRayIntersectionPoint(new(Vector3.UnitX, direction), includeBehind, new(Vector3.UnitX, -4));

    [Theory]
    [InlineData(3, 0, 46.8f, 0, "Straight", "Bridge", "Tunnel")]
    [InlineData(2, 3.0928f, 5.5713f, 60, "Right", "Right")]
    [InlineData(1, -.8f, 3.2f, -30, "Left", "Tunnel", "Undo")]
    [InlineData(0, 0, 0, 0, "Left", "Undo", "Undo")]
    [InlineData(1, 0, 3.2f, 0, "Right", "Bridge", "Reset", "Straight")]
    public void The_track_builder_adds_and_removes_pieces(int pieces, float endX, float endZ, float angle, params string[] buttons)
    {
        var builder = play.Find<TrackBuilder>("Builder");

        foreach (string button in buttons) play.Tap(button).Wait(.1f);

        AssertNear(new(endX, 0, endZ), builder.lastTrackPosition - builder.Transform.Position);
        Assert.Equal(pieces, builder.Transform.Children.Count);
        Assert.Equal(angle, builder.nextTrackRotation.Y);
    }

    [Fact]
    public void The_track_builder_ignores_unknown_types_of_track()
    {
        const int UnknownTrackType = 5;
        var builder = play.Find<TrackBuilder>("Builder");
        play.Tap("Right").Wait(.1f).Tap("Right").Wait(.1f);

        builder.BuildTrack(UnknownTrackType);

        AssertNear(new(3.0928f, 0, 5.5713f), builder.lastTrackPosition - builder.Transform.Position);
        Assert.Equal(2, builder.Transform.Children.Count);
        Assert.Equal(60, builder.nextTrackRotation.Y);
    }

    [Fact]
    public void The_line_renderer_passes_through_all_nodes()
    {
        var line = play.Find<LineRenderer>("Railroad");
        Assert.Equal(play.Find<RailRoad>("Railroad").splineNodes.Select(node => node.NodePosition),
            Enumerable.Range(0, line.Count).Select(i => line[i]));
    }
}
