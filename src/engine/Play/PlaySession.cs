namespace Toybox;

/// <summary>
/// Plays a scene in a test, without a window, with simulated touches on named objects. If an error is logged, the current call throws a
/// <see cref="PlayException"/>.
/// </summary>
public sealed class PlaySession
{
    // Durations of simulated gestures.
    const float TapSeconds = .1f;
    internal const float DragSeconds = .5f;
    const float SwipeSeconds = .15f;

    internal const float DefaultTimeout = 30;

    // Default screen size in pixels.
    const int Width = 1280;
    const int Height = 720;

    static PlaySession? current;

    readonly List<string> errors = [];

    PlaySession(int seed)
    {
        if (current is not null) Log.LineWritten -= current.CollectError;
        current = this;
        World.Start(seed);
        Screen.Resize(Width, Height);
        Log.LineWritten += CollectError;
    }

    /// <summary>Starts a new world with the given scene and runs its first frame.</summary>
    public static PlaySession Open<T>(int seed = 1) where T : Scene, new() => Open(new T(), seed);

    /// <summary>Starts a new world with the given scene and runs its first frame.</summary>
    public static PlaySession Open(Scene scene, int seed = 1) => Start(seed, () => Scenes.Open(scene));

    /// <summary>Starts a new world with the given scene and runs its first frame.</summary>
    /// <param name="scene">Registered name of the scene.</param>
    public static PlaySession Open(string scene, int seed = 1) => Start(seed, () => Scenes.Load(scene));

    /// <summary>Runs the game for the given time.</summary>
    public PlaySession Wait(float seconds)
    {
        World.Simulate(seconds);
        ThrowOnErrors();
        return this;
    }

    /// <summary>Runs the game until a condition is met.</summary>
    /// <param name="timeout">Timeout in seconds. When it expires, a <see cref="PlayException"/> is thrown.</param>
    public PlaySession WaitUntil(Func<bool> condition, float timeout = DefaultTimeout)
    {
        for (float elapsed = 0; !condition(); elapsed += Time.FrameSeconds)
        {
            if (elapsed > timeout) throw new PlayException($"It did not happen within {timeout} seconds.");
            World.Step();
            ThrowOnErrors();
        }
        return this;
    }

    /// <summary>Taps the object with the given name.</summary>
    public PlaySession Tap(string name) => Hold(name, TapSeconds);

    /// <summary>Taps a position on the screen, in pixels.</summary>
    public PlaySession Tap(Vector2 position) => Touch(position).Wait(TapSeconds).Lift();

    /// <summary>Taps the screen where a world position appears.</summary>
    public PlaySession Tap(Vector3 position) => Tap(ToPixel(position));

    /// <summary>Presses and holds the object with the given name, and then releases it.</summary>
    public PlaySession Hold(string name, float seconds) => Touch(name).Wait(seconds).Lift();

    /// <summary>Drags and drops an object onto another one. Both are given by name.</summary>
    /// <param name="holdSeconds">Time for which the object is held over the other one before it is dropped, in seconds.</param>
    public PlaySession Drag(string name, string onto, float holdSeconds = 0) => Touch(name).MoveTo(onto).Wait(holdSeconds).Lift();

    /// <summary>Drags and drops an object to a world position.</summary>
    /// <param name="to">World position at which the object is dropped.</param>
    /// <param name="holdSeconds">Time for which the object is held at the position before it is dropped, in seconds.</param>
    public PlaySession Drag(string name, Vector3 to, float holdSeconds = 0)
    {
        var finger = Touch(name);
        var pixel = TouchTargets.ToScreen(to) ?? throw new PlayException($"{to} is not in the picture.");
        return finger.MoveTo(pixel).Wait(holdSeconds).Lift();
    }

    /// <summary>Swipes across the middle of the screen. The distances are fractions of the screen width and height.</summary>
    public PlaySession Swipe(float x, float y = 0)
    {
        var offset = new Vector2(x, y) * Screen.Size;
        return Touch(Screen.Size / 2 - offset / 2).MoveTo(Screen.Size / 2 + offset / 2, SwipeSeconds).Lift();
    }

    /// <summary>Places a finger on an object and keeps it down. Use the returned finger for custom gestures and multi-touch.</summary>
    public TestFinger Touch(string name) => Touch(GetTouchPoint(name));

    /// <summary>Places a finger on the screen where a world position appears, and keeps it down.</summary>
    public TestFinger Touch(Vector3 position) => Touch(ToPixel(position));

    /// <summary>Places a finger at a screen position, in pixels, and keeps it down.</summary>
    public TestFinger Touch(Vector2 position) => new(this, position);

    /// <summary>Presses and releases a key.</summary>
    public PlaySession PressKey(Key key)
    {
        Keyboard.Press(key);
        Keyboard.Release(key);
        return Wait(2 * Time.FrameSeconds);
    }

    /// <summary>Replays all input of a script.</summary>
    public PlaySession Replay(InputScript script)
    {
        Pointers.Simulator = script;
        while (!script.IsDone) Wait(Time.FrameSeconds);
        Pointers.Simulator = null;
        return this;
    }

    /// <summary>Returns the first object with the given name, preferring active objects.</summary>
    public SceneObject Find(string name) => FindAll(name).FirstOrDefault() ?? throw new PlayException($"There is no \"{name}\".");

    /// <summary>
    /// Returns a component of the first matching object with the given name. The component can be on the object itself or on a descendant.
    /// </summary>
    public T Find<T>(string name) where T : class =>
        FindAll(name).Select(sceneObject => sceneObject.GetInChildren<T>(includeInactive: true))
        .FirstOrDefault(component => component is not null) ?? throw new PlayException($"There is no \"{name}\" with a {typeof(T).Name}.");

    static PlaySession Start(int seed, Action openScene)
    {
        var play = new PlaySession(seed);
        openScene();
        World.Step();
        play.ThrowOnErrors();
        return play;
    }

    /// <summary>
    /// Returns a screen position where a touch reaches the object. Throws a <see cref="PlayException"/> if the object is hidden or covered.
    /// </summary>
    public Vector2 GetTouchPoint(string name)
    {
        var first = Find(name);
        foreach (var sceneObject in FindAll(name))
        {
            if (sceneObject.IsActiveInHierarchy && TouchTargets.FindTouchPoint(sceneObject) is { } position) return position;
        }
        var point = TouchTargets.FindScreenPosition(first) ?? throw new PlayException($"\"{name}\" is not in the picture.");
        string covering = HitTest.FindTopmost(point)?.Object.Name is { } top ? $"\"{top}\"" : "nothing";
        throw new PlayException($"\"{name}\" cannot be touched: a finger there means {covering}.");
    }

    internal Vector2 ScreenPositionOf(string name) =>
        TouchTargets.FindScreenPosition(Find(name)) ?? throw new PlayException($"\"{name}\" is not in the picture.");

    internal static Vector2 ToPixel(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();

    // Active objects on the screen come first, because the templates of copied objects have the same name.
    static IEnumerable<SceneObject> FindAll(string name) => Scenes.FindAll<Transform>(includeInactive: true)
        .Where(transform => transform.Name == name)
        .Select(transform => transform.Object)
        .OrderByDescending(sceneObject => sceneObject.Scene.IsOnScreen)
        .ThenByDescending(sceneObject => sceneObject.IsActiveInHierarchy);

    void CollectError(Log.Line line)
    {
        if (line.Level < Log.Level.Error) return;
        lock (errors) errors.Add(line.Trace is null ? line.Text : $"{line.Text}\n{line.Trace}");
    }

    void ThrowOnErrors()
    {
        lock (errors)
        {
            if (errors.Count == 0) return;
            string all = string.Join("\n", errors);
            errors.Clear();
            throw new PlayException($"After {Time.UnscaledNow:F2} seconds of play:\n{all}");
        }
    }
}
