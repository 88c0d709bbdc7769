using Mobbi.UI;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the safe area padding of a list, which keeps the items clear of the screen notch.</summary>
public sealed class SafeAreaPaddingTests : IDisposable
{
    const int ScreenWidth = 1280;
    const int ScreenHeight = 720;

    readonly UiRow row;

    public SafeAreaPaddingTests()
    {
        World.Start();
        SetSafeArea(0, 0, ScreenWidth, ScreenHeight);
        var root = new SceneObject(name: "Screen").Add<UiRoot>(static root => root.ReferenceSize = new(1600, 1000));
        row = root.Rect.AddChild("List").Add<UiRow>(static row => row.Padding = new(10, 20, 30, 40));
        row.Add<SafeAreaScrollPadding>();
        World.Step();
    }

    public void Dispose() => SetSafeArea(0, 0, ScreenWidth, ScreenHeight);

    [Fact]
    public void Padding_stays_the_same_on_a_screen_without_a_notch() => Assert.Equal(new UiInsets(10, 20, 30, 40), row.Padding);

    [Fact]
    public void Padding_leaves_out_a_notch_on_the_left()
    {
        SetSafeArea(80.6f, 0, ScreenWidth, ScreenHeight);
        World.Step();

        Assert.Equal(new UiInsets(10 + 80, 20, 30, 40), row.Padding);
    }

    [Fact]
    public void Padding_leaves_out_borders_at_the_bottom_and_on_the_right()
    {
        SetSafeArea(0, 12, ScreenWidth - 50, ScreenHeight);
        World.Step();

        Assert.Equal(new UiInsets(10, 20 + 12, 30 + 50, 40), row.Padding);
    }

    [Fact]
    public void Padding_is_recalculated_when_the_screen_is_turned()
    {
        SetSafeArea(80.6f, 0, ScreenWidth, ScreenHeight);
        World.Step();
        SetSafeArea(0, 12, ScreenWidth - 50, ScreenHeight);
        World.Step();

        Assert.Equal(new UiInsets(10, 20 + 12, 30 + 50, 40), row.Padding);
    }

    static void SetSafeArea(float left, float bottom, float right, float top) =>
        Screen.Resize(ScreenWidth, ScreenHeight, new(new(left, bottom), new(right, top)));
}
