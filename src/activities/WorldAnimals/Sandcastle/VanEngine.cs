namespace Mobbi.WorldAnimals;

/// <summary>Engine sound of the surfer's van, which rises in pitch with the speed.</summary>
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

    /// <summary>Sets the pitch of the engine sound for a speed of the van.</summary>
    /// <param name="speed">Speed of the van, in units per second. Negative while the player pushes it backwards.</param>
    public void SetSpeed(float speed) => Loop.Pitch = MathF.Min(MathF.Abs(speed * van.enginePitchMultiplier), MaxPitch);

    public void Stop()
    {
        Loop.Stop();
        Loop.Pitch = 1;
        Loop.Loops = false;
    }
}
