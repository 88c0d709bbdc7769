namespace Toybox;

/// <summary>One finger of a <see cref="TouchFuzzer"/>: it comes down, wanders somewhere and is lifted, sooner or later.</summary>
sealed class FuzzFinger(int id)
{
    const float JitterPixels = 3;

    Vector2 from;
    Vector2 to;
    Vector2 bend;
    int frame;
    int moveFrom;
    int moveTo;
    int end;
    bool isCancelled;

    public int Id => id;

    public bool IsDown { get; private set; }

    /// <summary>Frames until it may come down again.</summary>
    public int Rest { get; set; }

    /// <param name="bend">How far the way leaves the straight line.</param>
    public void Begin(Vector2 from, Vector2 to, Vector2 bend, int before, int moving, int after, bool isCancelled)
    {
        this.from = from;
        this.to = to;
        this.bend = bend;
        this.isCancelled = isCancelled;
        frame = 0;
        moveFrom = before;
        moveTo = before + moving;
        end = before + moving + after;
        IsDown = true;
        Pointers.Press(id, from);
    }

    public void Advance(Random random)
    {
        frame++;
        if (frame >= moveFrom && moveTo > moveFrom)
        {
            float progress = Math.Clamp((frame - moveFrom) / (float)(moveTo - moveFrom), 0, 1);
            var position = Vector2.Lerp(from, to, progress) + bend * MathF.Sin(progress * MathF.PI);
            Pointers.Move(id, position + JitterPixels * new Vector2(random.NextSingle() - .5f, random.NextSingle() - .5f));
        }
        if (frame < end) return;
        IsDown = false;
        if (isCancelled) Pointers.Cancel(id);
        else Pointers.Release(id);
    }

    /// <summary>The app has taken all fingers away.</summary>
    public void Reset() => IsDown = false;
}
