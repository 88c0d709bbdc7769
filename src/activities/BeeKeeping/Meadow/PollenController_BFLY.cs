namespace Mobbi.BeeKeeping;

public enum DepositType { None, Small, Big }

/// <summary>Counts what the bee carries, until it brings that to the hive.</summary>
public sealed class PollenController_BFLY : Component
{
    public ProgressBar_BFLY progressBar = null!;

    /// <summary>One after the other; the last one stays.</summary>
    public List<int> goalPollenCount = [];

    int currentGoalIndex;

    public int PollenCount { get; private set; }

    public int Goal => goalPollenCount[currentGoalIndex];

    /// <summary>The bee can go home.</summary>
    public bool IsEnough => PollenCount >= Goal;

    public void AddPollen(int amount)
    {
        PollenCount += amount;
        for (int i = 0; i < amount; i++) progressBar.AddFlower();
        if (!IsEnough) return;
        progressBar.FlashCompleted();
        SceneController_BFLY.Instance.ShowHint();
    }

    /// <summary>What is less than the goal is taken too.</summary>
    public DepositType TryDepositPollen()
    {
        if (PollenCount < 1) return DepositType.None;
        bool isEnough = IsEnough;
        Sound.PlayIfIdle(isEnough ? SFX.beee_pairs_cheer_celebration : SFX.beee_mini_success);
        if (isEnough)
        {
            currentGoalIndex = Math.Min(currentGoalIndex + 1, goalPollenCount.Count - 1);
            progressBar.SetGoal(Goal);
        }
        PollenCount = 0;
        progressBar.ResetProgress();
        return isEnough ? DepositType.Big : DepositType.Small;
    }
}
