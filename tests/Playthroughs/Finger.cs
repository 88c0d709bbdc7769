namespace Toybox.Playthroughs;

/// <summary>
/// Simulated finger for automated playthroughs. Used for multi-touch, and for gestures that are not covered by the methods of <see
/// cref="Playthrough"/>.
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

    /// <summary>Current position of the finger on the screen, in pixels.</summary>
    public Vector2 Pixel => trail[^1];

    /// <summary>All positions of the finger since it was pressed down, in pixels.</summary>
    internal IReadOnlyList<Vector2> Trail => trail;

    internal int Id => id;

    /// <summary>Waits until a target is on the screen, and moves the finger there. Follows a moving target.</summary>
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

    /// <summary>Moves the finger by an offset.</summary>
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

    /// <summary>Moves the finger one frame's step towards a pixel position, no faster than a real hand.</summary>
    public Finger StepToward(Vector2 pixel)
    {
        const float MaxScreenHeightsPerSecond = 3;
        var offset = pixel - Pixel;
        float maxDistance = MaxScreenHeightsPerSecond * Screen.Height * Time.FrameSeconds;
        MoveToPixel(offset.Length() <= maxDistance ? pixel : Pixel + Vector2.Normalize(offset) * maxDistance);
        return this;
    }

    /// <summary>Scrubs a target for one frame, with fast horizontal and slow vertical movements.</summary>
    public Finger Scrub(Target over)
    {
        // Angular frequency of the finger's horizontal movement, in radians per second.
        const float HorizontalFrequency = 11;
        const float VerticalFrequency = 2.3f;
        // Amplitude of the finger's movement, as a fraction of the target's size.
        const float Amplitude = .4f;

        scrubTime += Time.FrameSeconds;
        var size = new Vector2(Screen.Height / 8f);
        if (over.Object is { } sceneObject && ScreenAreas.GetArea(sceneObject) is { } area) size = Vector2.Max(area.Size, size);
        var phase = new Vector2(MathF.Sin(HorizontalFrequency * scrubTime), MathF.Sin(VerticalFrequency * scrubTime));
        return StepToward((over.Pixel ?? Pixel) + Amplitude * size * phase);
    }

    public void Lift()
    {
        Pointers.Release(id);
        run.Fingers.Remove(this);
        run.Step();
    }

    // Moves the finger to a position in pixels in one frame, clamped to the screen.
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
