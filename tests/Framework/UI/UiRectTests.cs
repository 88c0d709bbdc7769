/*
 * Checks where a UI rectangle counts as visible and how its side offsets add up. The constructor
 * starts the world and then creates the UI root, under which each test places its own rectangle.
 * Visibility is asked without a camera, where the limits are those of the screen, or with one,
 * where its direction matters too.
 */
using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class UiRectTests
{
    readonly UiRoot root;

    public UiRectTests()
    {
        World.Start();
        root = new SceneObject(name: "UI").Add<UiRoot>();
    }

    [Fact]
    public void Corners_on_the_right_and_upper_edges_of_the_screen_are_not_visible()
    {
        Vector2 screen = Screen.Size;
        var rect = root.Rect.AddChild("Rect", new(100, 50), position: Vector2.Zero, anchor: Vector2.Zero);

        int CountVisibleCorners(float x, float y)
        {
            rect.AnchoredPosition = new(x, y);
            return rect.NumCornersVisible(null!);
        }

        // The rectangle measures 100 by 50 from its lower left corner. At x = screen.X - 100 its
        // right corners lie exactly on the screen edge and do not count, which leaves 2. At (-1,
        // -1) only the upper right corner is inside.
        Assert.Equal(4, CountVisibleCorners(0, 0));
        Assert.Equal(2, CountVisibleCorners(screen.X - 100, 0));
        Assert.Equal(2, CountVisibleCorners(0, screen.Y - 50));
        Assert.Equal(1, CountVisibleCorners(-1, -1));
        Assert.Equal(0, CountVisibleCorners(screen.X, 0));
        Assert.False(rect.IsPartiallyVisible(null!));
    }

    [Fact]
    public void Rectangle_is_not_visible_to_a_camera_that_is_turned_away()
    {
        var rect = root.Rect.AddChild("Rect", new(100, 50), position: Vector2.Zero, anchor: Vector2.Zero);
        root.Camera = new SceneObject(name: "Camera").Add<Camera>();
        rect.AnchoredPosition = new(10);
        Assert.True(rect.IsFullyVisible(root.Camera));

        root.Camera.Transform.Rotate(y: 90);
        Assert.False(rect.IsPartiallyVisible(root.Camera));
    }

    [Fact]
    public void Offset_of_each_side_can_be_set_separately()
    {
        var rect = root.Rect.AddChild("Rect").FillParent(new UiInsets(1, 2, 3, 4));
        rect.SetLeft(10);
        rect.SetRight(20);
        rect.SetTop(30);
        // SetBottom has not been called yet, so the 2 from the insets remains. Right and top
        // offsets are stored as negative values.
        Assert.Equal(new(10, 2), rect.OffsetMin);
        Assert.Equal(new(-20, -30), rect.OffsetMax);

        rect.SetBottom(40);
        // The width loses 10 + 20 and the height 30 + 40.
        Assert.Equal(Screen.Size - new Vector2(30, 70), rect.Size);
    }
}
