namespace Mobbi;

/// <summary>Row of slots at the top of the screen, which are filled with collected rewards from left to right.</summary>
sealed class RewardRow(Collectables collectables, int slotCount)
{
    const float SlotWidth = 300;
    const float RowHeight = 100;

    /// <summary>Number of collected rewards, which is also the index of the next free slot.</summary>
    public int collectableCount { get; private set; }

    /// <summary>Whether there are any slots. Without slots, each reward disappears after it has been shown.</summary>
    public bool HasSlots => slotCount >= 1;

    /// <summary>Whether all slots are filled with rewards.</summary>
    public bool IsComplete => collectableCount >= slotCount;

    /// <summary>Position of the next free slot, in world space.</summary>
    public Vector3 NextSlotPosition => collectables.CollectionPositions[collectableCount].Position;

    /// <summary>Adjusts the width of the row to its number of slots, and hides unused slots.</summary>
    public void UpdateLayout()
    {
        collectables.CollectionPositionLayoutGroup.Size = new(slotCount * SlotWidth, RowHeight);
        for (int i = collectables.CollectionPositions.Length - 1; i >= slotCount; i--)
            collectables.CollectionPositions[i].Object.IsActive = false;
    }

    /// <summary>Shows a collected reward in the next free slot.</summary>
    public void FillNextSlot()
    {
        var reward = collectables.CollectedObjects[collectableCount];
        collectableCount++;
        reward.Object.IsActive = true;
    }

    /// <summary>Empties all slots, so that the next reward is placed in the first slot.</summary>
    /// <param name="showsRewards">Whether all rewards are shown in the slots.</param>
    public void Reset(bool showsRewards)
    {
        foreach (var reward in collectables.CollectedObjects)
        {
            reward.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
            reward.Object.IsActive = showsRewards;
        }
        foreach (var particles in collectables.CollectedObjectsParticles)
        {
            particles.Object.IsActive = false;
            particles.Rate = 0;
        }
        collectableCount = 0;
    }
}
