using System.Diagnostics;

namespace Toybox;

/// <summary>
/// Plays like a three-year-old: taps, drags, flings, wipes and presses for long, with several fingers, mostly on what can be touched, and
/// at any moment. What is on its way somewhere is most tempting, and so is what has only just been given away. The same seed plays the
/// same. Let it loose on a scene with <see cref="Play(string, float, int)"/>, or make it the <see cref="Pointers.Simulator"/> of a world that runs.
/// </summary>
public sealed class TouchFuzzer : IInputSimulator
{
    const int Fingers = 5;
    const int ScanInterval = 30;
    const int UiScanInterval = 600;

    // Seconds of play without a change, which long shows and quiet screens may need, and seconds of one frame.
    const int MaxStillSeconds = 60;
    const int HangTimeoutSeconds = 60;

    readonly Random random;
    readonly FuzzFinger[] fingers = [.. Enumerable.Range(0, Fingers).Select(id => new FuzzFinger(id))];
    // Seconds for which a thing that has been let go still tempts, and pixels by which things move that are on their way.
    const float TemptingSeconds = .5f;
    const float MinMovementPixels = 2;

    readonly List<(SceneObject Thing, Vector2 Spot)> toys = [];
    readonly List<(SceneObject Thing, Vector2 Spot)> pictures = [];
    readonly List<(SceneObject Thing, Vector2 Spot)> previousToys = [];
    readonly List<(SceneObject Thing, Vector2 Spot)> moving = [];
    readonly Dictionary<string, int> reached = [];
    readonly HashSet<string> seen = [];
    readonly List<int> pressed = [];
    int frame;
    int unfocusedFrames;
    (SceneObject Thing, double At)? lastReleased;

    public TouchFuzzer(int seed = 1)
    {
        random = new(seed);
        for (int i = 0; i < Fingers; i++) fingers[i].Rest = 30 + 200 * i;
    }

    public int TouchCount { get; private set; }

    /// <summary>What it never puts a finger on, such as the way out of a place.</summary>
    public Predicate<SceneObject>? Avoids { get; init; }

    /// <summary>Plays in a new world, without a window and as fast as it goes, and looks for all that must not happen.</summary>
    /// <param name="scene">A name that has been registered.</param>
    public static FuzzReport Play(string scene, float seconds, int seed = 1) => Play(scene, () => Scenes.Load(scene), seconds, seed);

    public static FuzzReport Play(Scene scene, float seconds, int seed = 1) =>
        Play(scene.GetType().Name, () => Scenes.Open(scene), seconds, seed);

    static FuzzReport Play(string name, Action open, float seconds, int seed)
    {
        World.Start(seed);
        using var check = new WorldCheck(MaxStillSeconds);
        open();
        var child = new TouchFuzzer(seed);
        Pointers.Simulator = child;
        var clock = Stopwatch.StartNew();
        long frames = (long)MathF.Round(seconds / Time.Step);
        using var watch = new Timer(_ => AbortHangingRun(name, seed), null, HangTimeoutSeconds * 1000, Timeout.Infinite);
        for (int frame = 0; frame < frames && !World.IsQuitting; frame++)
        {
            World.Step();
            check.UpdateHealthy();
            if (frame % ScanInterval != 0) continue;
            check.Inspect(child.TouchCount, child.toys.Count + child.pictures.Count);
            watch.Change(HangTimeoutSeconds * 1000, Timeout.Infinite);
        }
        double played = Time.UnscaledNow;
        World.End();
        return new(name, seed, played, clock.Elapsed.TotalSeconds, child.TouchCount, child.reached,
            [.. child.seen.Where(thing => !child.reached.ContainsKey(thing)).Order()], check.MinCoroutineCounts, check.Faults);
    }

    // A frame that never ends cannot report itself.
    static void AbortHangingRun(string scene, int seed)
    {
        Console.Error.WriteLine($"{scene}, seed {seed}: play hangs in the frame at {Time.UnscaledNow:F2} seconds.");
        Environment.Exit(1);
    }

    public void SendInput()
    {
        RecordTouched();
        if (frame++ % ScanInterval == 0) UpdateTargets();
        if (unfocusedFrames > 0)
        {
            if (--unfocusedFrames == 0) World.Focus(true);
            return;
        }
        // Somebody calls, or another app comes to the front.
        if (random.Next(60 * 60) == 0)
        {
            unfocusedFrames = random.Next(1, 60);
            World.Focus(false);
            foreach (var pointer in fingers) pointer.Reset();
            pressed.Clear();
            return;
        }
        foreach (var pointer in fingers)
            if (pointer.IsDown) Advance(pointer);
            else if (--pointer.Rest <= 0) Touch(pointer);
    }

    /// <summary>Lifts its fingers and leaves the world to somebody else. Made the player again, it goes on.</summary>
    public void Stop()
    {
        Pointers.Simulator = null;
        foreach (var pointer in fingers)
        {
            if (pointer.IsDown) Pointers.Release(pointer.Id);
            pointer.Reset();
        }
        unfocusedFrames = 0;
        World.Focus(true);
    }

    void Advance(FuzzFinger pointer)
    {
        var held = Held(pointer);
        pointer.Advance(random);
        if (pointer.IsDown || held is null) return;
        lastReleased = (held, Time.UnscaledNow);
        // What has just been promised to somebody is wanted back at once.
        if (random.Next(6) == 0) pointer.Rest = random.Next(1, 12);
    }

    static SceneObject? Held(FuzzFinger pointer)
    {
        foreach (var down in Pointers.Fingers)
            if (down.Id == pointer.Id) return down.IsDragging ? down.Dragged : null;
        return null;
    }

    void Touch(FuzzFinger pointer)
    {
        if (FindTemptingTarget() is { } position)
        {
            BeginTouchAt(pointer, position);
            return;
        }
        Vector2 point = ChooseTarget();
        Vector2 offset = new Vector2(random.NextSingle() - .5f, random.NextSingle() - .5f) * Screen.Height;
        Vector2 none = default;
        if (Avoids is not null && TouchTolerance.TargetAt(point) is { } sceneObject && Avoids(sceneObject)) return;
        bool isCancelled = random.Next(50) == 0;
        int kind = random.Next(100);
        // Taps, long presses, drags to other things, flings, wipes across the picture, scribbles.
        if (kind < 45) pointer.Begin(point, point, none, 0, 0, random.Next(1, 12), isCancelled);
        else if (kind < 53) pointer.Begin(point, point + offset * .01f, none, 0, random.Next(20, 150), 0, isCancelled);
        else if (kind < 78) pointer.Begin(point, ChooseTarget(), offset * .3f, random.Next(10), random.Next(8, 90),
            random.Next(60), isCancelled);
        else if (kind < 88) pointer.Begin(point, point + offset, none, 0, random.Next(2, 8), 0, isCancelled);
        else if (kind < 94)
            pointer.Begin(point, point with { X = random.NextSingle() * Screen.Width }, offset * .1f, 0, random.Next(5, 20),
                0, isCancelled);
        else pointer.Begin(point, point + offset * .2f, offset, 0, random.Next(30, 240), random.Next(30), isCancelled);

        TouchCount++;
        pressed.Add(pointer.Id);
        // The first one is the busiest; now and then all of them watch what happens.
        pointer.Rest = random.Next(60) * (1 + 4 * pointer.Id) + (random.Next(80) == 0 ? 600 : 0);
    }

    // Taps it, carries it off, or lets go in the moment in which it has taken hold.
    void BeginTouchAt(FuzzFinger pointer, Vector2 position)
    {
        if (Avoids is not null && TouchTolerance.TargetAt(position) is { } sceneObject && Avoids(sceneObject)) return;
        var away = position + new Vector2(random.NextSingle() - .5f, random.NextSingle() - .5f) * Screen.Height;
        switch (random.Next(3))
        {
            case 0: pointer.Begin(position, position, default, 0, 0, random.Next(1, 6), false); break;
            case 1: pointer.Begin(position, away, default, 0, random.Next(5, 40), random.Next(10), false); break;
            default: pointer.Begin(position, position + Vector2.Normalize(away - position) * 2 * Pointers.DragThreshold, default, 0, 1, 0,
                false); break;
        }
        TouchCount++;
        pressed.Add(pointer.Id);
        pointer.Rest = random.Next(40);
    }

    Vector2? FindTemptingTarget()
    {
        if (lastReleased is { } last && Time.UnscaledNow - last.At < TemptingSeconds && last.Thing.IsAlive && random.Next(2) == 0)
        {
            lastReleased = null;
            return TouchTargets.TouchPointOf(last.Thing);
        }
        return moving.Count > 0 && random.Next(5) == 0 && moving[random.Next(moving.Count)].Thing is { IsAlive: true } sceneObject
            ? TouchTargets.TouchPointOf(sceneObject) : null;
    }

    Vector2 ChooseTarget()
    {
        int count = toys.Count + pictures.Count;
        int choice = random.Next(Math.Max(count, 1));
        if (count == 0 || random.Next(6) == 0) return new Vector2(random.NextSingle(), random.NextSingle()) * Screen.Size;
        var position = choice < toys.Count ? toys[choice].Spot : pictures[choice - toys.Count].Spot;
        // Small hands miss, and take hold all the same.
        return position + 2 * Pointers.Fingertip * new Vector2(random.NextSingle() - .5f, random.NextSingle() - .5f);
    }

    void UpdateTargets()
    {
        previousToys.Clear();
        previousToys.AddRange(toys);
        TouchTargets.FindToys(toys);
        moving.Clear();
        foreach (var toy in toys)
            if (previousToys.Exists(old => old.Thing == toy.Thing
                && Vector2.Distance(old.Spot, toy.Spot) > MinMovementPixels)) moving.Add(toy);
        if (Pointers.HitTesters.Count > 0 && frame % UiScanInterval == 1) TouchTargets.FindUiTargets(pictures);
        foreach (var (sceneObject, _) in toys) seen.Add(sceneObject.Name);
        foreach (var (sceneObject, _) in pictures) seen.Add(sceneObject.Name);
    }

    // Whom the fingers of the last frame have found.
    void RecordTouched()
    {
        foreach (int id in pressed)
            foreach (var pointer in Pointers.Fingers)
                if (pointer.Id == id)
                {
                    var sceneObject = pointer.Pressed ?? pointer.Dragged;
                    Count(sceneObject);
                    // A press on what only waits for a click is felt by the thing that it is a part of.
                    if (pointer.Clickable != sceneObject) Count(pointer.Clickable);
                }
        pressed.Clear();

        void Count(SceneObject? sceneObject)
        {
            if (sceneObject is not null) reached[sceneObject.Name] = reached.GetValueOrDefault(sceneObject.Name) + 1;
        }
    }
}
