namespace Toybox;

/// <summary>
/// Sequence (timeline) of tweens, callbacks and nested sequences, which run one after another or in parallel. All parts must be added
/// before the next frame. Easing, delay and repetition can be set for each part and for the whole sequence.
/// </summary>
public sealed class TweenSequence : Tweener
{
    readonly List<(float Start, Tweener Tween)> parts = [];
    double currentTime;
    float newestStart;
    int currentPass;

    internal TweenSequence(object owner) : base(owner, seconds: 0, Ease.Linear) { }

    // Duration of the sequence without repetitions, in seconds.
    float Length
    {
        get => Timing.SecondsPerPass;
        set => Timing = Timing with { SecondsPerPass = value };
    }

    /// <summary>Adds a tween to the end of the sequence, after all previous parts.</summary>
    public TweenSequence Append(Tweener tween) => Insert(Length, tween);

    public TweenSequence Append(Action callback) => Insert(Length, callback);

    /// <summary>Adds a tween that runs in parallel with the most recently added part: both start together.</summary>
    public TweenSequence Join(Tweener tween) => Insert(newestStart, tween);

    public TweenSequence Join(Action callback) => Insert(newestStart, callback);

    /// <summary>Inserts a tween at the given time, in seconds since the start of the sequence.</summary>
    public TweenSequence Insert(float seconds, Tweener tween)
    {
        if (tween.Sequence is not null || !tween.IsAlive || tween == this)
            throw new InvalidOperationException("A tween can be added to one sequence only, and only once.");
        if (double.IsInfinity(tween.Timing.SecondsWithDelay))
            throw new InvalidOperationException("A sequence cannot contain an endless tween. Repeat the sequence instead.");
        tween.Sequence = this;
        newestStart = seconds;
        Length = MathF.Max(Length, (float)(seconds + tween.Timing.SecondsWithDelay));
        parts.Insert(FindIndexAfter(seconds), (seconds, tween));
        return this;
    }

    public TweenSequence Insert(float seconds, Action callback) => Insert(seconds, new TweenCallback(Target, callback));

    /// <summary>
    /// Adds a pause in seconds to the end of the sequence. A following <see cref="Join(Tweener)"/> starts together with it.
    /// </summary>
    public TweenSequence Wait(float seconds)
    {
        newestStart = Length;
        Length += seconds;
        return this;
    }

    internal override void Rewind()
    {
        RestoreParts();
        currentPass = 0;
        CurrentStage = Stage.Waiting;
    }

    internal override void ApplyProgress(float progress) => Seek(progress * Length);

    internal override void ApplyPass(int pass, float fraction)
    {
        // Completes each pass before the next one starts, even if several passes end in the same frame.
        while (currentPass < pass && IsAlive) FinishCurrentPass();
        currentPass = pass;
        ApplyProgress(Timing.GetProgress(pass, fraction));
    }

    internal override void End()
    {
        foreach (var (_, tween) in parts) tween.Kill();
    }

    void FinishCurrentPass()
    {
        int next = currentPass + 1;
        Seek(Timing.RunsBackwards(currentPass) ? 0 : Length);
        if (!Timing.RunsBackwards(next)) RestoreParts();
        currentPass = next;
    }

    // Returns the index behind all parts that start at or before a time.
    int FindIndexAfter(float seconds)
    {
        int index = parts.Count;
        while (index > 0 && parts[index - 1].Start > seconds) index--;
        return index;
    }

    void Seek(double time)
    {
        double previousTime = currentTime;
        currentTime = time;
        if (time >= previousTime) AdvanceParts(time);
        else RewindParts(previousTime, time);
    }

    void AdvanceParts(double time)
    {
        for (int i = 0; i < parts.Count && parts[i].Start <= time + Time.Tolerance; i++) parts[i].Tween.AdvanceTo(time - parts[i].Start);
    }

    // Rewinds the parts that have started, the last one first.
    void RewindParts(double previousTime, double time)
    {
        for (int i = parts.Count - 1; i >= 0; i--)
            if (parts[i].Start < previousTime) parts[i].Tween.RewindTo(time - parts[i].Start);
    }

    // Rewinds the parts in reverse order, so that each part restores its own start value.
    void RestoreParts()
    {
        for (int i = parts.Count - 1; i >= 0; i--) parts[i].Tween.Rewind();
        currentTime = 0;
    }
}
