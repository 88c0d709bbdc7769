namespace Mobbi.RacingCars;

/// <summary>Controls the pitch of the engine sound in the race. 1 is the original pitch.</summary>
/// <param name="owner">Component that runs the coroutines for gradual pitch changes.</param>
sealed class EngineSound(Component owner)
{
    const string CarAudioBus = "Car_Engine";

    Coroutine? pitchChange;
    float previousEnginePitch;

    public void SetPitch(float pitch)
    {
        previousEnginePitch = pitch;
        Sound.GetBus(CarAudioBus).Pitch = pitch;
    }

    /// <summary>Changes the pitch gradually. Replaces any change still in progress.</summary>
    public void LerpEnginePitch(float pitch, float seconds)
    {
        float startPitch = previousEnginePitch;
        owner.Over(ref pitchChange, seconds, progress => SetPitch(float.Lerp(startPitch, pitch, progress)));
    }
}
