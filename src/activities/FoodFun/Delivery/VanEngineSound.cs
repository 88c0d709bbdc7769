namespace Mobbi.FoodFun;

/// <summary>
/// Sound of the cake van's engine when it revs up. Its pitch rises when the van sets off, and follows the speed at which the player drags
/// the van.
/// </summary>
sealed class VanEngineSound(CakeAwayVan van)
{
    const float NormalPitch = 1;

    SoundSource Source => van.aSourcePitchChange;

    /// <summary>Plays the sound at its normal pitch, without interrupting another one.</summary>
    public void RevOnce() => Source.PlayOneShot(van.engineStartClip);

    public void RevUp()
    {
        const float Seconds = 1.25f, TopPitch = 1.8f;
        Source.Clip = van.engineStartClip;
        Source.Play();
        van.Over(Seconds, progress => Source.Pitch = float.Lerp(NormalPitch, TopPitch, progress), onComplete: () =>
        {
            Source.Stop();
            Source.Pitch = NormalPitch;
        });
    }

    /// <summary>Coroutine that plays the sound during a drag of the van. The pitch increases with the speed of the drag.</summary>
    public IEnumerator<Wait> EngineDragCoroutine(Func<bool> asLongAs)
    {
        const float MeasuringSeconds = .05f, PitchPerUnit = 6, MaxPitch = 2;
        Source.Clip = van.engineStartClip;
        Source.Loops = true;
        Source.Play();
        float previousX = van.Transform.Position.X;
        while (asLongAs())
        {
            float distance = MathF.Abs(van.Transform.Position.X - previousX);
            Source.Pitch = MathF.Min(PitchPerUnit * distance, MaxPitch);
            previousX = van.Transform.Position.X;
            yield return Wait.Seconds(MeasuringSeconds);
        }
        Source.Loops = false;
        Source.Stop();
        Source.Pitch = NormalPitch;
    }

    public void Stop() => Source.Stop();
}
