namespace Mobbi.FoodFun;

/// <summary>
/// Revving sound of the cake van's engine. Its pitch rises as the van sets off, and follows the drag speed while the player drags the van.
/// </summary>
sealed class VanEngineSound(CakeAwayVan van)
{
    const float NormalPitch = 1;

    SoundSource Source => van.aSourcePitchChange;

    /// <summary>Plays the revving sound once at normal pitch, without interrupting other sounds.</summary>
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

    /// <summary>Coroutine that plays the revving sound while the van is being dragged. The pitch rises with the drag speed.</summary>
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
