namespace Mobbi.RacingCars;

/// <summary>Counts the stars that the player collects, and says each number aloud. After ten stars, the finish line appears.</summary>
public sealed class CollectableManager_GPRX : Component
{
    const int MaxCollectables = 10;

    public SoundSource numberReaderAudioSource = null!;
    public CollectableUI_GPRX collectableUI = null!;
    public CelebrationConfetti confettiCelebration = null!;
    public Car_GPRX car = null!;

    NumberReader numberReader = null!;

    public event Action? OnAllStarsCollected;

    /// <summary>Number of collected stars in the current row of ten. Returns to 0 when the row is complete.</summary>
    public int CollectableCount { get; private set; }

    public void Collect()
    {
        AddStar();
        if (CollectableCount >= MaxCollectables) CelebrateAllStars();
    }

    public void ConfettiCelebration()
    {
        PlaySound(SFX.rem_kids_cheer);
        PlaySound(SFX.rem_fireworks_mixed);
        confettiCelebration.RevealConfetti();
    }

    public void Reset()
    {
        CollectableCount = 0;
        collectableUI.ResetUI();
    }

    protected override void OnStarted()
    {
        numberReader = new(numberReaderAudioSource);
        collectableUI.ResetUI();
        collectableUI.Hide();
    }

    void AddStar()
    {
        collectableUI.Collect(CollectableCount);
        CollectableCount++;
        numberReader.PlayNumberVO(CollectableCount);
    }

    void CelebrateAllStars()
    {
        car.TriggerCelebrate();
        SceneController_GPRX.Instance.TriggerSpeedBooster();
        CollectableCount = 0;
        OnAllStarsCollected?.Invoke();
        SceneController_GPRX.Instance.PlayCelebrationMusic();
    }
}
