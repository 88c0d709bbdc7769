namespace Toybox.Playthroughs;

/// <summary>Checks whether sounds that were heard after a scene change come from the previous scene, or belong to the new scene.</summary>
static class LingeringSoundVerification
{
    // Duration for which the test listens to the other scene, in seconds.
    const float ListenSeconds = 12;

    /// <summary>
    /// Checks each candidate in a new world, in which only the scene where it was heard is loaded. Throws an exception if this scene does
    /// not play the sound, because it must then have continued from the previous scene.
    /// </summary>
    public static void Verify(IEnumerable<LingeringSound> candidates, TrialOptions options)
    {
        foreach (var sceneCandidates in candidates.GroupBy(static candidate => candidate.Scene))
        {
            var ownSounds = RecordSounds(sceneCandidates.Key, options);
            if (sceneCandidates.FirstOrDefault(candidate => !ownSounds.Contains(candidate.Name)) is { } lingeringSound)
                throw new PlaythroughException(lingeringSound.Failure);
        }
    }

    // Returns the names of the sounds that a scene plays without any touches.
    static HashSet<string> RecordSounds(string scene, TrialOptions options)
    {
        using var run = new TrialRun(options, scene);
        HashSet<string> sounds = [];
        run.Stepped += () => sounds.UnionWith(Sound.Playing.Where(LingeringSoundDetector.IsAudible).Select(static sound => sound.Name));
        run.Simulate(ListenSeconds);
        return sounds;
    }
}
