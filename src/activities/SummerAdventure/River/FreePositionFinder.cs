namespace Mobbi.SummerAdventure;

/// <summary>Finds a free spot on the river for a brick that the player drops into the water.</summary>
/// <param name="floatingBricks">Bricks that are already floating on the river.</param>
/// <param name="spawnPosition">Spawn point of new bricks, which has to stay clear.</param>
sealed class FreePositionFinder(IReadOnlyList<RHKiroBrick> floatingBricks, Vector3 spawnPosition)
{
    /// <summary>Maximum z coordinate of a dropped brick, so that it does not touch the river bank.</summary>
    const float FloatingZ = -4.2f;

    /// <summary>Z coordinate of a dropped brick that has to float in front of the others.</summary>
    const float PassingZ = -6.3f;

    /// <summary>
    /// Returns the free spot nearest to a position, either beside the other bricks or in front of them. It stays free, because all bricks
    /// drift at the same speed.
    /// </summary>
    /// <param name="width">Width of the brick, in units.</param>
    public Vector3 FindFreePositionNear(Vector3 position, float width)
    {
        const float Step = .2f;
        for (int i = 0; ; i++)
        {
            // Try positions alternately on the left and on the right, with increasing distance.
            float x = position.X + (i % 2 == 0 ? i : -i) * Step;
            foreach (float z in (ReadOnlySpan<float>)[MathF.Min(position.Z, FloatingZ), PassingZ])
            {
                Vector3 candidate = new(x, spawnPosition.Y, z);
                if (!IsOccupied(candidate, width)) return candidate;
            }
        }
    }

    // Whether a floating brick at the given position would touch another brick, be hidden behind it, or block the next brick.
    bool IsOccupied(Vector3 position, float width)
    {
        return Overlaps(spawnPosition, RHRiver.MinLargeWidth)
            || floatingBricks.Any(other => other.IsAlive() && Overlaps(other.Transform.Position, other.Width));

        bool Overlaps(Vector3 other, float otherWidth) =>
            MathF.Abs(other.X - position.X) < (otherWidth + width) / 2 && position.Z > other.Z - 2 * Grid.PegSpacing;
    }
}
