namespace Toybox;

/// <summary>
/// Determines which object the player thinks a sound comes from, for example to check whether it has responded to a touch.
/// </summary>
static class SoundAttribution
{
    /// <summary>Whether any sound that seems to come from an object has started since a given time.</summary>
    /// <param name="sinceFrame">Time on the mixer's clock, in sample frames.</param>
    public static bool HasAnyStarted(List<PlayingSound> playing, Transform target, long sinceFrame)
    {
        foreach (var sound in playing)
            if (sound.Start >= sinceFrame && ComesFrom(target, sound)) return true;
        return false;
    }

    /// <summary>
    /// Whether an audible effect or voice seems to come from an object. Includes the sounds of its ancestors and descendants, and of
    /// invisible objects such as the scene's controller. Excludes footsteps, and calls to action from invisible objects.
    /// </summary>
    static bool ComesFrom(Transform target, PlayingSound sound)
    {
        if (sound is not { IsSilencedByOthers: false, IsAudible: true }) return false;
        if (sound.Clip is not { Kind: SoundKind.Effect or SoundKind.Voice, IsFootstep: false }) return false;
        var emitter = sound.Emitter.AliveOrNull();
        if (emitter == target || emitter?.IsDescendantOf(target) == true) return true;
        bool isInvisible = emitter?.Object.Get<Renderer>() is null;
        if (isInvisible) return !sound.Clip.IsInvitation;
        return target.IsDescendantOf(emitter!);
    }
}
