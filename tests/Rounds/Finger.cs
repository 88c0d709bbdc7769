namespace Toybox.Rounds;

/// <summary>
/// Simulated finger on the screen. Use it for gestures that <see cref="Round"/> has no method for, and for several fingers at once.
/// </summary>
public sealed class Finger
{
    readonly TrialRun run;
    readonly int id;
    readonly List<Vector2> trail = [];
    float scrubTime;

    internal Finger(TrialRun run, int id, Vector2 position)
    {
        this.run = run;
        this.id = id;
        trail.Add(position);
        Pointers.Press(id, position);
    }

    /// <summary>Current position, in pixels.</summary>
    public Vector2 Pixel => trail[^1];

    /// <summary>All positions since the finger came down, in pixels.</summary>
    internal IReadOnlyList<Vector2> Trail => trail;

    internal int Id => id;

    /// <summary>Waits until a target is on the screen, and moves there. Follows the target if it moves.</summary>
    public Finger MoveTo(Target target, float seconds = .5f)
    {
        Vector2 from = Pixel;
        Vector2 to = run.WaitForVisiblePoint(target);
        int frames = Math.Max(TrialRun.FramesIn(seconds), 1);
        for (int frame = 1; frame <= frames; frame++)
        {
            to = target.Pixel ?? to;
            MoveToPixel(Vector2.Lerp(from, to, frame / (float)frames));
        }
        return this;
    }

    /// <summary>Moves by an offset.</summary>
    /// <param name="x">Distance to the right, as a fraction of the screen height.</param>
    /// <param name="y">Distance upward, as a fraction of the screen height.</param>
    public Finger MoveBy(float x, float y, float seconds = .5f)
    {
        Vector2 from = Pixel;
        Vector2 offset = new Vector2(x, y) * Screen.Height;
        int frames = Math.Max(TrialRun.FramesIn(seconds), 1);
        for (int frame = 1; frame <= frames; frame++) MoveToPixel(from + offset * frame / frames);
        return this;
    }

    /// <summary>Moves toward a pixel for one frame, at most as fast as a hand.</summary>
    public Finger StepToward(Vector2 pixel)
    {
        const float MaxScreenHeightsPerSecond = 3;
        var offset = pixel - Pixel;
        float maxDistance = MaxScreenHeightsPerSecond * Screen.Height * Time.FrameSeconds;
        MoveToPixel(offset.Length() <= maxDistance ? pixel : Pixel + Vector2.Normalize(offset) * maxDistance);
        return this;
    }

    /// <summary>Rubs a target for one frame, quickly to and fro and slowly up and down.</summary>
    public Finger Scrub(Target over)
    {
        // In radians per second.
        const float HorizontalFrequency = 11;
        const float VerticalFrequency = 2.3f;
        // As a fraction of the size of the target.
        const float Amplitude = .4f;

        scrubTime += Time.FrameSeconds;
        var size = new Vector2(Screen.Height / 8f);
        if (over.Object is { } sceneObject && Visibility.AreaOf(sceneObject) is { } area) size = Vector2.Max(area.Size, size);
        var phase = new Vector2(MathF.Sin(HorizontalFrequency * scrubTime), MathF.Sin(VerticalFrequency * scrubTime));
        return StepToward((over.Pixel ?? Pixel) + Amplitude * size * phase);
    }

    public void Lift()
    {
        Pointers.Release(id);
        run.Fingers.Remove(this);
        run.Step();
    }

    // Moves for one frame, within the screen.
    void MoveToPixel(Vector2 pixel)
    {
        pixel = Vector2.Clamp(pixel, Vector2.One, Screen.Size - Vector2.One);
        if (pixel != Pixel)
        {
            trail.Add(pixel);
            Pointers.Move(id, pixel);
        }
        run.Step();
    }
}
