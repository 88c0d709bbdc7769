namespace Toybox.Toys.Thoughts;

/// <summary>Trail of small puffs from a character's head to the cloud of a thought bubble.</summary>
sealed class PuffChain(Transform[] puffs)
{
    /// <summary>Number of puffs that the bubble shows.</summary>
    public int Count { get; private set; }

    public Transform this[int index] => puffs[index];

    /// <summary>Positions the puffs between the character's head and the edge of the cloud.</summary>
    /// <param name="cloudEdge">Offset from the head to the nearest point of the cloud.</param>
    /// <param name="count">Number of puffs to show, or null for all.</param>
    public void Arrange(Vector2 cloudEdge, int? count)
    {
        Count = Math.Min(count ?? puffs.Length, puffs.Length);
        for (int i = 0; i < Count; i++)
        {
            // The chain starts sideways and bends upward. Larger puffs are farther apart.
            float progress = GetProgress(i);
            puffs[i].LocalPosition = new(cloudEdge.X * MathF.Pow(progress, .75f), cloudEdge.Y * progress, 0);
        }
    }

    public void Hide()
    {
        foreach (var puff in puffs) puff.Object.IsActive = false;
    }

    /// <summary>Returns the position of a puff along the trail, from 0 at the character's head to 1 at the cloud.</summary>
    float GetProgress(int i)
    {
        // The first puff does not touch the head, and the last one does not touch the cloud.
        const float StartGap = .45f, EndGap = .15f;
        const float SpacingExponent = 1.25f;
        return MathF.Pow((i + StartGap) / (Count + EndGap), SpacingExponent);
    }
}
