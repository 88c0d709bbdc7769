using SkiaSharp;

namespace Toybox.Playthroughs;

/// <summary>Renders a contact sheet of an automated playthrough: twelve screenshots with captions. Also records the sound.</summary>
static class Storyboard
{
    const int Columns = 3;
    const int Rows = 4;

    // Width of a screenshot in the storyboard, in pixels.
    const int Width = 656;
    const int Height = 369;
    const int Gap = 8;
    const int CaptionHeight = 38;

    // Time between the arrival in the scene and the start of the playthrough, in seconds.
    const float IntroSeconds = 1;

    // Delay between the moment at which the condition of a reward becomes true and its screenshot, in seconds. The effects are then
    // visible.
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
        using (var rehearsal = new TrialRun(options)) chosen = ChooseFrames(PlayThrough(rehearsal));

        using var sheet = new SKBitmap(Columns * (Width + Gap) + Gap, Rows * (Height + CaptionHeight) + Gap);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new(250, 247, 240));
        using var capture = new ScreenCapture(Quality.High);
        // Disables screenshots of failures in this playthrough, because only one ScreenCapture can be open at a time.
        using var run = new TrialRun(options with { Pictures = null });
        var recording = Sound.StartRecording();
        run.Stepped += () =>
        {
            int cell = chosen.FindIndex(static frame => frame.FrameNumber == Time.FrameCount);
            if (cell < 0) return;
            using var screenshot = TakeScreenshot(capture, run.Fingers);
            DrawCell(canvas, cell, screenshot, chosen[cell]);
        };
        PlayThrough(run);
        ImageFile.Save(sheet, options.FileFor(".jpg")!);
        recording.Save(options.FileFor(".wav")!);
    }

    /// <summary>Saves a screenshot of the current frame for a failure message.</summary>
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

    // Chooses the frames of the storyboard: the arrival, the last reward, some touches, and for the remaining places the frames with the
    // highest scores.
    static List<StoryboardFrame> ChooseFrames(List<StoryboardFrame> frames)
    {
        const int MinTouches = 3;
        List<StoryboardFrame> chosen = [frames[0], frames.FindLast(static frame => frame.Importance == StoryboardFrame.Rank.Reward)!];
        var touches = frames.FindAll(static frame => frame.Importance == StoryboardFrame.Rank.Action);
        for (int i = 0; i < MinTouches; i++)
            if (FindBest(touches) is { } touch) chosen.Add(touch);
        while (chosen.Count < Columns * Rows && FindBest(frames) is { } best) chosen.Add(best);
        return [.. chosen.OrderBy(static frame => frame.FrameNumber)];

        StoryboardFrame? FindBest(List<StoryboardFrame> candidates) =>
            candidates.MaxBy(Score) is { } best && Score(best) > 0 ? best : null;

        // Returns the score with which a frame is chosen for the storyboard. It increases with the importance of the frame and its distance
        // from all chosen frames, and decreases with each repetition of its caption.
        double Score(StoryboardFrame frame)
        {
            // Bonus for a touch with a new caption, which is added to the distance of its frame, in frames.
            const int NewTouchBonus = 120;
            const int RepeatPenalty = 3;
            const int ShownRepeatPenalty = 8;
            long distance = chosen.Min(other => Math.Abs(other.FrameNumber - frame.FrameNumber));
            int repeats = chosen.Count(other => other.Caption == frame.Caption);
            if (distance > 0 && repeats == 0 && frame.Importance == StoryboardFrame.Rank.Action) distance += NewTouchBonus;
            int penalty = frame.Importance >= StoryboardFrame.Rank.Shown ? ShownRepeatPenalty : RepeatPenalty;
            return (int)frame.Importance * Math.Sqrt(distance) / Math.Pow(penalty, repeats);
        }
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

    static void DrawCell(SKCanvas sheet, int cell, SKBitmap screenshot, StoryboardFrame frame)
    {
        const float FontSize = 22;
        // Maximum length of a caption at the full font size, in characters. Longer captions are scaled down.
        const int MaxLettersAtFullSize = 58;
        float x = Gap + cell % Columns * (Width + Gap);
        float y = Gap + cell / Columns * (Height + CaptionHeight);
        using var image = SKImage.FromBitmap(screenshot);
        sheet.DrawImage(image, SKRect.Create(x, y, Width, Height), new SKSamplingOptions(SKFilterMode.Linear));
        string caption = $"{frame.FrameNumber * Time.FrameSeconds:F0} s   {char.ToUpperInvariant(frame.Caption[0])}{frame.Caption[1..]}";
        float scale = MathF.Min(1, MaxLettersAtFullSize / (float)caption.Length);
        sheet.Draw(caption, x + Width / 2, y + Height + 2, FontSize * scale, Palette.Night);
    }
}
