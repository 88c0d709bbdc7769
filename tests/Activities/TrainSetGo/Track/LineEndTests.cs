using static Mobbi.TrainSetGo.Tests.RailwayTestScene;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the ends of the railway line, where the train wraps around to the opposite end.</summary>
public class LineEndTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_moving_train_passes_both_ends_of_the_line_smoothly(int direction)
    {
        var play = OpenAt(OpenSection);
        // Starting point near an end of the line: its distance from the middle, as a fraction of the line's length.
        const float NearEnd = .48f;
        Train.TeleportAndPark(.5f + direction * NearEnd);
        Train.sSpeed = direction * .012f;
        play.Wait(.5f);

        AssertPassesEndSmoothly(direction, advance: _ => play.Wait(Time.FrameSeconds));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_dragged_train_passes_both_ends_of_the_line_smoothly(int direction)
    {
        const float PixelsPerFrame = 3;
        var play = OpenAt(OpenSection);
        // Starting point just before an end of the line: its distance from the middle, as a fraction of the line's length.
        const float AlmostAtEnd = .495f;
        Train.TeleportAndPark(.5f + direction * AlmostAtEnd);
        Train.sSpeed = 0;
        play.Wait(3);
        var finger = play.Touch("Nose");
        var start = GetEnginePixel(new(2.6f, 2, -1));

        AssertPassesEndSmoothly(direction,
            advance: frame => finger.MoveTo(start + new Vector2(direction * PixelsPerFrame * frame, 0), Time.FrameSeconds));
    }

    /// <summary>Asserts that neither the camera nor the train jumps while the train passes an end of the line.</summary>
    /// <param name="advance">Advances the game by one frame. The argument is the index of the frame.</param>
    static void AssertPassesEndSmoothly(int direction, Action<int> advance)
    {
        const float TrainLength = 8.8f;
        var camera = Camera.Main!.Transform;
        var lastCarriage = Train.carriages[^1].Transform;
        bool sawClouds = false;
        for (int frame = 1; frame < 100; frame++)
        {
            float previousCameraX = camera.Position.X;
            var previousPixel = GetEnginePixel();
            advance(frame);
            Assert.InRange(MathF.IEEERemainder(camera.Position.X - previousCameraX, Railway.LoopLength), -1, 1);
            Assert.InRange(Vector2.Distance(previousPixel, GetEnginePixel()), 0, 15);
            Assert.Equal(TrainLength, CurrentEngineX - lastCarriage.Position.X, .1f);
            sawClouds |= MainScene.IsCloudTransitionRunning;
        }

        Assert.True(sawClouds);
        Assert.Equal(direction > 0, Train.sSplinePosition < .5f);
    }
}
