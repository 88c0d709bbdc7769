namespace Toybox.Engine.Tests;

public sealed class WalkerCrowdTests
{
    readonly WalkScene scene = new();

    [Fact]
    public void Crowd_of_walkers_moves_without_collisions()
    {
        scene.AddObstacle(0, 0, width: 2, depth: 2);
        var random = new Random(2);
        var crowd = Enumerable.Range(0, 40).Select(i => scene.AddWalker(i % 8 * 2.2f - 8, i / 8 * 1.3f - 9)).ToArray();
        int[] arrivals = new int[crowd.Length];
        float minDistance = float.MaxValue;

        for (int frame = 0; frame < 3600; frame++)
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
}
