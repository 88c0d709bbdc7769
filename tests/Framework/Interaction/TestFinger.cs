namespace Toybox.Framework.Tests;

/// <summary>Finger on the screen of a <see cref="FlatTestScene"/>. Positions and distances are in world units.</summary>
sealed class TestFinger(PlaySession play, int pointerId)
{
    public TestFinger MoveBy(float x = 0, float y = 0, float seconds = .5f)
    {
        var position = Pointers.Fingers.Single(finger => finger.Id == pointerId).Position;
        play.Move(pointerId, position + FlatTestScene.PixelsPerUnit * new Vector2(x, y), seconds);
        return this;
    }

    public void Lift() => play.Release(pointerId);
}

/// <summary>Extension methods that touch a <see cref="FlatTestScene"/>.</summary>
static class TestFingerExtensions
{
    public static TestFinger Touch(this PlaySession play, string name) => new(play, play.Press(name));

    public static TestFinger Touch(this PlaySession play, float x, float y) => new(play, play.Press(FlatTestScene.PixelAt(x, y)));
}
