namespace Toybox.Framework.Tests;

/// <summary>
/// Extension methods that simulate touches in a <see cref="FlatTestScene"/>, with positions in world units instead of pixels.
/// </summary>
static class FlatTestSceneTouches
{
    public static TestFinger Touch(this PlaySession play, float x, float y) => play.Touch(FlatTestScene.PixelAt(x, y));

    public static TestFinger MoveBy(this TestFinger finger, float x = 0, float y = 0, float seconds = .5f) =>
        finger.MoveTo(finger.Position + FlatTestScene.PixelsPerUnit * new Vector2(x, y), seconds);
}
