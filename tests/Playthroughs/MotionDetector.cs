namespace Toybox.Playthroughs;

/// <summary>
/// Detects touchable objects that prompt the player with an animation, for example by hopping, waving or wagging. Only detects large
/// back-and-forth motions that exceed the usual motion of the object.
/// </summary>
/// <param name="isGreetingOver">Whether the characters have finished greeting the player. If so, the smallest motion in the quiet phase is
/// the usual motion, otherwise the largest.</param>
sealed class MotionDetector(SceneNavigator navigator, bool isGreetingOver)
{
    // Number of frames between two samples of the objects' positions.
    const int FrameInterval = 3;

    const int FramesBetweenSearches = FrameInterval * MotionTrail.SamplesPerSecond;

    // Minimum distance that an edge of an inviting object must cover back and forth within a second, as a fraction of the screen height.
    const float MinMotion = .05f;

    // Maximum factor by which the usual motion of an object, such as breathing or swaying, may increase without counting as an invitation.
    const float QuietTolerance = 1.5f;

    readonly Dictionary<Component, MotionTrail> trails = [];
    readonly List<TouchTarget> toys = [];
    readonly List<TouchTarget> uiTargets = [];
    (string? ObjectName, float Motion) largest;

    /// <summary>Name of the object with the largest unusual motion, and the size of the motion in pixels, for failure messages.</summary>
    public string LargestMotion => largest.ObjectName is { } name
        ? $"\"{name}\", by {ToPixels(largest.Motion):F0} pixels, where {ToPixels(MinMotion):F0} are needed"
        : "nothing";

    /// <summary>
    /// Measures the baseline motion of all touchable objects, for comparison with later motion. Called every frame of the quiet phase.
    /// </summary>
    public void RecordBaselineMotion()
    {
        foreach (var (trail, motion) in TakeSamples())
        {
            float usualMotion = trail.UsualMotion ?? motion;
            trail.UsualMotion = isGreetingOver ? MathF.Min(usualMotion, motion) : MathF.Max(usualMotion, motion);
        }
    }

    /// <summary>Returns whether an object has moved so much more than usual that it prompts the player. Called every frame.</summary>
    public bool DetectUnusualMotion()
    {
        foreach (var (trail, motion) in TakeSamples())
        {
            float unusualMotion = motion - QuietTolerance * (trail.UsualMotion ?? 0);
            if (unusualMotion > largest.Motion) largest = (trail.ObjectName, unusualMotion);
        }
        return largest.Motion > MinMotion;
    }

    // Returns the distance between the ends of a back-and-forth motion.
    static float ToPixels(float motion) => motion / 2 * Screen.Height;

    // Records the positions of all touchable objects if a sample is due, and returns their motions within the last second.
    IEnumerable<(MotionTrail Trail, float Motion)> TakeSamples()
    {
        if (Time.FrameCount % FrameInterval != 0) yield break;
        if (Time.FrameCount % FramesBetweenSearches == 0 || trails.Count == 0) FindParts();
        foreach (var trail in trails.Values)
        {
            trail.AddSample();
            if (trail.GetMotion() is { } motion) yield return (trail, motion);
        }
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
                if (part is UiGraphic or Renderer and not (ParticleSystem or TrailRenderer))
                    trails.TryAdd(part, new(part, sceneObject.Name));
        }
    }
}
