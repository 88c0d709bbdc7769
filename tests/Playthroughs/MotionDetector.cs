namespace Toybox.Playthroughs;

/// <summary>
/// Detects touchable objects that hop, wave or wag to invite the player. The motion must be a large one to and fro, not a movement across
/// the screen, and larger than the usual motion of the object.
/// </summary>
/// <param name="isGreetingOver">Whether the greeting of the characters has ended. If so, the smallest motion in the quiet phase is the
/// usual motion, otherwise the largest.</param>
sealed class MotionDetector(SceneNavigator navigator, bool isGreetingOver)
{
    // Number of frames between two samples of the objects' positions.
    const int FrameInterval = 3;

    const int SamplesPerSecond = 20;

    // Minimum number of samples within the last second in which an inviting object must have moved.
    const int MinMovingSamples = 6;

    // Minimum distance that an edge of an inviting object must cover back and forth within a second, as a fraction of the screen height.
    const float MinMotion = .05f;

    // Minimum distance between two samples that counts as a movement, as a fraction of the screen height.
    const float MinStep = .001f;

    // Maximum factor by which the usual motion of an object, such as breathing or swaying, may increase without counting as an invitation.
    const float QuietTolerance = 1.5f;

    /// <summary>Positions of the edges of one renderer or UI graphic in the last second.</summary>
    sealed class Trail(string objectName)
    {
        public readonly string ObjectName = objectName;
        public readonly List<Vector4> Edges = [];
        public float? BaselineMotion;
    }

    readonly Dictionary<Component, Trail> trails = [];
    readonly List<(SceneObject Object, Vector2 Position)> toys = [];
    readonly List<(SceneObject Object, Vector2 Position)> uiTargets = [];
    (string? ObjectName, float Motion) largest;

    /// <summary>Description of the largest motion that exceeds the usual motion of an object, for failure messages.</summary>
    public string LargestMotion =>
        largest.ObjectName is { } name ? $"\"{name}\", by {largest.Motion / 2 * Screen.Height:F0} pixels" : "nothing";

    /// <summary>Measures the usual motion of all touchable objects. Called every frame of the quiet phase.</summary>
    public void RecordBaselineMotion()
    {
        if (!IsSampleDue()) return;
        RefreshParts();
        foreach (var (trail, motion) in MeasureMotions())
        {
            float baselineMotion = trail.BaselineMotion ?? motion;
            trail.BaselineMotion = isGreetingOver ? MathF.Min(baselineMotion, motion) : MathF.Max(baselineMotion, motion);
        }
    }

    /// <summary>Returns whether an object has moved so much more than usual that it invites the player. Called every frame.</summary>
    public bool DetectUnusualMotion()
    {
        if (IsSampleDue())
        {
            RefreshParts();
            foreach (var (trail, motion) in MeasureMotions())
            {
                float unusualMotion = motion - QuietTolerance * (trail.BaselineMotion ?? 0);
                if (unusualMotion > largest.Motion) largest = (trail.ObjectName, unusualMotion);
            }
        }
        return largest.Motion > MinMotion;
    }

    static bool IsSampleDue() => Time.FrameCount % FrameInterval == 0;

    // Looks for new parts once a second.
    void RefreshParts()
    {
        if (Time.FrameCount % (FrameInterval * SamplesPerSecond) == 0 || trails.Count == 0) FindParts();
    }

    // Records the positions of all touchable objects, and returns their motions within the last second.
    IEnumerable<(Trail Trail, float Motion)> MeasureMotions()
    {
        foreach (var (part, trail) in trails)
            if (MeasureMotion(part, trail.Edges) is { } motion) yield return (trail, motion);
    }

    // Starts tracking the renderers and UI graphics of all objects that can be touched.
    void FindParts()
    {
        TouchTargets.FindToys(toys);
        if (Pointers.HitTesters.Count > 0) TouchTargets.FindUiTargets(uiTargets);
        foreach (var (sceneObject, position) in toys.Concat(uiTargets))
        {
            if (navigator.IsExit(sceneObject) || Pointers.IsBackdrop(sceneObject)) continue;
            if (!Visibility.ReceivesTouchAt(position, sceneObject)) continue;
            foreach (var part in sceneObject.Transform.GetAllInChildren<Component>())
                if (part is UiGraphic or Renderer and not (ParticleSystem or TrailRenderer)) trails.TryAdd(part, new(sceneObject.Name));
        }
    }

    // Returns the distance that the edges of a renderer or UI graphic have covered back and forth within the last second, without the
    // distance between the first and the last position. Returns null if it was not visible all the time.
    static float? MeasureMotion(Component part, List<Vector4> edges)
    {
        if (!part.IsAlive || !part.IsActiveAndEnabled || Visibility.GetScreenBounds(part) is not { } area)
        {
            edges.Clear();
            return null;
        }
        edges.Add(new Vector4(area.Min, area.Max.X, area.Max.Y) / Screen.Height);
        if (edges.Count <= SamplesPerSecond) return null;
        edges.RemoveAt(0);
        var motion = -Vector4.Abs(edges[^1] - edges[0]);
        int movingSamples = 0;
        for (int i = 1; i < edges.Count; i++)
        {
            var step = Vector4.Abs(edges[i] - edges[i - 1]);
            motion += step;
            if (step.Length() > MinStep) movingSamples++;
        }
        if (movingSamples < MinMovingSamples) return 0;
        return MathF.Max(MathF.Max(motion.X, motion.Y), MathF.Max(motion.Z, motion.W));
    }
}
