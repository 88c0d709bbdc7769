namespace Toybox.Engine.Tests;

public sealed class WalkerCrowdTests
{
    readonly WalkScene scene = new();

    [Fact]
    public void Crowd_of_walkers_moves_without_collisions()
    {
        const int Frames = 60 * 60;
        scene.AddObstacle(0, 0, width: 2, depth: 2);
        var random = new Random(2);
        var crowd = AddCrowd(rows: 5, columns: 8);
        int[] arrivals = new int[crowd.Length];
        float minDistance = float.MaxValue;

        for (int frame = 0; frame < Frames; frame++)
        {
            for (int i = 0; i < crowd.Length; i++)
            {
                if (crowd[i].IsPathPending || crowd[i].HasPath) continue;
                if (frame > 0) arrivals[i]++;
                crowd[i].Destination = FindFreeDestination();
            }
            World.Step();
            minDistance = MathF.Min(minDistance, FindMinDistance());
        }

        Assert.True(arrivals.Min() >= 3, $"{string.Join(' ', arrivals)}");
        Assert.True(minDistance > .78f, $"{minDistance}");

        Vector3 FindFreeDestination()
        {
            while (true)
            {
                var position = new Vector3(random.NextSingle() * 18 - 9, 0, random.NextSingle() * 18 - 9);
                bool isTaken = crowd.Any(walker => Vector3.Distance(walker.Destination, position) < 1);
                if (scene.Area.IsFree(position) && !isTaken) return position;
            }
        }

        float FindMinDistance()
        {
            float min = float.MaxValue;
            for (int i = 0; i < crowd.Length; i++)
                for (int k = 0; k < i; k++)
                    min = MathF.Min(min, Vector3.Distance(crowd[i].Transform.Position, crowd[k].Transform.Position));
            return min;
        }
    }

    Walker[] AddCrowd(int rows, int columns)
    {
        var crowd = new List<Walker>();
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
                crowd.Add(scene.AddWalker(column * 2.2f - 8, row * 1.3f - 9));
        return [.. crowd];
    }
}
