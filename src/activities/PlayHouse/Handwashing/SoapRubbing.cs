namespace Mobbi.PlayHouse;

/// <summary>
/// Rubbing of the soapy hands. While the player rubs, a song plays and the dirt fades. The end of the song completes the step.
/// </summary>
sealed class SoapRubbing(BubbleSpawner spawner)
{
    /// <summary>Total rubbing time that completes the step, in seconds. Equal to the length of the song.</summary>
    const float WashingDuration = 6.76f;

    /// <summary>Time after the last touch for which the player still counts as rubbing, in seconds.</summary>
    const float TapResetDelay = .2f;

    /// <summary>Fade duration when the song resumes or pauses, in seconds. The fade prevents an audible click.</summary>
    const float SongFade = .04f;

    double rubbingEndTime;

    /// <summary>Time that the player has spent rubbing the hands in this step, in seconds.</summary>
    public float WashingTime { get; private set; }

    bool IsRubbing => Time.Now < rubbingEndTime;

    HandwashingController Game => spawner.game;

    SoundSource Song => spawner.washingSongSource;

    UiImage[] DirtImages => spawner.dirtImages;

    public void Reset()
    {
        WashingTime = 0;
        rubbingEndTime = 0;
        foreach (var dirt in DirtImages) dirt.Alpha = 1;
    }

    /// <summary>Keeps the player counted as rubbing for a short time. Called whenever the player touches the hands.</summary>
    public void HandleTouch() => rubbingEndTime = Time.Now + TapResetDelay;

    /// <summary>Coroutine that plays the song while the player rubs the hands, and completes the step when the song ends.</summary>
    public IEnumerator<Wait> PlayWashingSong()
    {
        // The dirt does not fade everywhere at the same time.
        float[] fadeHeadStarts = [.. DirtImages.Select(static _ => GameRandom.Range(0, .12f))];
        Song.Clip = GameRandom.Pick(spawner.washingSongClips);
        WashingTime = 0;
        Song.Volume = 0;
        bool wasRubbing = false;
        while (WashingTime <= WashingDuration)
        {
            yield return Wait.NextFrame;
            FadeSong();
            if (IsRubbing) ContinueRubbing(isResuming: !wasRubbing, fadeHeadStarts);
            else PauseRubbing();
            wasRubbing = IsRubbing;
        }
        spawner.StopBubbles();
        Game.handsController.YayKid();
        Game.SetWaitingAction();
        Game.panel.CompleteStep();
    }

    /// <summary>Fades the song in while the player rubs the hands, and out otherwise. Called once per frame.</summary>
    void FadeSong()
    {
        float volumeChange = (IsRubbing ? Time.Delta : -Time.Delta) / SongFade;
        Song.Volume = Math.Clamp(Song.Volume + volumeChange, 0, 1);
    }

    void ContinueRubbing(bool isResuming, float[] fadeHeadStarts)
    {
        spawner.PlayTimedAudio();
        if (isResuming || !Game.handsController.IsRubbing) Game.handsController.HandStage();
        WashingTime += Time.Delta;
        for (int i = 0; i < DirtImages.Length; i++) DirtCleaning(DirtImages[i], fadeHeadStarts[i]);
    }

    void DirtCleaning(UiImage dirt, float headStart) => dirt.Alpha = MathF.Max(1 - WashingTime / WashingDuration - headStart, 0);

    void PauseRubbing()
    {
        Game.handsController.SetIdleHands();
        if (Song.Volume == 0) Song.Pause();
    }
}
