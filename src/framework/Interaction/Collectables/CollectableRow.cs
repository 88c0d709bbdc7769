namespace Mobbi;

/// <summary>Row of slots at the top of the screen, filled with collectables from left to right.</summary>
sealed class CollectableRow(Collectables collectables, int slotCount)
{
    const float SlotWidth = 300;
    const float RowHeight = 100;

    // Number of collectables, which is also the index of the next free slot.
    int collectableCount;

    /// <summary>Whether the row has any slots. If not, each collectable disappears after it has been shown.</summary>
    public bool HasSlots => slotCount >= 1;

    /// <summary>Whether every slot holds a collectable. Also true if there are no slots.</summary>
    public bool IsComplete => collectableCount >= slotCount;

    /// <summary>Whether the row has slots and all of them are filled.</summary>
    public bool IsFull => HasSlots && IsComplete;

    /// <summary>Position of the next free slot, in world space.</summary>
    public Vector3 NextSlotPosition => collectables.CollectionPositions[collectableCount].Position;

    /// <summary>Resizes the row to fit its number of slots, and hides the unused slots.</summary>
    public void UpdateLayout()
    {
        collectables.CollectionPositionLayoutGroup.Size = new(slotCount * SlotWidth, RowHeight);
        for (int i = collectables.CollectionPositions.Length - 1; i >= slotCount; i--)
            collectables.CollectionPositions[i].Object.IsActive = false;
    }

    /// <summary>Shows a collectable in the next free slot.</summary>
    public void FillNextSlot()
    {
        var collectable = collectables.CollectedObjects[collectableCount];
        collectableCount++;
        collectable.Object.IsActive = true;
    }

    /// <summary>Resets the row, so that the next collectable goes into the first slot.</summary>
    /// <param name="showsCollectables">Whether to show a collectable in every slot. If false, all slots are empty.</param>
    public void Reset(bool showsCollectables)
    {
        foreach (var collectable in collectables.CollectedObjects)
        {
            collectable.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
            collectable.Object.IsActive = showsCollectables;
        }
        foreach (var particles in collectables.CollectedObjectsParticles)
        {
            particles.Object.IsActive = false;
            particles.Rate = 0;
        }
        collectableCount = 0;
    }
}
