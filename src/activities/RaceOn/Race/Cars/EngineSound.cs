namespace Mobbi.RacingCars;

/// <summary>Pitch of the engine sound in the race, as a multiple of the original pitch.</summary>
/// <param name="owner">Component that runs the gradual changes of the pitch.</param>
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

    /// <summary>Gradually changes the pitch, replacing any change that is still in progress.</summary>
    public void LerpEnginePitch(float pitch, float seconds)
    {
        float startPitch = previousEnginePitch;
        owner.Over(ref pitchChange, seconds, progress => SetPitch(float.Lerp(startPitch, pitch, progress)));
    }
}
