namespace Mobbi.BeeKeeping;

/// <summary>Size of the bee's pollen deposit at the hive: none, less than the goal, or enough.</summary>
public enum DepositType { None, Small, Big }

/// <summary>Counts the pollen that the bee is carrying, and compares it with the current goal.</summary>
public sealed class PollenController_BFLY : Component
{
    public ProgressBar_BFLY progressBar = null!;

    /// <summary>Successive goals for the amount of pollen that the bee brings to the hive. The last goal repeats.</summary>
    public List<int> goalPollenCount = [];

    int currentGoalIndex;

    public int PollenCount { get; private set; }

    public int Goal => goalPollenCount[currentGoalIndex];

    /// <summary>Whether the bee has enough pollen for the current goal.</summary>
    public bool IsGoalReached => PollenCount >= Goal;

    public void AddPollen(int amount)
    {
        PollenCount += amount;
        for (int i = 0; i < amount; i++) progressBar.AddFlower();
        if (!IsGoalReached) return;
        progressBar.FlashCompleted();
        SceneController_BFLY.Instance.ShowHint();
    }

    /// <summary>Deposits the bee's pollen at the hive, even if it is less than the goal. Returns the size of the deposit.</summary>
    public DepositType TryDepositPollen()
    {
        if (PollenCount < 1) return DepositType.None;
        bool wasGoalReached = IsGoalReached;
        Sound.PlayIfIdle(wasGoalReached ? SFX.beee_pairs_cheer_celebration : SFX.beee_mini_success);
        if (wasGoalReached)
        {
            currentGoalIndex = Math.Min(currentGoalIndex + 1, goalPollenCount.Count - 1);
            progressBar.SetGoal(Goal);
        }
        PollenCount = 0;
        progressBar.ResetProgress();
        return wasGoalReached ? DepositType.Big : DepositType.Small;
    }
}
