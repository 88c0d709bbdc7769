namespace Toybox.Playthroughs;

/// <summary>Distinguishes sounds that continued in another scene from sounds that the other scene plays by itself.</summary>
static class LingeringSoundVerification
{
    // Duration for which the test listens to the other scene, in seconds.
    const float ListenSeconds = 12;

    /// <summary>
    /// Opens the scenes in which the candidates were heard, each in a new world. Throws an exception if a scene does not play the same
    /// sound by itself.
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
