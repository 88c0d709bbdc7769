namespace Mobbi.AirplaneAdventures;

/// <summary>The flight loop of a large plane, bent in pitch.</summary>
static class EngineSweeps
{
    /// <summary>A source of its own for one of the loops of a bank.</summary>
    public static SoundSource AddLoopSource(this SceneObject plane, AudioSourceAsset bank, string id) =>
        plane.WithLoop(Chance.Pick(bank.GetAudioClips(id)!));

    /// <summary>It comes in high, swells and winds down.</summary>
    public static IEnumerator<Wait> Landing(SoundSource engine)
    {
        engine.Play();
        yield return Wait.Over(2.5f, share =>
        {
            float time = 2.5f * share, late = MathF.Max(time - 2, 0) * 2;
            engine.Pitch = time < 2 ? 1.5f - time / 4 : 1 - late / 2;
            engine.Volume = MathF.Min(time, 1) - late;
        });
        engine.Stop();
    }
}
