namespace Toybox.Rounds;

/// <summary>
/// Watches all that a finger gets at, and knows whether something moves to and fro in the picture so far and so long that a child notices:
/// a hop, a wave, a wag, and not the way of a passer-by.
/// </summary>
/// <param name="isLater">The greeting is long over: what stirs in the quiet and rests between is an invitation, too.</param>
sealed class MotionDetector(Tour tour, bool isLater)
{
    // Frames between two looks, and looks of which the last second consists. In so many of them the thing must move.
    const int FrameInterval = 3;
    const int Second = 20;
    const int MinMovingSamples = 6;

    // Shares of the picture's height that an edge of the thing goes there and back in a second, beyond what it does in quiet; and by which
    // it moves at all from one look to the next.
    const float MinMotion = .05f;
    const float MinStep = .001f;

    // What only breathes, sways or strolls does so a little more at times.
    const float QuietTolerance = 1.5f;

    sealed class Trail(string thing)
    {
        public readonly string Thing = thing;
        public readonly List<Vector4> Edges = [];
        public float? QuietMotion;
    }

    // Of each part that is drawn of something that a finger gets at.
    readonly Dictionary<Component, Trail> trails = [];
    readonly List<(SceneObject Thing, Vector2 Spot)> toys = [];
    readonly List<(SceneObject Thing, Vector2 Spot)> pictures = [];
    (string? Thing, float Way) largest;

    /// <summary>What has moved most beyond its ways in quiet.</summary>
    public string LargestMotion => largest.Thing is { } name ? $"\"{name}\", by {largest.Way / 2 * Screen.Height:F0} pixels" : "nothing";

    /// <summary>To be called in each frame.</summary>
    /// <param name="isQuiet">Nobody invites yet: so much is usual.</param>
    public bool Observe(bool isQuiet = false)
    {
        if (Time.Frame % FrameInterval != 0) return false;
        if (Time.Frame % (FrameInterval * Second) == 0 || trails.Count == 0) FindParts();
        foreach (var (part, trail) in trails)
        {
            if (Follow(part, trail.Edges) is not { } way) continue;
            if (isQuiet) trail.QuietMotion = isLater ? MathF.Min(trail.QuietMotion ?? way, way) : MathF.Max(trail.QuietMotion ?? way, way);
            else if (way - QuietTolerance * (trail.QuietMotion ?? 0) is var more && more > largest.Way) largest = (trail.Thing, more);
        }
        return largest.Way > MinMotion;
    }

    void FindParts()
    {
        TouchTargets.FindToys(toys);
        if (Pointers.HitTesters.Count > 0) TouchTargets.FindUiTargets(pictures);
        foreach (var (sceneObject, position) in toys.Concat(pictures))
            if (!tour.IsWayOut(sceneObject) && !Pointers.IsBackdrop(sceneObject) && Visibility.ReceivesTouchAt(position, sceneObject))
                foreach (var part in sceneObject.Transform.GetAllBelow<Component>())
                    if (part is UiGraphic or Renderer and not (ParticleSystem or TrailRenderer)) trails.TryAdd(part, new(sceneObject.Name));
    }

    /// <summary>How far the edges of a part have gone to and fro in the last second; none until it has been there for so long.</summary>
    static float? Follow(Component part, List<Vector4> edges)
    {
        if (!part.IsAlive || !part.IsActiveAndEnabled || Visibility.BoundsOnScreen(part) is not { } area)
        {
            edges.Clear();
            return null;
        }
        edges.Add(new Vector4(area.Min, area.Max.X, area.Max.Y) / Screen.Height);
        if (edges.Count <= Second) return null;
        edges.RemoveAt(0);
        var way = -Vector4.Abs(edges[^1] - edges[0]);
        int stirred = 0;
        for (int i = 1; i < edges.Count; i++)
        {
            var step = Vector4.Abs(edges[i] - edges[i - 1]);
            way += step;
            if (step.Length() > MinStep) stirred++;
        }
        return stirred < MinMovingSamples ? 0 : MathF.Max(MathF.Max(way.X, way.Y), MathF.Max(way.Z, way.W));
    }
}
