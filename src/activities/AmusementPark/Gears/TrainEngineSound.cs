namespace Mobbi.AmusementPark;

/// <summary>Engine sound of the train in the gear puzzle. Its pitch rises while the gears push the train.</summary>
sealed class TrainEngineSound(GearPuzzle_Train train)
{
    const string EngineLoop = "sfx_ap_train_engine_loop";

    const float BasePitch = 1;
    const float MaxPitch = 1.5f;

    /// <summary>Pitch increase per second at a gear speed of 1.</summary>
    const float PitchChange = .5f;

    /// <summary>Time for which the pitch falls before the engine sound stops, in seconds.</summary>
    const float PitchFadeTime = .3f;

    Coroutine? pitchFade;
    float pitchValue = BasePitch;

    static bool IsGearDragged => GearsPuzzleController.Instance.MainLargeGear is { touchInput.IsDragging: true };

    /// <summary>Starts the engine sound, or cancels its fade-out if it is already playing.</summary>
    /// <param name="pitch">Initial pitch. Ignored if the sound is already playing.</param>
    public void Play(float pitch)
    {
        CancelFade();
        if (Sound.IsPlaying(EngineLoop)) return;
        pitchValue = pitch;
        Sound.GetGroup(EngineLoop).Pitch = pitch;
        Sound.Play(EngineLoop, train.Transform);
    }

    /// <summary>
    /// Raises the pitch of the engine sound in proportion to the gear speed. Called every frame while the gears push the train.
    /// </summary>
    public void SetEngineLoopPitch(float gearSpeed) => SetPitch(pitchValue + MathF.Abs(gearSpeed) * Time.Delta * PitchChange);

    void SetPitch(float pitch)
    {
        pitchValue = Math.Clamp(pitch, BasePitch, MaxPitch);
        Sound.GetGroup(EngineLoop).Pitch = pitchValue;
    }

    public void FadeOutEngineLoop() => train.Restart(ref pitchFade, FadePitch());

    // The sound goes on if the player drags the large gear again in the meantime.
    IEnumerator<Wait> FadePitch()
    {
        yield return train.Over(PitchFadeTime, _ => SetPitch(pitchValue - Time.Delta), asLongAs: static () => !IsGearDragged);
        if (!IsGearDragged) StopEngineLoop();
    }

    public void CancelFade() => pitchFade?.Stop();

    public void StopEngineLoop()
    {
        CancelFade();
        SetPitch(BasePitch);
        Sound.Stop(EngineLoop);
    }
}
