namespace Mobbi.PlayHouse;

/// <summary>Plays the sounds and visual effects of a character on the toilet, while the camera is turned away.</summary>
sealed class ToiletSounds(BathroomController room, BathroomVoice voice)
{
    /// <summary>
    /// Plays a random one of three sound sequences, followed by a sigh of relief. Yields the delay before each next step.
    /// </summary>
    public IEnumerable<Wait> PlayRandomSequence()
    {
        var sequence = GameRandom.Range(0, 3) switch
        {
            0 => Whistle(),
            1 => Strain(),
            _ => PeeForLongTime(),
        };
        foreach (var pause in sequence) yield return pause;
        yield return PlayToEnd(voice.reliefClips);
    }

    IEnumerable<Wait> Whistle()
    {
        room.toiletEffects.PlayNotes();
        yield return PlayToEnd(voice.whistleClips);
        room.toiletEffects.ShowPlop();
        yield return PlayToEnd(voice.toiletPlopClips);
    }

    IEnumerable<Wait> Strain()
    {
        float effortSeconds = room.PlayAny(voice.toiletEffortClips).Duration();
        yield return Wait.Seconds(effortSeconds / 2);
        room.PlayAny(voice.fartClips);
        room.toiletEffects.ShowStink();
        yield return Wait.Seconds(effortSeconds / 2);
        room.toiletEffects.ShowPlop();
        yield return PlayToEnd(voice.toiletPlopClips);
    }

    IEnumerable<Wait> PeeForLongTime()
    {
        var startClip = voice.peeClips[0];
        var loopClip = voice.peeClips[1];
        var endClip = voice.peeClips[2];
        room.toiletEffects.ShowPlop();
        yield return PlayToEnd([startClip]);
        room.PlayAudioLoop(loopClip);
        yield return Wait.Seconds(loopClip.Duration());
        room.toiletEffects.ShowPlop();
        yield return Wait.Seconds(loopClip.Duration());
        room.StopAudioLoop();
        yield return PlayToEnd([endClip]);
    }

    /// <summary>Plays a random clip, and returns a delay as long as the clip.</summary>
    Wait PlayToEnd(SoundClip[] clips) => Wait.Seconds(room.PlayAny(clips).Duration());
}
