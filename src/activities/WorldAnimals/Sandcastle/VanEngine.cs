namespace Mobbi.WorldAnimals;

/// <summary>Engine sound of the surfer's van, whose pitch rises with the speed.</summary>
sealed class VanEngine(SurferVan van)
{
    const float MaxPitch = 2;

    SoundSource Loop => van.aSourceLoop;

    public void Start()
    {
        Loop.Clip = van.engineLoopClip;
        Loop.Loops = true;
        Loop.Play();
    }

    /// <param name="speed">Speed of the van, in units per second. Negative while the player pushes it backward.</param>
    public void SetSpeed(float speed) => Loop.Pitch = MathF.Min(MathF.Abs(speed * van.enginePitchMultiplier), MaxPitch);

    public void Stop()
    {
        Loop.Stop();
        Loop.Pitch = 1;
        Loop.Loops = false;
    }
}
