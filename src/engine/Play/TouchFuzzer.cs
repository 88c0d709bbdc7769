using System.Diagnostics;

namespace Toybox;

/// <summary>
/// Plays like a three-year-old: taps, drags, flings, wipes and presses for long, with several fingers, mostly on what can be touched, and
/// at any moment. What is on its way somewhere is most tempting, and so is what has only just been given away. The same seed plays the
/// same. Let it loose on a scene with <see cref="Play"/>, or make it the <see cref="Pointers.Simulator"/> of a world that runs.
/// </summary>
public sealed class TouchFuzzer : IInputSimulator
{
    const int Fingers = 5, LookEvery = 30, LookAtPicturesEvery = 600;

    // Seconds of play without a change, which long shows and quiet screens may need, and seconds of one frame.
    const int StillFor = 60, HangsAfter = 60;

    readonly Random random;
    readonly FuzzFinger[] fingers = [.. Enumerable.Range(0, Fingers).Select(id => new FuzzFinger(id))];
    // Seconds for which a thing that has been let go still tempts, and pixels by which things move that are on their way.
    const float Tempts = .5f, Stirs = 2;

    readonly List<(SceneObject Thing, Vector2 Spot)> toys = [], pictures = [], before = [], moving = [];
    readonly Dictionary<string, int> reached = [];
    readonly HashSet<string> seen = [];
    readonly List<int> pressed = [];
    int frame, awayFor;
    (SceneObject Thing, double At)? given;

    public TouchFuzzer(int seed = 1)
    {
        random = new(seed);
        for (int i = 0; i < Fingers; i++) fingers[i].Rest = 30 + 200 * i;
    }

    public int Touches { get; private set; }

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
        using var check = new WorldCheck(StillFor);
        open();
        var child = new TouchFuzzer(seed);
        Pointers.Simulator = child;
        var clock = Stopwatch.StartNew();
        long frames = (long)MathF.Round(seconds / Time.Step);
        using var watch = new Timer(_ => GiveUp(name, seed), null, HangsAfter * 1000, Timeout.Infinite);
        for (int frame = 0; frame < frames && !World.IsQuitting; frame++)
        {
            World.Step();
            check.Glance();
            if (frame % LookEvery != 0) continue;
            check.Look(child.Touches, child.toys.Count + child.pictures.Count);
            watch.Change(HangsAfter * 1000, Timeout.Infinite);
        }
        double played = Time.UnscaledNow;
        World.End();
        return new(name, seed, played, clock.Elapsed.TotalSeconds, child.Touches, child.reached,
            [.. child.seen.Where(thing => !child.reached.ContainsKey(thing)).Order()], check.FewestRoutines, check.Faults);
    }

    // A frame that never ends cannot report itself.
    static void GiveUp(string scene, int seed)
    {
        Console.Error.WriteLine($"{scene}, seed {seed}: play hangs in the frame at {Time.UnscaledNow:F2} seconds.");
        Environment.Exit(1);
    }

    public void Act()
    {
        Note();
        if (frame++ % LookEvery == 0) Look();
        if (awayFor > 0)
        {
            if (--awayFor == 0) World.Focus(true);
            return;
        }
        // Somebody calls, or another app comes to the front.
        if (random.Next(60 * 60) == 0)
        {
            awayFor = random.Next(1, 60);
            World.Focus(false);
            foreach (var finger in fingers) finger.Forget();
            pressed.Clear();
            return;
        }
        foreach (var finger in fingers)
            if (finger.IsDown) Advance(finger);
            else if (--finger.Rest <= 0) Touch(finger);
    }

    /// <summary>Lifts its fingers and leaves the world to somebody else. Made the player again, it goes on.</summary>
    public void Stop()
    {
        Pointers.Simulator = null;
        foreach (var finger in fingers)
        {
            if (finger.IsDown) Pointers.Release(finger.Id);
            finger.Forget();
        }
        awayFor = 0;
        World.Focus(true);
    }

    void Advance(FuzzFinger finger)
    {
        var held = Held(finger);
        finger.Advance(random);
        if (finger.IsDown || held is null) return;
        given = (held, Time.UnscaledNow);
        // What has just been promised to somebody is wanted back at once.
        if (random.Next(6) == 0) finger.Rest = random.Next(1, 12);
    }

    static SceneObject? Held(FuzzFinger finger)
    {
        foreach (var down in Pointers.Fingers)
            if (down.Id == finger.Id) return down.IsDragging ? down.Dragged : null;
        return null;
    }

    void Touch(FuzzFinger finger)
    {
        if (Tempting() is { } spot)
        {
            Snatch(finger, spot);
            return;
        }
        Vector2 at = Aim(), way = new Vector2(random.NextSingle() - .5f, random.NextSingle() - .5f) * Screen.Height, none = default;
        if (Avoids is not null && TouchTolerance.MeantAt(at) is { } thing && Avoids(thing)) return;
        bool isCancelled = random.Next(50) == 0;
        int kind = random.Next(100);
        // Taps, long presses, drags to other things, flings, wipes across the picture, scribbles.
        if (kind < 45) finger.Begin(at, at, none, 0, 0, random.Next(1, 12), isCancelled);
        else if (kind < 53) finger.Begin(at, at + way * .01f, none, 0, random.Next(20, 150), 0, isCancelled);
        else if (kind < 78) finger.Begin(at, Aim(), way * .3f, random.Next(10), random.Next(8, 90), random.Next(60), isCancelled);
        else if (kind < 88) finger.Begin(at, at + way, none, 0, random.Next(2, 8), 0, isCancelled);
        else if (kind < 94)
            finger.Begin(at, at with { X = random.NextSingle() * Screen.Width }, way * .1f, 0, random.Next(5, 20), 0, isCancelled);
        else finger.Begin(at, at + way * .2f, way, 0, random.Next(30, 240), random.Next(30), isCancelled);

        Touches++;
        pressed.Add(finger.Id);
        // The first one is the busiest; now and then all of them watch what happens.
        finger.Rest = random.Next(60) * (1 + 4 * finger.Id) + (random.Next(80) == 0 ? 600 : 0);
    }

    // Taps it, carries it off, or lets go in the moment in which it has taken hold.
    void Snatch(FuzzFinger finger, Vector2 at)
    {
        if (Avoids is not null && TouchTolerance.MeantAt(at) is { } thing && Avoids(thing)) return;
        var away = at + new Vector2(random.NextSingle() - .5f, random.NextSingle() - .5f) * Screen.Height;
        switch (random.Next(3))
        {
            case 0: finger.Begin(at, at, default, 0, 0, random.Next(1, 6), false); break;
            case 1: finger.Begin(at, away, default, 0, random.Next(5, 40), random.Next(10), false); break;
            default: finger.Begin(at, at + Vector2.Normalize(away - at) * 2 * Pointers.DragThreshold, default, 0, 1, 0, false); break;
        }
        Touches++;
        pressed.Add(finger.Id);
        finger.Rest = random.Next(40);
    }

    Vector2? Tempting()
    {
        if (given is { } last && Time.UnscaledNow - last.At < Tempts && last.Thing.IsAlive && random.Next(2) == 0)
        {
            given = null;
            return TouchTargets.SpotOn(last.Thing);
        }
        return moving.Count > 0 && random.Next(5) == 0 && moving[random.Next(moving.Count)].Thing is { IsAlive: true } thing
            ? TouchTargets.SpotOn(thing) : null;
    }

    Vector2 Aim()
    {
        int count = toys.Count + pictures.Count, choice = random.Next(Math.Max(count, 1));
        if (count == 0 || random.Next(6) == 0) return new Vector2(random.NextSingle(), random.NextSingle()) * Screen.Size;
        var spot = choice < toys.Count ? toys[choice].Spot : pictures[choice - toys.Count].Spot;
        // Small hands miss, and take hold all the same.
        return spot + 2 * Pointers.Fingertip * new Vector2(random.NextSingle() - .5f, random.NextSingle() - .5f);
    }

    void Look()
    {
        before.Clear();
        before.AddRange(toys);
        TouchTargets.FindToys(toys);
        moving.Clear();
        foreach (var toy in toys)
            if (before.Exists(old => old.Thing == toy.Thing && Vector2.Distance(old.Spot, toy.Spot) > Stirs)) moving.Add(toy);
        if (Pointers.HitTesters.Count > 0 && frame % LookAtPicturesEvery == 1) TouchTargets.FindPictures(pictures);
        foreach (var (thing, _) in toys) seen.Add(thing.Name);
        foreach (var (thing, _) in pictures) seen.Add(thing.Name);
    }

    // Whom the fingers of the last frame have found.
    void Note()
    {
        foreach (int id in pressed)
            foreach (var finger in Pointers.Fingers)
                if (finger.Id == id)
                {
                    var thing = finger.Pressed ?? finger.Dragged;
                    Count(thing);
                    // A press on what only waits for a click is felt by the thing that it is a part of.
                    if (finger.Clickable != thing) Count(finger.Clickable);
                }
        pressed.Clear();

        void Count(SceneObject? thing)
        {
            if (thing is not null) reached[thing.Name] = reached.GetValueOrDefault(thing.Name) + 1;
        }
    }
}
