namespace Mobbi.BeeKeeping;

/// <summary>Size of the pollen deposit that the bee has brought to the hive: none, less than the goal, or enough.</summary>
public enum DepositType { None, Small, Big }

/// <summary>Component that counts the units of pollen that the bee is carrying.</summary>
public sealed class PollenController_BFLY : Component
{
    public ProgressBar_BFLY progressBar = null!;

    /// <summary>Amounts of pollen that the bee has to bring to the hive, in order. The last goal is repeated.</summary>
    public List<int> goalPollenCount = [];

    int currentGoalIndex;

    public int PollenCount { get; private set; }

    public int Goal => goalPollenCount[currentGoalIndex];

    /// <summary>Whether the bee has enough pollen to return to the hive.</summary>
    public bool IsGoalReached => PollenCount >= Goal;

    public void AddPollen(int amount)
    {
        PollenCount += amount;
        for (int i = 0; i < amount; i++) progressBar.AddFlower();
        if (!IsGoalReached) return;
        progressBar.FlashCompleted();
        SceneController_BFLY.Instance.ShowHint();
    }

    /// <summary>Removes the pollen from the bee, even if the amount is less than the goal, and returns the size of the deposit.</summary>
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
