using System.Diagnostics;

namespace Toybox;

/// <summary>
/// Plays like a three-year-old: taps, drags, flings, wipes and presses for long, with several fingers, mostly on what can be touched, and
/// at any moment. The same seed plays the same. Let it loose on a scene with <see cref="Play"/>, or make it the
/// <see cref="Pointers.Player"/> of a world that runs.
/// </summary>
public sealed class Child : IPlayer
{
    const int Fingers = 5, LookEvery = 30, LookAtPicturesEvery = 600;

    // Seconds of play without a change, which long shows and quiet screens may need, and seconds of one frame.
    const int StillFor = 60, HangsAfter = 60;

    readonly Random random;
    readonly ChildFinger[] fingers = [.. Enumerable.Range(0, Fingers).Select(id => new ChildFinger(id))];
    readonly List<(SceneObject Thing, Vector2 Spot)> toys = [], pictures = [];
    readonly Dictionary<string, int> reached = [];
    readonly HashSet<string> seen = [];
    readonly List<int> pressed = [];
    int frame, awayFor;

    public Child(int seed = 1)
    {
        random = new(seed);
        for (int i = 0; i < Fingers; i++) fingers[i].Rest = 30 + 200 * i;
    }

    public int Touches { get; private set; }

    /// <summary>What it never puts a finger on, such as the way out of a place.</summary>
    public Predicate<SceneObject>? Shuns { get; init; }

    /// <summary>Plays in a new world, without a window and as fast as it goes, and looks for all that must not happen.</summary>
    /// <param name="scene">A name that has been registered.</param>
    public static ChildReport Play(string scene, float seconds, int seed = 1) => Play(scene, () => Scenes.Load(scene), seconds, seed);

    public static ChildReport Play(Scene scene, float seconds, int seed = 1) =>
        Play(scene.GetType().Name, () => Scenes.Open(scene), seconds, seed);

    static ChildReport Play(string name, Action open, float seconds, int seed)
    {
        World.Start(seed);
        using var check = new WorldCheck(StillFor);
        open();
        var child = new Child(seed);
        Pointers.Player = child;
        var clock = Stopwatch.StartNew();
        long frames = (long)MathF.Round(seconds / Time.Step);
        using var watch = new Timer(_ => GiveUp(name, seed), null, HangsAfter * 1000, Timeout.Infinite);
        for (int frame = 0; frame < frames && !World.IsQuitting; frame++)
        {
            World.Step();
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
            if (finger.IsDown) finger.Advance(random);
            else if (--finger.Rest <= 0) Touch(finger);
    }

    /// <summary>Lifts its fingers and leaves the world to somebody else. Made the player again, it goes on.</summary>
    public void Stop()
    {
        Pointers.Player = null;
        foreach (var finger in fingers)
        {
            if (finger.IsDown) Pointers.Release(finger.Id);
            finger.Forget();
        }
        awayFor = 0;
        World.Focus(true);
    }

    void Touch(ChildFinger finger)
    {
        Vector2 at = Aim(), way = new Vector2(random.NextSingle() - .5f, random.NextSingle() - .5f) * Screen.Height, none = default;
        if (Shuns is not null && NearMiss.MeantAt(at) is { } thing && Shuns(thing)) return;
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
        Touchable.FindToys(toys);
        if (Pointers.Sources.Count > 0 && frame % LookAtPicturesEvery == 1) Touchable.FindPictures(pictures);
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
