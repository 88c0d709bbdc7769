using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class PlaneAndTurnTests
{
    static readonly Quaternion quarterTurn = Angle.Euler(0, 90, 0);

    public PlaneAndTurnTests() => World.Start();

    // The plane z = 4, as most things are dragged on: it faces the viewer.
    [Theory]
    [InlineData(0, 0, 1, 1, 2, 4)]
    [InlineData(.6f, 0, .8f, 4, 2, 4)]
    [InlineData(0, 0, -1, 0, 0, 0)]
    [InlineData(0, 1, 0, 0, 0, 0)]
    public void A_ray_meets_a_plane_or_answers_zero(float x, float y, float z, float hitX, float hitY, float hitZ)
    {
        var hit = GeometryClasses.GetPlaneAndRayIntersectionPoint(new(new(0, 0, -1), 4), new(new(1, 2, 0), new(x, y, z)));
        Assert.True(hit.NearlyEquals(new(hitX, hitY, hitZ)), $"{hit}");
    }

    [Fact]
    public void Angles_are_told_with_their_sign()
    {
        Assert.Equal([-90, 180, -200, 0, 200], new float[] { 270, 180, -200, 360, 560 }.Select(GeometryClasses.SignedAngle));
        Assert.Equal(new(-10, 10, 0), GeometryClasses.SignedAngles(new(350, 10, 0)));
    }

    [Fact]
    public void Progress_may_fall_and_may_leave_its_range()
    {
        Assert.Equal(.25f, GeometryClasses.GetNormalizedProgressValue(7.5f, 10, 0, clamp: true));
        Assert.Equal(2, GeometryClasses.GetNormalizedProgressValue(-10, 10, 0, clamp: false));
        Assert.Equal(1, GeometryClasses.GetNormalizedProgressValue(-10, 10, 0, clamp: true));
        Assert.Equal(1, GeometryClasses.GetNormalizedProgressValue(2, 1, 1, clamp: true));
    }

    [Fact]
    public void A_turn_runs_softly_into_its_target_and_rests()
    {
        var now = Quaternion.Identity;
        float speed = 0, left = 90;
        for (int frame = 0; frame < 240; frame++)
        {
            World.Step();
            now = GeometryClasses.SmoothDampRotation(now, quarterTurn, ref speed, .3f);
            Assert.True(Angle.Between(now, quarterTurn) <= left + .01f);
            left = Angle.Between(now, quarterTurn);
        }
        Assert.Equal(quarterTurn, now);
        Assert.Equal(0, speed);
        Assert.True(Angle.Between(GeometryClasses.SmoothDampRotation(Quaternion.Identity, quarterTurn, ref speed, 0), quarterTurn) < .01f);
    }

    [Fact]
    public void A_push_away_from_the_target_is_only_followed_unclamped()
    {
        World.Step();
        float speed = 600, same = 600;
        var held = GeometryClasses.SmoothDampRotation(Quaternion.Identity, quarterTurn, ref speed, 1);
        var swung = GeometryClasses.SmoothDampUnclampedRotation(Quaternion.Identity, quarterTurn, ref same, 1);
        Assert.Equal(0, Angle.Between(held, Quaternion.Identity), .01f);
        Assert.True(Angle.Between(swung, quarterTurn) > 95);
    }

    [Fact]
    public void Places_are_found_on_the_canvas_and_at_the_edges_of_a_turned_view()
    {
        var camera = new SceneObject("Camera").Add<Camera>(camera => (camera.FieldOfView, camera.Aspect) = (90, 2));
        var canvas = new SceneObject("Canvas").Add<UiRoot>(root => root.ReferenceSize = new(1024, 768));
        var position = GeometryClasses.WorldToCanvasPosition(new(0, 5, 10), canvas, camera);
        Assert.True(Vector2.Distance(new(768, 576), position) < .01f, $"{position}");

        // Half of the view is atan 2 to each side.
        Assert.True(Vector3.Distance(new(20, 3, 10), GeometryClasses.ScreenRightPosition(new(1, 3, 10), camera)) < .001f);
        Assert.True(Vector3.Distance(new(-20, 3, 10), GeometryClasses.ScreenLeftPosition(new(1, 3, 10), camera)) < .001f);
        // Whatever slides across the screen keeps its edges.
        camera.Object.Scene.SlideOffset = .5f;
        Assert.True(Vector3.Distance(new(20, 3, 10), GeometryClasses.ScreenRightPosition(new(1, 3, 10), camera)) < .001f);
        camera.Transform.EulerAngles = new(0, float.RadiansToDegrees(MathF.Atan(2)) - 45, 0);
        Assert.True(Vector3.Distance(new(-10, 3, 10), GeometryClasses.ScreenLeftPosition(new(1, 3, 10), camera)) < .001f);
    }
}
