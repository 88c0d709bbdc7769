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
}
