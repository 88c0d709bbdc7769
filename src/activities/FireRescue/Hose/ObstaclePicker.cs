namespace Mobbi.FireRescue;

/// <summary>
/// Picks random bricks on the hose board as obstacles for the sleeping animals to lie on. Keeps a free path to every end brick.
/// </summary>
sealed class ObstaclePicker(IReadOnlyList<WhoseHoseBrick> bricks, WhoseHoseBrick start, WhoseHoseBrick[] ends)
{
    public List<WhoseHoseBrick> Choose(int count)
    {
        List<WhoseHoseBrick> obstacles = [];
        List<WhoseHoseBrick> candidates = [.. bricks.Where(static brick => brick.canBeObstacle)];
        while (obstacles.Count < count && candidates.Count > 0)
        {
            int index = GameRandom.Range(0, candidates.Count);
            obstacles.Add(candidates[index]);
            candidates.RemoveAt(index);
            if (!AreEndsReachable(obstacles)) obstacles.RemoveAt(obstacles.Count - 1);
        }
        return obstacles;
    }

    // Breadth-first search from the start brick over all bricks that the hose can reach.
    bool AreEndsReachable(List<WhoseHoseBrick> obstacles)
    {
        HashSet<WhoseHoseBrick> reached = [start];
        Queue<WhoseHoseBrick> queue = new(reached);
        while (queue.TryDequeue(out var brick))
        {
            // The search does not continue from an end brick, because the hose would be complete there.
            if (ends.Contains(brick)) continue;
            foreach (var next in bricks)
            {
                bool isFree = next.IsAdjacentTo(brick) && !obstacles.Contains(next);
                if (isFree && reached.Add(next)) queue.Enqueue(next);
            }
        }
        return ends.All(reached.Contains);
    }
}
