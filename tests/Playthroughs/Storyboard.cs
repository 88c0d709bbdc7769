using SkiaSharp;

namespace Toybox.Playthroughs;

/// <summary>Renders a contact sheet of an automated playthrough: twelve screenshots with captions. Also records the sound.</summary>
static class Storyboard
{
    // Time between the arrival in the scene and the start of the playthrough, in seconds.
    const float IntroSeconds = 1;

    // Delay between a reward and its screenshot, in seconds, after which the effects are visible.
    const float RewardPause = .7f;

    // Duration of the recording after the end of the playthrough, in seconds.
    const float OutroSeconds = 2;

    /// <summary>
    /// Saves the storyboard and the sound of a playthrough. Plays the playthrough twice with the same seed: first to choose the frames,
    /// then to take the screenshots.
    /// </summary>
    public static void Draw(TrialOptions options)
    {
        List<StoryboardFrame> chosen;
        using (var rehearsal = new TrialRun(options)) chosen = FrameSelection.Choose(PlayThrough(rehearsal), ContactSheet.CellCount);

        using var sheet = new ContactSheet();
        using var capture = new ScreenCapture(Quality.High);
        // Disables screenshots of failures in this playthrough, because only one ScreenCapture can be open at a time.
        using var run = new TrialRun(options with { Pictures = null });
        var recording = Sound.StartRecording();
        run.Stepped += () =>
        {
            int cell = chosen.FindIndex(static frame => frame.FrameNumber == Time.FrameCount);
            if (cell < 0) return;
            using var screenshot = TakeScreenshot(capture, run.Fingers);
            sheet.Draw(cell, screenshot, chosen[cell]);
        };
        PlayThrough(run);
        sheet.Save(options.FileFor(".jpg")!);
        recording.Save(options.FileFor(".wav")!);
    }

    /// <summary>Saves a screenshot of the current frame, to illustrate a test failure.</summary>
    public static void SaveFailure(IEnumerable<Finger> fingers, string path)
    {
        using var capture = new ScreenCapture(Quality.High);
        using var screenshot = TakeScreenshot(capture, fingers);
        ImageFile.Save(screenshot, path);
    }

    static List<StoryboardFrame> PlayThrough(TrialRun run)
    {
        run.RewardPause = RewardPause;
        run.Navigator.Arrive();
        run.Simulate(IntroSeconds);
        run.Frames.Clear();
        run.AddFrame(run.Navigator.SceneName, StoryboardFrame.Rank.Shown);
        run.Play();
        run.Simulate(OutroSeconds);
        run.AddFrame("afterwards", StoryboardFrame.Rank.Outcome);
        return run.Frames;
    }

    // Takes a screenshot, and draws each finger as a ring with the last part of its path.
    static SKBitmap TakeScreenshot(ScreenCapture capture, IEnumerable<Finger> fingers)
    {
        var bitmap = capture.CaptureBitmap();
        using var canvas = new SKCanvas(bitmap);
        foreach (var finger in fingers)
        {
            DrawFinger(canvas, finger, bitmap.Height, SKColors.White, lineWidth: 13);
            DrawFinger(canvas, finger, bitmap.Height, new(255, 0, 140), lineWidth: 7);
        }
        return bitmap;
    }

    static void DrawFinger(SKCanvas canvas, Finger finger, int screenHeight, SKColor colour, float lineWidth)
    {
        const int PathFrames = 45;
        const int Radius = 30;
        SKPoint[] path = [.. finger.Trail.TakeLast(PathFrames).Select(pixel => new SKPoint(pixel.X, screenHeight - pixel.Y))];
        using var pen =
            new SKPaint { IsAntialias = true, IsStroke = true, Color = colour, StrokeWidth = lineWidth, StrokeCap = SKStrokeCap.Round };
        canvas.DrawCircle(path[^1], Radius, pen);
        pen.StrokeWidth /= 2;
        canvas.DrawPoints(SKPointMode.Polygon, path, pen);
    }
}
