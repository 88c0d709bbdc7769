using SkiaSharp;

namespace Toybox.Rounds;

/// <summary>A dozen moments of a round on one sheet, and its sound in a file.</summary>
static class Storyboard
{
    const int Columns = 3;
    const int Rows = 4;
    const int Width = 656;
    const int Height = 369;
    const int Gap = 8;
    const int CaptionHeight = 38;

    // Seconds: the place is looked at before play begins, and a reward takes a moment to unfold.
    const float FirstLook = 1;
    const float UnfoldSeconds = .7f;
    const float RewardSeconds = 2;

    /// <summary>Plays twice with the same seed: once to learn which moments tell most, and once to draw only those.</summary>
    public static void Draw(TrialOptions setting)
    {
        List<StoryboardFrame> chosen;
        using (var rehearsal = new TrialRun(setting)) chosen = ChooseFrames(Play(rehearsal));

        using var sheet = new SKBitmap(Columns * (Width + Gap) + Gap, Rows * (Height + CaptionHeight) + Gap);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new(250, 247, 240));
        using var photo = new ScreenCapture(Quality.High);
        // The rehearsal has shown that nothing fails, and a picture of a failure would want a second window.
        using var run = new TrialRun(setting with { Pictures = null });
        var recording = Sound.Record();
        run.Stepped += () =>
        {
            int cell = chosen.FindIndex(moment => moment.Frame == Time.Frame);
            if (cell < 0) return;
            using var bitmap = Take(photo, run.Fingers);
            Paste(canvas, cell, bitmap, chosen[cell]);
        };
        Play(run);
        ImageFile.Save(sheet, setting.FileFor(".jpg")!);
        recording.Save(setting.FileFor(".wav")!);
    }

    public static void SaveFailure(IEnumerable<Finger> fingers, string path)
    {
        using var photo = new ScreenCapture(Quality.High);
        using var bitmap = Take(photo, fingers);
        ImageFile.Save(bitmap, path);
    }

    static List<StoryboardFrame> Play(TrialRun run)
    {
        run.RewardPause = UnfoldSeconds;
        run.Tour.Arrive();
        run.Run(FirstLook);
        run.Frames.Clear();
        run.AddFrame(run.Tour.Place, StoryboardFrame.Rank.Shown);
        run.Play();
        run.Run(RewardSeconds);
        run.AddFrame("afterwards", StoryboardFrame.Rank.Outcome);
        return run.Frames;
    }

    // Arrival, the last reward, and some touches, without which nobody could tell what the child does. Then always the one that tells most,
    // is furthest from all others and says something new.
    static List<StoryboardFrame> ChooseFrames(List<StoryboardFrame> all)
    {
        const int Touches = 3;
        List<StoryboardFrame> chosen = [all[0], all.FindLast(moment => moment.Importance == StoryboardFrame.Rank.Reward)!];
        var deeds = all.FindAll(static moment => moment.Importance == StoryboardFrame.Rank.Action);
        for (int i = 0; i < Touches; i++) AddBestOf(deeds);
        while (chosen.Count < Columns * Rows && AddBestOf(all)) { }
        return [.. chosen.OrderBy(moment => moment.Frame)];

        bool AddBestOf(List<StoryboardFrame> some)
        {
            if (some.MaxBy(Worth) is not { } best || Worth(best) <= 0) return false;
            chosen.Add(best);
            return true;
        }

        double Worth(StoryboardFrame moment)
        {
            // A touch that the sheet does not show yet counts as if it were so many frames further from the others.
            const int News = 120;
            long distance = chosen.Min(other => Math.Abs(other.Frame - moment.Frame));
            int repeats = chosen.Count(other => other.Caption == moment.Caption);
            if (distance > 0 && repeats == 0 && moment.Importance == StoryboardFrame.Rank.Action) distance += News;
            return (int)moment.Importance * Math.Sqrt(distance) / Math.Pow(moment.Importance >= StoryboardFrame.Rank.Shown
                ? 8 : 3, repeats);
        }
    }

    // Each finger is a ring, with the last stretch of its way behind it.
    static SKBitmap Take(ScreenCapture photo, IEnumerable<Finger> fingers)
    {
        const int Frames = 45, Radius = 30;
        var bitmap = photo.Take();
        using var canvas = new SKCanvas(bitmap);
        foreach (var finger in fingers)
            foreach (var (colour, width) in new[] { (SKColors.White, 13), (new SKColor(255, 0, 140), 7) })
            {
                using var pen =
                    new SKPaint { IsAntialias = true, IsStroke = true, Color = colour, StrokeWidth = width, StrokeCap = SKStrokeCap.Round };
                SKPoint[] way = [.. finger.Trail.TakeLast(Frames).Select(pixel => new SKPoint(pixel.X, bitmap.Height - pixel.Y))];
                canvas.DrawCircle(way[^1], Radius, pen);
                pen.StrokeWidth /= 2;
                canvas.DrawPoints(SKPointMode.Polygon, way, pen);
            }
        return bitmap;
    }

    static void Paste(SKCanvas sheet, int cell, SKBitmap bitmap, StoryboardFrame moment)
    {
        const int Letters = 58;
        float x = Gap + cell % Columns * (Width + Gap);
        float y = Gap + cell / Columns * (Height + CaptionHeight);
        using var image = SKImage.FromBitmap(bitmap);
        sheet.DrawImage(image, SKRect.Create(x, y, Width, Height), new SKSamplingOptions(SKFilterMode.Linear));
        string words = $"{moment.Frame * Time.Step:F0} s   {char.ToUpperInvariant(moment.Caption[0])}{moment.Caption[1..]}";
        sheet.Draw(words, x + Width / 2, y + Height + 2, 22 * MathF.Min(1, Letters / (float)words.Length), Palette.Night);
    }
}
