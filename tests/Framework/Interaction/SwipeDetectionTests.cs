using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class SwipeDetectionTests : TouchInputTestBase
{
    [Theory]
    [InlineData(1.99f, 1.99f, 2, "TouchBegin, TouchEnd")]
    [InlineData(2, 0, 2, "TouchBegin, SwipeRight 200, TouchEnd")]
    [InlineData(-3, 2, 2, "TouchBegin, SwipeLeft 300, TouchEnd")]
    [InlineData(1, 2.5f, 2, "TouchBegin, SwipeUp 250, TouchEnd")]
    [InlineData(0, -2, 2, "TouchBegin, SwipeDown 200, TouchEnd")]
    [InlineData(2, 2, 2, "TouchBegin, SwipeRight 200, TouchEnd")]
    [InlineData(3, 0, 20, "TouchBegin, LongPressBegin, LongPressEnd 0.33, TouchEnd")]
    public void Long_and_quick_flick_is_a_swipe(float x, float y, int frames, string expected)
    {
        toy.IsSwipeable = true;
        Assert.False(toy.IsDraggable);
        play.Touch(PixelAt(0), frames, PixelAt(x, y));
        Assert.Equal(expected, TakeEvents());
    }
}
