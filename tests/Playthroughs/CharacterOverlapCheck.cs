namespace Toybox.Playthroughs;

/// <summary>
/// Checks that no two characters stand inside each other. Throws an exception if they do. Characters may briefly pass through each other,
/// as happens in every crowd.
/// </summary>
sealed class CharacterOverlapCheck(TrialRun run)
{
    const int FrameInterval = 10;

    // Maximum duration of an overlap, in seconds. A character that is dropped onto another one needs some time to step aside.
    const float MaxSeconds = 2;

    // Maximum distance between the feet of two characters who stand inside each other, in units. Larger in a queue, for example.
    const float MaxDistance = .5f;

    // Minimum overlap that counts: the volume shared by the bounding boxes of two characters, as a fraction of their combined volume.
    const float MinOverlap = .45f;

    // Duration of the current overlaps, in frames.
    Dictionary<(Renderer, Renderer), int> durations = [];

    /// <summary>Starts to check the characters. The check continues until the end of the test.</summary>
    public static void Start(TrialRun run)
    {
        var check = new CharacterOverlapCheck(run);
        run.Stepped += () =>
        {
            if (Time.FrameCount % FrameInterval == 0) check.UpdateOverlaps();
        };
    }

    /// <summary>Returns all visible characters on legs. Fish are ignored, because they swim in dense schools.</summary>
    public static List<RiggedModelRenderer> FindCharacters(TrialRun run) => Scenes.FindAll<RiggedModelRenderer>().FindAll(renderer =>
        renderer.IsVisible && run.Navigator.Owns(renderer.Object)
        && renderer[Joint.Head] is not null && (renderer[Joint.LegLeft] ?? renderer[Joint.HindlegLeft]) is not null);

    void UpdateOverlaps()
    {
        var previousDurations = durations;
        durations = [];
        var characters = FindCharacters(run);
        for (int i = 0; i < characters.Count; i++)
            for (int j = 0; j < i; j++)
            {
                var pair = (characters[i], characters[j]);
                if (Vector3.Distance(characters[i].Transform.Position, characters[j].Transform.Position) > MaxDistance) continue;
                if (GetOverlap(characters[i].Bounds, characters[j].Bounds) < MinOverlap) continue;
                durations[pair] = previousDurations.GetValueOrDefault(pair) + FrameInterval;
                if (durations[pair] > TrialRun.FramesIn(MaxSeconds))
                    throw run.Failure($"\"{characters[i].Name}\" and \"{characters[j].Name}\" are inside each other.");
            }
    }

    static float GetOverlap(Bounds bounds, Bounds other)
    {
        if (!bounds.Intersects(other)) return 0;
        float shared = GetVolume(new(Vector3.Max(bounds.Min, other.Min), Vector3.Min(bounds.Max, other.Max)));
        return shared / (GetVolume(bounds) + GetVolume(other) - shared);
    }

    static float GetVolume(Bounds bounds)
    {
        var size = bounds.Max - bounds.Min;
        return size.X * size.Y * size.Z;
    }
}
