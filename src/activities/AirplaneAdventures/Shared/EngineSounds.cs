namespace Mobbi.AirplaneAdventures;

/// <summary>Engine sounds of large planes, made by changing the pitch and volume of a loop.</summary>
static class EngineSounds
{
    /// <summary>Adds a sound source that loops a random engine clip with the given id.</summary>
    public static SoundSource AddLoopSource(this SceneObject plane, AudioSourceAsset bank, string id) =>
        plane.AddSoundLoop(GameRandom.Pick(bank.GetAudioClips(id)!));

    /// <summary>Coroutine that plays the engine sound of a landing, which fades in, slows down and stops.</summary>
    public static IEnumerator<Wait> Landing(SoundSource engine)
    {
        const float Seconds = 2.5f, WindDownStart = 2;
        engine.Play();
        yield return Wait.Over(Seconds, t =>
        {
            float time = Seconds * t;
            float windDown = MathF.Max(time - WindDownStart, 0) * 2;
            engine.Pitch = time < WindDownStart ? 1.5f - time / 4 : 1 - windDown / 2;
            engine.Volume = MathF.Min(time, 1) - windDown;
        });
        engine.Stop();
    }
}
