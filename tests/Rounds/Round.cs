namespace Toybox.Rounds;

/// <summary>
/// A player of one place. It looks at the scene, does the next right thing with a finger, and knows the reward when it comes. It calls
/// nothing of the game and sets nothing, and it may find the place in any state. Each play gets a new one.
/// </summary>
/// <remarks>
/// Words such as <c>until</c> say what is to come true ("the pig is clean"): failures and storyboards quote them. Every verb first waits
/// for its target to be within reach.
/// </remarks>
/// <param name="place">The scene's name, as for <c>--scene</c>.</param>
public abstract class Round(string place)
{
    /// <summary>Seconds after which the player gives up, unless a verb is told otherwise.⧉2</summary>
    protected const float Timeout = 30;
    protected const float LongTimeout = 180;

    TrialRun trialRun = null!;

    public string Place => place;

    /// <summary>False once the view has set out for another place.</summary>
    protected bool IsHere => trialRun.Tour.IsHere;

    /// <summary>
    /// From wherever the game stands to its <see cref="Reward"/>. In free play: each chain in turn, each with its reward.
    /// </summary>
    protected abstract void Play();

    /// <summary>Packs of content for one game need not all go through the long trials.</summary>
    protected internal virtual bool RunsTrial(string trial) => true;

    /// <summary>How one leaves the place and comes back, if not along a row of sub-scenes.</summary>
    protected internal virtual Tour NewTour() => new RowTour(place);

    /// <summary>
    /// What answers a finger, and yet may be out of the picture or behind something whenever the idle trial looks: its name, and why.
    /// </summary>
    protected internal virtual Dictionary<string, string> HiddenOnPurpose => [];

    /// <summary>What is right to have no answer of its own to a tap: its name, and why.</summary>
    protected internal virtual Dictionary<string, string> SilentOnPurpose => [];

    /// <summary>The same for what has been tapped already, and has nothing more to say to that.</summary>
    protected internal virtual Dictionary<string, string> SpentOnPurpose => [];

    /// <summary>The first component of a class in the place, or else in the play set around it. Waits if there is none yet.</summary>
    protected T Require<T>(Func<T, bool>? which = null) where T : class
    {
        T? found = null;
        trialRun.WaitUntil($"a {typeof(T).Name} is there",
            () => (found = All<T>().Find(one => which?.Invoke(one) ?? true)) is not null, Timeout);
        return found!;
    }

    /// <summary>The component on or below the object of that name.</summary>
    protected T Require<T>(string name) where T : class
    {
        T? found = null;
        trialRun.WaitUntil($"\"{name}\" is there, with a {typeof(T).Name}",
            () => (found = Visibility.Find(name)?.GetBelow<T>()) is not null, Timeout);
        return found!;
    }

    /// <summary>All that are switched on in the place; if it has none, those of the play set around it.</summary>
    protected List<T> All<T>() where T : class
    {
        var all = Scenes.FindAll<T>();
        return Those(trialRun.Tour.Owns) is [_, ..] own ? own : Those(sceneObject => !sceneObject.Scene.IsIsolated);

        List<T> Those(Func<SceneObject, bool> fits) => all.FindAll(one => one is Component part && fits(part.Object));
    }

    /// <summary>Whether a finger would get at it right now.</summary>
    protected bool CanTouch(Target target) => Visibility.FindTouchPoint(target, trialRun.IsStrict, out _) is null;

    /// <summary>What a finger gets at instead, where the middle of a target is seen: what is in the way can be taken away.</summary>
    protected static SceneObject? InTheWayOf(Target target) => target.Pixel is { } pixel ? Visibility.ListenerAt(pixel) : null;

    /// <summary>Whether its middle is in the picture.</summary>
    protected static bool CanSee(Target target) =>
        target.Thing is not { IsActiveInHierarchy: false } && Visibility.FindVisiblePoint(target, isStrict: false, out _) is null;

    /// <summary>Keeps an eye on something brief: the answer is true from the first frame on in which it was so.</summary>
    protected Func<bool> Watch(Func<bool> happens) => trialRun.Watch(happens);

    /// <summary>Keeps an ear open: the answer is true once a sound has begun that has these letters in its name.</summary>
    protected Func<bool> ListenFor(string sound) => trialRun.ListenFor(sound);

    /// <summary>One of several, by the trial's seed and without using up the game's own chance.</summary>
    protected T AnyOf<T>(params IReadOnlyList<T> choices) =>
        choices.Count > 0
        ? choices[trialRun.Random.Next(choices.Count)] : throw Failure($"The player found no {typeof(T).Name} to choose.");

    protected void Tap(Target target)
    {
        var finger = trialRun.Press(target, isTap: true);
        Wait(trialRun.Hand.Rest(Pointers.Fingers.First(down => down.Id == finger.Id)));
        trialRun.AddFrame(target.IsNamed ? $"Tap: {target}" : "A tap", StoryboardFrame.Rank.Action);
        finger.Lift();
        Wait(.2f);
    }

    protected void Hold(Target target, float seconds)
    {
        var finger = Press(target);
        Wait(seconds);
        trialRun.AddFrame($"Hold: {target}", StoryboardFrame.Rank.Action);
        finger.Lift();
    }

    protected void Hold(Target target, string until, Func<bool> condition, float atMost = Timeout)
    {
        var finger = Press(target);
        trialRun.WaitUntil(until, condition, atMost, doing: $"Hold: {target}");
        finger.Lift();
    }

    /// <summary>Takes a thing somewhere, rests there a moment, and lets go.</summary>
    protected void Drag(Target target, Target onto, float holdFor = .3f)
    {
        var finger = Carry(target, onto);
        var aside = trialRun.Hand.Drop();
        for (int frame = TrialRun.FramesIn(holdFor); frame > 0; frame--) finger.StepToward(onto.Pixel + aside ?? finger.Pixel);
        finger.Lift();
        Wait(.1f);
    }

    /// <summary>Takes a thing somewhere and keeps it there, such as a can over a plant.</summary>
    protected void Drag(Target target, Target onto, string until, Func<bool> condition, float atMost = Timeout)
    {
        var finger = Carry(target, onto);
        string doing = onto.IsNamed ? $"Hold {target} at {onto}" : $"Hold {target}";
        trialRun.WaitUntil(until, condition, atMost, doing, step: () => finger.StepToward(onto.Pixel ?? finger.Pixel));
        finger.Lift();
        Wait(.1f);
    }

    /// <summary>Draws a thing along a way, a stretch in so many seconds.</summary>
    protected void DragAlong(Target target, IEnumerable<Target> along, float secondsEach = .3f)
    {
        var finger = Press(target);
        foreach (var stop in along) finger.MoveTo(stop, secondsEach);
        trialRun.AddFrame($"Draw along: {target}", StoryboardFrame.Rank.Action);
        finger.Lift();
    }

    /// <summary>Scrubs for a while.</summary>
    protected void Rub(Target tool, Target over, float seconds)
    {
        var finger = Press(tool).MoveTo(over);
        for (int frame = TrialRun.FramesIn(seconds); frame > 0; frame--) finger.Scrub(over);
        trialRun.AddFrame($"Rub {over} with {tool}", StoryboardFrame.Rank.Action);
        finger.Lift();
    }

    /// <summary>Scrubs to and fro, and slowly up and down, all over something.</summary>
    /// <param name="tool">What the finger holds; for a bare finger the same as <paramref name="over"/>.</param>
    protected void Rub(Target tool, Target over, string until, Func<bool> condition, float atMost = Timeout)
    {
        var finger = Press(tool).MoveTo(over);
        trialRun.WaitUntil(until, condition, atMost, doing: $"Rub {over}", step: () => finger.Scrub(over));
        finger.Lift();
    }

    /// <summary>A quick wipe that begins on a target and goes so many heights of the picture to the right and up.</summary>
    protected void Flick(Target target, float x, float y = 0, float seconds = .12f)
    {
        var finger = Press(target).MoveBy(x, y, seconds);
        trialRun.AddFrame($"Flick: {target}", StoryboardFrame.Rank.Action);
        finger.Lift();
        Wait(.2f);
    }

    /// <summary>
    /// Keeps a finger down and leads it toward a goal, which is chosen anew in every frame and may lie beside the picture.
    /// </summary>
    protected void Steer(Target target, Func<Target> toward, string until, Func<bool> condition, float atMost = LongTimeout)
    {
        var finger = Press(target);
        trialRun.WaitUntil(until, condition, atMost, doing: $"Steer {target}",
            step: () => finger.StepToward(toward().Pixel ?? finger.Pixel));
        finger.Lift();
    }

    /// <summary>Puts a finger down and leaves it there.</summary>
    protected Finger Press(Target target) => trialRun.Press(target);

    protected void Wait(float seconds) => trialRun.Run(seconds);

    protected void WaitUntil(string until, Func<bool> condition, float atMost = Timeout) => trialRun.WaitUntil(until, condition, atMost);

    /// <summary>Does the next right thing again and again until something is so; not at all if it is so already.</summary>
    /// <param name="next">May do nothing: then the player watches for a moment.</param>
    protected void Until(string until, Func<bool> condition, Action next, float atMost = LongTimeout) =>
        trialRun.WaitUntil(until, condition, atMost, step: () =>
        {
            next();
            if (!condition()) Wait(.1f);
        });

    /// <summary>The same until something is found, such as a free seat or whoever is next.</summary>
    protected T Until<T>(string until, Func<T?> find, Action? next = null, float atMost = LongTimeout) where T : class
    {
        T? found = null;
        Until(until, () => (found = find()) is not null, () => next?.Invoke(), atMost);
        return found!;
    }

    /// <summary>This moment belongs on the storyboard, with these words.</summary>
    protected void Show(string words) => trialRun.AddFrame(words, StoryboardFrame.Rank.Shown);

    /// <summary>Waits for what the child has played for. A round that never comes here has failed.</summary>
    protected void Reward(string what, Func<bool> condition, float atMost = Timeout)
    {
        trialRun.WaitUntil(what, condition, atMost);
        trialRun.Reward(what);
    }

    /// <summary>To be thrown when the player sees something that must not be.</summary>
    protected RoundException Failure(string words) => trialRun.Failure(words);

    internal void Join(TrialRun run) => this.trialRun = run;

    internal void PlayThrough() => Play();

    Finger Carry(Target target, Target onto)
    {
        var finger = Press(target).MoveTo(onto);
        trialRun.AddFrame(onto.IsNamed ? $"Drag {target} to {onto}" : $"Drag {target}", StoryboardFrame.Rank.Action);
        return finger;
    }
}
