namespace Toybox.Playthroughs;

/// <summary>
/// Base class for an automated playthrough of one scene, which simulates touches until the goal of the game is reached. A playthrough only
/// reads the state of the game and can start in any state. Each playthrough uses a new instance.
/// </summary>
/// <remarks>
/// The texts that name a goal, such as "the pig is clean", are quoted in failure messages and storyboards. All touch methods first wait
/// until their target can be touched.
/// </remarks>
/// <param name="scene">Name of the scene, as for the <c>--scene</c> option.</param>
public abstract class Playthrough(string scene)
{
    /// <summary>Default timeout of a single step, in seconds.</summary>
    protected const float Timeout = 30;

    /// <summary>Timeout for long waits and for steps that are retried until they succeed, in seconds.</summary>
    protected const float LongTimeout = 180;

    TrialRun trialRun = null!;

    public string SceneName => scene;

    /// <summary>Whether the player is in the scene. False as soon as a transition to another scene begins.</summary>
    protected bool IsInScene => trialRun.Navigator.IsInScene;

    /// <summary>
    /// Plays the game from any state until its goal is reached, and ends with <see cref="WaitForReward"/>. If the scene has several
    /// independent games, plays them one after the other.
    /// </summary>
    protected abstract void Play();

    /// <summary>
    /// Whether a given end-to-end test runs this playthrough. Override this to skip long tests, for example if a game has many variants.
    /// </summary>
    /// <param name="trial">Name of the test in <see cref="Trial.All"/>.</param>
    protected internal virtual bool RunsTrial(string trial) => true;

    /// <summary>
    /// Creates the scene navigator, which leaves the tested scene and returns to it. Override this if the activity is not a sequence of
    /// sub-scenes.
    /// </summary>
    protected internal virtual SceneNavigator CreateNavigator() => new SubSceneNavigator(scene);

    /// <summary>
    /// Exceptions for <see cref="IdleTrial"/>: names of touchable objects that may be hidden all the time, each with the reason.
    /// </summary>
    protected internal virtual Dictionary<string, string> HiddenOnPurpose => [];

    /// <summary>
    /// Exceptions for <see cref="TapResponseTrial"/>: names of objects that need not respond to taps, each with the reason.
    /// </summary>
    protected internal virtual Dictionary<string, string> UnresponsiveOnPurpose => [];

    /// <summary>
    /// Exceptions for <see cref="TapResponseTrial"/>: names of objects that may stop responding after some taps, each with the reason.
    /// </summary>
    protected internal virtual Dictionary<string, string> StopsRespondingOnPurpose => [];

    /// <summary>
    /// Exceptions for <see cref="RapidTapCheck"/>: names of objects that postpone a sound with each tap, each with the reason.
    /// </summary>
    protected internal virtual Dictionary<string, string> PostponesSoundsOnPurpose => [];

    /// <summary>
    /// Waits until a component of the given type exists, and returns the first match. Searches the rest of the activity only if the scene
    /// has no component of this type.
    /// </summary>
    protected T Require<T>(Func<T, bool>? match = null) where T : class =>
        WaitFor($"a {typeof(T).Name} is there", () => FindAll<T>().Find(component => match?.Invoke(component) ?? true));

    /// <summary>Waits for an object with the given name, and returns a component of the object or of its descendants.</summary>
    protected T Require<T>(string name) where T : class =>
        WaitFor($"\"{name}\" is there, with a {typeof(T).Name}", () => Visibility.Find(name)?.GetInChildren<T>());

    /// <summary>Returns all active components of a type in the scene, or in the whole activity if the scene has none.</summary>
    protected List<T> FindAll<T>() where T : class
    {
        var all = Scenes.FindAll<T>();
        List<T> own = FindIn(trialRun.Navigator.Owns);
        return own.Count > 0 ? own : FindIn(static sceneObject => !sceneObject.Scene.IsIsolated);

        List<T> FindIn(Func<SceneObject, bool> match) => all.FindAll(found => found is Component component && match(component.Object));
    }

    /// <summary>Whether a target can be touched now.</summary>
    protected bool CanTouch(Target target) => Visibility.FindTouchPoint(target, trialRun.IsStrict).IsFree;

    /// <summary>
    /// Returns the object that would receive a touch at the centre of a target, or null. Use it to find an object that covers the target.
    /// </summary>
    protected static SceneObject? ObjectInFrontOf(Target target) => target.Pixel is { } pixel ? Visibility.FindListenerAt(pixel) : null;

    /// <summary>Whether the centre of a target is on-screen.</summary>
    protected static bool CanSee(Target target) =>
        target.Object is not { IsActiveInHierarchy: false } && Visibility.FindVisiblePoint(target, isStrict: false).IsFree;

    /// <summary>Returns a function that checks whether a condition has been true in any frame since this call.</summary>
    protected Func<bool> Watch(Func<bool> happens) => trialRun.Observer.Watch(happens);

    /// <summary>Returns a function that checks whether any sound whose name contains the given text has started since this call.</summary>
    protected Func<bool> ListenFor(string sound) => trialRun.Observer.ListenFor(sound);

    /// <summary>
    /// Returns a random item. The choice depends only on the seed of the test, and does not affect the random numbers of the game.
    /// </summary>
    protected T PickRandom<T>(params IReadOnlyList<T> choices)
    {
        if (choices.Count == 0) throw Failure($"There is no {typeof(T).Name} to choose from.");
        return choices[trialRun.Random.Next(choices.Count)];
    }

    protected void Tap(Target target)
    {
        var finger = trialRun.Press(target, isTap: true);
        var pointer = Pointers.Fingers.First(down => down.Id == finger.Id);
        float seconds = trialRun.TouchJitter.ChooseTapDuration(pointer);
        var slip = trialRun.TouchJitter.ChooseSlip();
        finger.MoveBy(slip.X, slip.Y, seconds);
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

    protected void Hold(Target target, string outcome, Func<bool> condition, float timeout = Timeout)
    {
        var finger = Press(target);
        trialRun.WaitUntil(outcome, condition, timeout, gesture: $"Hold: {target}");
        finger.Lift();
    }

    /// <summary>Drags an object to a target and releases it there.</summary>
    /// <param name="holdSeconds">Time for which the object is held at the target before its release, in seconds.</param>
    protected void Drag(Target target, Target onto, float holdSeconds = .3f)
    {
        var finger = Carry(target, onto);
        var dropOffset = trialRun.TouchJitter.ChooseDropOffset();
        for (int frame = TrialRun.FramesIn(holdSeconds); frame > 0; frame--) finger.StepToward(onto.Pixel + dropOffset ?? finger.Pixel);
        finger.Lift();
        Wait(.1f);
    }

    /// <summary>
    /// Drags an object to a target and holds it there until a condition is true. For example, holds a watering can over a plant until the
    /// plant has grown.
    /// </summary>
    protected void Drag(Target target, Target onto, string outcome, Func<bool> condition, float timeout = Timeout)
    {
        var finger = Carry(target, onto);
        string gesture = onto.IsNamed ? $"Hold {target} at {onto}" : $"Hold {target}";
        trialRun.WaitUntil(outcome, condition, timeout, gesture, step: () => finger.StepToward(onto.Pixel ?? finger.Pixel));
        finger.Lift();
        Wait(.1f);
    }

    /// <summary>Drags an object through a series of targets.</summary>
    /// <param name="secondsPerTarget">Time between two targets, in seconds.</param>
    protected void DragAlong(Target target, IEnumerable<Target> along, float secondsPerTarget = .3f)
    {
        var finger = Press(target);
        foreach (var stop in along) finger.MoveTo(stop, secondsPerTarget);
        trialRun.AddFrame($"Draw along: {target}", StoryboardFrame.Rank.Action);
        finger.Lift();
    }

    /// <summary>Drags a tool to a target, and rubs the target with it for a number of seconds.</summary>
    /// <param name="tool">Object to drag. To rub with the bare finger, pass the same target as for <paramref name="over"/>.</param>
    protected void Rub(Target tool, Target over, float seconds)
    {
        var finger = Press(tool).MoveTo(over);
        for (int frame = TrialRun.FramesIn(seconds); frame > 0; frame--) finger.Scrub(over);
        trialRun.AddFrame($"Rub {over} with {tool}", StoryboardFrame.Rank.Action);
        finger.Lift();
    }

    /// <summary>Drags a tool to a target, and rubs the target with it until a condition is true.</summary>
    /// <param name="tool">Object to drag. To rub with the bare finger, pass the same target as for <paramref name="over"/>.</param>
    protected void Rub(Target tool, Target over, string outcome, Func<bool> condition, float timeout = Timeout)
    {
        var finger = Press(tool).MoveTo(over);
        trialRun.WaitUntil(outcome, condition, timeout, gesture: $"Rub {over}", step: () => finger.Scrub(over));
        finger.Lift();
    }

    /// <summary>Flicks a target: presses it, swipes quickly, and lifts the finger.</summary>
    /// <param name="x">Distance to the right, as a fraction of the screen height.</param>
    /// <param name="y">Distance upward, as a fraction of the screen height.</param>
    protected void Flick(Target target, float x, float y = 0, float seconds = .12f)
    {
        var finger = Press(target).MoveBy(x, y, seconds);
        trialRun.AddFrame($"Flick: {target}", StoryboardFrame.Rank.Action);
        finger.Lift();
        Wait(.2f);
    }

    /// <summary>Drags a target towards a moving goal until a condition is true, for example to steer a vehicle.</summary>
    /// <param name="toward">Returns the current goal, which may be off-screen. Called every frame.</param>
    protected void Steer(Target target, Func<Target> toward, string outcome, Func<bool> condition, float timeout = LongTimeout)
    {
        var finger = Press(target);
        trialRun.WaitUntil(outcome, condition, timeout, gesture: $"Steer {target}",
            step: () => finger.StepToward(toward().Pixel ?? finger.Pixel));
        finger.Lift();
    }

    /// <summary>Touches a target and returns the finger, which stays down until <see cref="Finger.Lift"/>.</summary>
    protected Finger Press(Target target) => trialRun.Press(target);

    protected void Wait(float seconds) => trialRun.Simulate(seconds);

    protected void WaitUntil(string outcome, Func<bool> condition, float timeout = Timeout) =>
        trialRun.WaitUntil(outcome, condition, timeout);

    /// <summary>Repeats a step until a condition is true. Does nothing if the condition is already true.</summary>
    /// <param name="attempt">Performs the step. May return without a touch if the game is not ready yet.</param>
    protected void RepeatUntil(string outcome, Func<bool> condition, Action attempt, float timeout = LongTimeout) =>
        trialRun.WaitUntil(outcome, condition, timeout, step: () =>
        {
            attempt();
            if (!condition()) Wait(.1f);
        });

    /// <summary>Repeats a step until a search finds an object, such as a free seat, and returns the object.</summary>
    /// <param name="find">Returns the object, or null if there is none yet.</param>
    protected T RepeatUntil<T>(string outcome, Func<T?> find, Action? attempt = null, float timeout = LongTimeout) where T : class
    {
        T? found = null;
        RepeatUntil(outcome, () =>
        {
            found = find();
            return found is not null;
        }, () => attempt?.Invoke(), timeout);
        return found!;
    }

    /// <summary>Adds a screenshot of the current frame to the storyboard.</summary>
    /// <param name="caption">Caption of the screenshot.</param>
    protected void TakeScreenshot(string caption) => trialRun.AddFrame(caption, StoryboardFrame.Rank.Shown);

    /// <summary>Waits for the reward at the end of the game. A playthrough fails if it never calls this method.</summary>
    protected void WaitForReward(string outcome, Func<bool> condition, float timeout = Timeout)
    {
        trialRun.WaitUntil(outcome, condition, timeout);
        trialRun.RecordReward(outcome);
    }

    /// <summary>Creates an exception for a fault that the playthrough has detected. The caller must throw it.</summary>
    protected PlaythroughException Failure(string description) => trialRun.Failure(description);

    internal void Join(TrialRun run) => trialRun = run;

    internal void PlayThrough() => Play();

    T WaitFor<T>(string outcome, Func<T?> find) where T : class
    {
        T? found = null;
        trialRun.WaitUntil(outcome, () =>
        {
            found = find();
            return found is not null;
        }, Timeout);
        return found!;
    }

    Finger Carry(Target target, Target onto)
    {
        var finger = Press(target).MoveTo(onto);
        trialRun.AddFrame(onto.IsNamed ? $"Drag {target} to {onto}" : $"Drag {target}", StoryboardFrame.Rank.Action);
        return finger;
    }
}
