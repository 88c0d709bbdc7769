namespace Toybox.Rounds;

/// <summary>A finger that is down: for gestures that <see cref="Round"/> has no verb for, and for two hands.</summary>
public sealed class Finger
{
    readonly TrialRun trialRun;
    readonly int id;
    readonly List<Vector2> trail = [];
    float scrubTime;

    internal Finger(TrialRun run, int id, Vector2 position)
    {
        this.trialRun = run;
        this.id = id;
        trail.Add(position);
        Pointers.Press(id, position);
    }

    public Vector2 Pixel => trail[^1];

    /// <summary>Where it has been since it came down.</summary>
    internal IReadOnlyList<Vector2> Trail => trail;

    internal int Id => id;

    /// <summary>Goes to something that is in the picture, and follows it on the way if it moves.</summary>
    public Finger MoveTo(Target target, float seconds = .5f)
    {
        Vector2 from = Pixel;
        Vector2 to = trialRun.WaitForVisiblePoint(target);
        int frames = Math.Max(TrialRun.FramesIn(seconds), 1);
        for (int frame = 1; frame <= frames; frame++)
        {
            to = target.Pixel ?? to;
            MoveToPixel(Vector2.Lerp(from, to, frame / (float)frames));
        }
        return this;
    }

    /// <summary>Goes so many heights of the picture to the right and up.</summary>
    public Finger MoveBy(float x, float y, float seconds = .5f)
    {
        Vector2 from = Pixel;
        Vector2 offset = new Vector2(x, y) * Screen.Height;
        int frames = Math.Max(TrialRun.FramesIn(seconds), 1);
        for (int frame = 1; frame <= frames; frame++) MoveToPixel(from + offset * frame / frames);
        return this;
    }

    /// <summary>One frame in which the finger goes toward a pixel, as fast as a hand can.</summary>
    public Finger StepToward(Vector2 pixel)
    {
        const float HeightsASecond = 3;
        var offset = pixel - Pixel;
        float max = HeightsASecond * Screen.Height * Time.Step;
        MoveToPixel(offset.Length() <= max ? pixel : Pixel + Vector2.Normalize(offset) * max);
        return this;
    }

    /// <summary>One frame of going to and fro, and slowly up and down, all over something.</summary>
    public Finger Scrub(Target over)
    {
        scrubTime += Time.Step;
        var size = Vector2.Max(over.Thing is { } sceneObject ? Visibility.AreaOf(sceneObject)?.Size ?? default : default,
            new(Screen.Height / 8f));
        return StepToward((over.Pixel ?? Pixel) + .4f * size * new Vector2(MathF.Sin(11 * scrubTime), MathF.Sin(2.3f * scrubTime)));
    }

    public void Lift()
    {
        Pointers.Release(id);
        trialRun.Fingers.Remove(this);
        trialRun.Step();
    }

    // No finger gets beyond the edge of the glass.
    void MoveToPixel(Vector2 pixel)
    {
        pixel = Vector2.Clamp(pixel, Vector2.One, Screen.Size - Vector2.One);
        if (pixel != Pixel)
        {
            trail.Add(pixel);
            Pointers.Move(id, pixel);
        }
        trialRun.Step();
    }
}
