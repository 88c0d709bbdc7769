namespace Toybox;

/// <summary>
/// UI test session: plays a scene without a window, with simulated touches on objects that are found by name. If an error is logged, the
/// current call throws a <see cref="PlayException"/>.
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

    readonly PlayErrors errors;

    PlaySession(int seed)
    {
        World.Start(seed);
        Screen.Resize(Width, Height);
        errors = PlayErrors.StartCollecting();
    }

    /// <summary>Starts a new world with the given scene and runs its first frame.</summary>
    public static PlaySession Open<T>(int seed = 1) where T : Scene, new() => Open(new T(), seed);

    /// <summary>Starts a new world with the given scene and runs its first frame.</summary>
    public static PlaySession Open(Scene scene, int seed = 1) => Start(seed, () => Scenes.Open(scene));

    /// <summary>Starts a new world with the given scene and runs its first frame.</summary>
    /// <param name="scene">Registered name of the scene.</param>
    public static PlaySession Open(string scene, int seed = 1) => Start(seed, () => Scenes.Load(scene));

    /// <summary>Runs the game for the given simulated time, in seconds.</summary>
    public PlaySession Wait(float seconds)
    {
        World.Simulate(seconds);
        errors.ThrowIfAny();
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
            errors.ThrowIfAny();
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

    /// <summary>Drags and drops an object onto another one, both given by name.</summary>
    /// <param name="holdSeconds">How long to hold the object over the other one before dropping it, in seconds.</param>
    public PlaySession Drag(string name, string onto, float holdSeconds = 0) => Touch(name).MoveTo(onto).Wait(holdSeconds).Lift();

    /// <summary>Drags and drops an object to a world position.</summary>
    /// <param name="to">World position where the object is dropped.</param>
    /// <param name="holdSeconds">How long to hold the object there before dropping it, in seconds.</param>
    public PlaySession Drag(string name, Vector3 to, float holdSeconds = 0)
    {
        var finger = Touch(name);
        var pixel = TouchTargets.ToScreen(to) ?? throw new PlayException($"{to} is not in the picture.");
        return finger.MoveTo(pixel).Wait(holdSeconds).Lift();
    }

    /// <summary>Swipes across the middle of the screen.</summary>
    /// <param name="x">Horizontal distance, as a fraction of the screen width.</param>
    /// <param name="y">Vertical distance, as a fraction of the screen height.</param>
    public PlaySession Swipe(float x, float y = 0)
    {
        var offset = new Vector2(x, y) * Screen.Size;
        return Touch(Screen.Size / 2 - offset / 2).MoveTo(Screen.Size / 2 + offset / 2, SwipeSeconds).Lift();
    }

    /// <summary>
    /// Touches the object with the given name and keeps the finger down. Use the returned finger for custom gestures and multi-touch.
    /// </summary>
    public TestFinger Touch(string name) => Touch(GetTouchPoint(name));

    /// <summary>Touches the screen where a world position appears, and keeps the finger down.</summary>
    public TestFinger Touch(Vector3 position) => Touch(ToPixel(position));

    /// <summary>Touches a screen position, in pixels, and keeps the finger down.</summary>
    public TestFinger Touch(Vector2 position) => new(this, position);

    /// <summary>Presses and releases a key.</summary>
    public PlaySession PressKey(Key key)
    {
        Keyboard.Press(key);
        Keyboard.Release(key);
        return Wait(2 * Time.FrameSeconds);
    }

    /// <summary>Replays an input script to its end.</summary>
    public PlaySession Replay(InputScript script)
    {
        Pointers.Simulator = script;
        try
        {
            while (!script.IsDone) Wait(Time.FrameSeconds);
        }
        finally { Pointers.Simulator = null; }
        return this;
    }

    /// <inheritdoc cref="NamedObjects.Find(string)"/>
    public SceneObject Find(string name) => NamedObjects.Find(name);

    /// <inheritdoc cref="NamedObjects.Find{T}(string)"/>
    public T Find<T>(string name) where T : class => NamedObjects.Find<T>(name);

    /// <inheritdoc cref="NamedObjects.GetTouchPoint"/>
    public Vector2 GetTouchPoint(string name) => NamedObjects.GetTouchPoint(name);

    internal static Vector2 ToPixel(Vector3 position)
    {
        var camera = Camera.Main ?? throw new PlayException("There is no camera.");
        return camera.ToScreen(position).AsVector2();
    }

    static PlaySession Start(int seed, Action openScene)
    {
        var play = new PlaySession(seed);
        openScene();
        World.Step();
        play.errors.ThrowIfAny();
        return play;
    }
}
