namespace Toybox;

/// <summary>
/// Opens a scene without a window and plays in it, with fingers that touch what a person would touch. Whatever is logged as an error
/// meanwhile throws a <see cref="PlayException"/>.
/// </summary>
public sealed class PlaySession
{
    // A tap of a small child, and how long a finger takes across the picture.
    const float TapSeconds = .1f;
    const float DragSeconds = .5f;
    const float SwipeSeconds = .15f;

    // The picture that tests play in, unless they give it another size.
    const int Width = 1280;
    const int Height = 720;

    static PlaySession? current;

    readonly List<string> errors = [];

    PlaySession(int seed)
    {
        if (current is not null) Log.Written -= current.CollectError;
        current = this;
        World.Start(seed);
        Screen.Resize(Width, Height);
        Log.Written += CollectError;
    }

    public static PlaySession Open<T>(int seed = 1) where T : Scene, new() => Open(new T(), seed);

    /// <summary>The world begins anew with this scene; its first frame has passed.</summary>
    public static PlaySession Open(Scene scene, int seed = 1)
    {
        var play = new PlaySession(seed);
        Scenes.Open(scene);
        World.Step();
        play.ThrowOnErrors();
        return play;
    }

    /// <param name="scene">A name that has been registered.</param>
    public static PlaySession Open(string scene, int seed = 1)
    {
        var play = new PlaySession(seed);
        Scenes.Load(scene);
        World.Step();
        play.ThrowOnErrors();
        return play;
    }

    public PlaySession Run(float seconds)
    {
        World.Run(seconds);
        ThrowOnErrors();
        return this;
    }

    /// <summary>Lets time pass until something is so.</summary>
    public PlaySession RunUntil(Func<bool> condition, float atMost = 30)
    {
        for (float passed = 0; !condition(); passed += Time.Step)
        {
            if (passed > atMost) throw new PlayException($"It did not happen within {atMost} seconds.");
            World.Step();
            ThrowOnErrors();
        }
        return this;
    }

    public PlaySession Tap(string name) => Hold(name, TapSeconds);

    public PlaySession Tap(Vector2 position)
    {
        int pointerId = Press(position);
        Run(TapSeconds);
        return Release(pointerId);
    }

    /// <summary>A long press.</summary>
    public PlaySession Hold(string name, float seconds)
    {
        int pointerId = Press(name);
        Run(seconds);
        return Release(pointerId);
    }

    /// <summary>Takes a thing to another one, and may hold it there for a while before it lets go.</summary>
    public PlaySession Drag(string name, string onto, float holdFor = 0) => Drag(name, () => ScreenPositionOf(onto), holdFor);

    /// <param name="to">A point of the world.</param>
    public PlaySession Drag(string name, Vector3 to, float holdFor = 0) =>
        Drag(name, () => TouchTargets.ToScreen(to) ?? throw new PlayException($"{to} is not in the picture."), holdFor);

    /// <summary>A quick wipe across the middle of the screen, in shares of its width and height.</summary>
    public PlaySession Swipe(float x, float y = 0)
    {
        var offset = new Vector2(x, y) * Screen.Size;
        int pointerId = Press(Screen.Size / 2 - offset / 2);
        Move(pointerId, Screen.Size / 2 + offset / 2, SwipeSeconds);
        return Release(pointerId);
    }

    /// <summary>Puts a finger on a thing and leaves it there: for touches with several fingers.</summary>
    /// <returns>Names the finger to <see cref="Move(int, string, float)"/> and <see cref="Release"/>.</returns>
    public int Press(string name) => Press(TouchPointOf(name));

    public int Press(Vector2 position)
    {
        int pointerId = 0;
        while (Pointers.Fingers.Any(down => down.Id == pointerId)) pointerId++;
        Pointers.Press(pointerId, position);
        Run(Time.Step);
        return pointerId;
    }

    public PlaySession Move(int pointerId, string onto, float seconds = DragSeconds) => Move(pointerId, ScreenPositionOf(onto), seconds);

    public PlaySession Move(int pointerId, Vector2 to, float seconds = DragSeconds)
    {
        var from = Pointers.Fingers.FirstOrDefault(down => down.Id == pointerId)?.Position
            ?? throw new PlayException($"Finger {pointerId} is not down any more.");
        int frames = Math.Max((int)MathF.Round(seconds / Time.Step), 1);
        for (int i = 1; i <= frames; i++)
        {
            Pointers.Move(pointerId, Vector2.Lerp(from, to, i / (float)frames));
            Run(Time.Step);
        }
        return this;
    }

    public PlaySession Release(int pointerId)
    {
        Pointers.Release(pointerId);
        return Run(Time.Step);
    }

    public PlaySession PressKey(Key key)
    {
        Keyboard.Press(key);
        Keyboard.Release(key);
        return Run(2 * Time.Step);
    }

    /// <summary>Does all that a script says.</summary>
    public PlaySession Replay(InputScript script)
    {
        Pointers.Simulator = script;
        while (!script.IsDone) Run(Time.Step);
        Pointers.Simulator = null;
        return this;
    }

    public SceneObject Find(string name) => All(name).FirstOrDefault() ?? throw new PlayException($"There is no \"{name}\".");

    /// <summary>The component of the first object of that name that has one, on itself or below.</summary>
    public T Find<T>(string name) where T : class =>
        All(name).Select(sceneObject => sceneObject.GetBelow<T>(inactive: true)).FirstOrDefault(found => found is not null)
        ?? throw new PlayException($"There is no \"{name}\" with a {typeof(T).Name}.");

    PlaySession Drag(string name, Func<Vector2> to, float holdFor)
    {
        int pointerId = Press(name);
        Move(pointerId, to(), DragSeconds);
        Run(holdFor);
        return Release(pointerId);
    }

    /// <summary>Where a finger would touch a thing. It is a fault if that is hidden.</summary>
    public Vector2 TouchPointOf(string name)
    {
        Find(name);
        foreach (var sceneObject in All(name))
            if (sceneObject.IsActiveInHierarchy && TouchTargets.TouchPointOf(sceneObject) is { } position) return position;
        var point = TouchTargets.ScreenPositionOf(Find(name));
        if (point is null) throw new PlayException($"\"{name}\" is not in the picture.");
        string other = HitTest.Top(point.Value)?.Object.Name is { } top ? $"\"{top}\"" : "nothing";
        throw new PlayException($"\"{name}\" cannot be touched: a finger there means {other}.");
    }

    Vector2 ScreenPositionOf(string name) =>
        TouchTargets.ScreenPositionOf(Find(name)) ?? throw new PlayException($"\"{name}\" is not in the picture.");

    // Those on the screen and awake first: a template has the name of its copies.
    static IEnumerable<SceneObject> All(string name) => Scenes.FindAll<Transform>(inactive: true)
        .Where(target => target.Name == name).Select(target => target.Object)
        .OrderByDescending(sceneObject => sceneObject.Scene.IsOnScreen).ThenByDescending(sceneObject => sceneObject.IsActiveInHierarchy);

    void CollectError(Log.Line line)
    {
        if (line.Level >= Log.Level.Error) lock (errors) errors.Add(line.Trace is null ? line.Text : $"{line.Text}\n{line.Trace}");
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
