using Mobbi;
using Quillmark.Device;

namespace Toybox.Framework.Tests;

public sealed class UtilsTests
{
    public UtilsTests() => World.Start();

    [Theory]
    [InlineData(-1, 4, 3)]
    [InlineData(4, 4, 0)]
    [InlineData(5, 4, 1)]
    [InlineData(5, -4, -3)]
    [InlineData(-8, -4, 0)]
    [InlineData(7, 0, 7)]
    [InlineData(int.MinValue, -1, 0)]
    [InlineData(int.MaxValue - 1, int.MaxValue, int.MaxValue - 1)]
    public void Remainder_has_the_sign_of_the_modulo(int value, int modulo, int expected) =>
        Assert.Equal(expected, Utils.Mod(value, modulo));

    [Theory]
    [InlineData(5, 1)]
    [InlineData(2, 0)]
    [InlineData(0, 0)]
    [InlineData(-.5f, 1.5f)]
    [InlineData(-2, 2)]
    public void Value_wraps_within_a_length(float t, float expected)
    {
        Assert.Equal(expected, Utils.Loop(t, length: 2));
        Assert.Equal(new(expected, 1), new Vector2(t, 4).Loop(new(2, 3)));
    }

    [Fact]
    public void Values_are_mapped_from_one_range_to_another()
    {
        Assert.Equal([0, 0, .25f, 1, 1], new float[] { -9, 2, 3, 6, 9 }.Select(value => Utils.Normalize(value, 2, 6)));
        Assert.Equal([-10, 0, 5, 30], new float[] { 1, 2, 2.5f, 5 }.Select(value => Utils.RemapValue(value, 2, 3, 0, 10)));
        Assert.Equal(1, Utils.Sine(.25f), 1e-6f);
        Assert.Equal(3, Utils.Sin(.5f, frequency: 1, amplitude: 3), 1e-6f);
    }

    [Fact]
    public void Jump_curve_is_a_single_soft_arch()
    {
        var curve = Utils.JumpCurve;
        Assert.Same(curve, Utils.JumpCurve);
        Assert.Equal(11, curve.Keys.Count);
        for (float t = 0; t <= 1; t += .05f) Assert.Equal(MathF.Sin(t * MathF.PI), curve.Evaluate(t), .02f);
    }

    [Fact]
    public void Sine_curve_can_be_positive_and_decay()
    {
        var positiveCurve = Utils.SineCurve(iterations: 10, frequency: 1, amplitude: 1, decay: false, positive: true);
        Assert.Equal(.5f, positiveCurve.Evaluate(0));
        Assert.Equal(1, positiveCurve.Evaluate(.5f));
        Assert.Equal(.5f, MathF.Round(positiveCurve.Evaluate(1), 5));

        var decayingCurve = Utils.SineCurve(iterations: 10, frequency: 1, amplitude: 1, decay: true, positive: true);
        Assert.Equal(0, decayingCurve.Evaluate(1));

        Assert.Empty(Utils.SineCurve(iterations: -1, frequency: 1, amplitude: 1).Keys);
    }

    [Theory]
    [InlineData("FF0000", 255, 0, 0)]
    [InlineData("fcd308", 252, 211, 8)]
    public void Colours_are_parsed_from_six_hexadecimal_digits(string text, float red, float green, float blue) =>
        AssertColour(text, red, green, blue);

    [Theory]
    [InlineData("#FF0000", 0x0F, 0xF0, 0)]
    [InlineData("01G0F9 and more", 0x01, 0, 0xF9)]
    public void Other_characters_count_as_the_digit_0(string text, float red, float green, float blue) =>
        AssertColour(text, red, green, blue);

    static void AssertColour(string text, float red, float green, float blue)
    {
        RgbaColour colour = default;
        Utils.SetHexColor(ref colour, text);
        Assert.Equal(new(red / 255, green / 255, blue / 255, Alpha: 1), colour);
        Assert.Equal(colour, Utils.ColorFromHex(text));
    }

    [Fact]
    public void Colour_with_missing_digits_throws() => Assert.Throws<IndexOutOfRangeException>(() => Utils.ColorFromHex("FF00"));

    static Camera AddWideCamera()
    {
        var camera = new SceneObject(name: "Camera").Add<Camera>(camera =>
        {
            camera.FieldOfView = 90;
            camera.Aspect = 2;
        });
        camera.Transform.Position = new(1, 2, -10);
        return camera;
    }

    [Fact]
    public void Positions_are_moved_to_the_edges_of_the_view_at_their_own_depth()
    {
        var camera = AddWideCamera();
        var target = new SceneObject(name: "Target").Transform;
        target.Position = new(3, 4, 5);

        Assert.Equal(new(-29, 4, 5), Utils.ScreenLeftPosition(camera, target), IsNear);
        Assert.Equal(new(31, 4, 5), Utils.ScreenRightPosition(camera, target), IsNear);
        Assert.Equal(new(3, 17, 5), Utils.ScreenTopPosition(camera, target), IsNear);
        Assert.Equal(new(3, -13, 5), Utils.ScreenBottomPosition(camera, target), IsNear);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void Edges_of_the_view_are_also_correct_for_a_rotated_camera(float margin)
    {
        Vector3 position = new(3, 4, 5);
        var camera = AddWideCamera();
        camera.Transform.EulerAngles = new(20, 10, 0);

        var left = camera.GetLeftEdge(position, margin);
        var top = camera.GetTopEdge(position, margin);

        Assert.Equal(position.Y, left.Y);
        Assert.Equal(position.Z, left.Z);
        Assert.Equal(position.X, top.X);
        Assert.Equal(0, camera.ToViewport(left + new Vector3(margin, 0, 0)).X, .0001f);
        Assert.Equal(1, camera.ToViewport(top - new Vector3(0, margin, 0)).Y, .0001f);
    }

    [Fact]
    public void Screen_is_wide_if_its_aspect_ratio_exceeds_a_limit()
    {
        Assert.True(Utils.IsDeviceAspectLargerThan(1.7f));
        Assert.False(Utils.IsDeviceAspectLargerThan(1.8f));
        Assert.True(Utils.IsWideScreenDevice());
    }

    [Fact]
    public void Email_opens_as_a_link_with_an_encoded_subject()
    {
        string? opened = null;
        ExternalLinks.Opening += url => opened = url;
        Utils.SendEmail("help@example.org", "Bär & Co + a hat?");
        Assert.Equal("mailto:help@example.org?subject=B%C3%A4r%20%26%20Co%20%2B%20a%20hat%3F", opened);
    }

    [Fact]
    public void All_children_are_destroyed_in_the_next_frame_and_the_parent_stays()
    {
        var parent = new SceneObject(name: "Parent");
        var children = new[] { parent.AddChild("1"), parent.AddChild("2", position: new(1, 0, 0)) };

        Utils.DestroyAllChildren(parent.Transform);
        Assert.Empty(parent.Transform.Children);
        Assert.All(children, child => Assert.True(child.IsAlive));

        World.Step();
        Assert.All(children, child => Assert.False(child.IsAlive));

        Utils.DestroyAllChildren(parent.Transform);
        Assert.True(parent.IsAlive);
    }

    static bool IsNear(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 1e-4f;
}
