namespace Mobbi.UnderTheSea;

/// <summary>School of fish that swims around a moving point. The fish attract each other but keep a minimum distance.</summary>
public sealed class SchoolOfFish : Component
{
    /// <summary>Gravity for a fish above the surface, which makes it fall back into the water.</summary>
    static readonly Vector3 gravity = new(0, -10, 0);

    public List<UnderwaterFish> Fishes = [];

    /// <summary>Squared distance within which two fish of the school repel each other, in square units.</summary>
    public float sqrSpacing = 1;

    public float spacingForce = 1;

    /// <summary>Spring constant of the attraction to the centre of the school: force per unit of distance.</summary>
    public float elasticity = 1;

    public float patrolSpeed = 1;
    public float waterLevel;

    /// <summary>Whether the school patrols between the waypoints. Otherwise, the fish only stay close to each other.</summary>
    public bool hasHomePos = true;

    /// <summary>Waypoints for the school's patrol. At least two are needed.</summary>
    public Transform[] wayPoints = [];

    Vector3 swimTarget;

    public void Add(UnderwaterFish fish)
    {
        Fishes.Add(fish);
        fish.Transform.Parent = null;
    }

    /// <summary>Makes the goldfish leave the school and surface one by one, a second apart.</summary>
    public void ReleaseGoldFish()
    {
        foreach (var (position, goldFish) in Fishes.Cast<GoldFish>().Index()) goldFish.Surface(delay: position);
        Fishes.Clear();
    }

    public void DestroyFish()
    {
        foreach (var fish in Fishes) fish.AliveOrNull()?.Object.Destroy();
        Fishes.Clear();
    }

    protected override void OnStarted()
    {
        var colourIndices = RandomExtension.GetRandomNumbers(Fishes.Count, SeaCreatures.FishColours.Length, allowRepeat: false);
        foreach (var (fish, colourIndex) in Fishes.Zip(colourIndices))
        {
            fish.Transform.Position += new Vector3(GameRandom.PointInCircle() * .1f, 0);
            fish.Rigidbody2D.IsDynamic = true;
            fish.noteIndex = colourIndex;
            SeaCreatures.SetColour(fish.animator.Require<RiggedModelRenderer>(), SeaCreatures.FishColours[colourIndex]);
        }
        RunCoroutine(Patrol());
    }

    protected override void OnPhysicsStep()
    {
        var centre = hasHomePos ? swimTarget : GetCentre();
        foreach (var fish in Fishes)
        {
            bool isAboveWater = fish.Transform.Position.Y >= waterLevel;
            if (isAboveWater) fish.Rigidbody2D.Velocity = default;
            fish.Rigidbody2D.AddForce(isAboveWater ? gravity : GetForce(fish.Transform.Position, centre));
        }
    }

    Vector3 GetCentre()
    {
        Vector3 centre = default;
        foreach (var fish in Fishes) centre += fish.Transform.Position / Fishes.Count;
        return centre;
    }

    /// <summary>
    /// Returns the force on a fish: attraction to the centre of the school, plus repulsion from any fish that are too close.
    /// </summary>
    Vector3 GetForce(Vector3 position, Vector3 centre)
    {
        var force = elasticity * (centre - position) with { Z = 0 };
        foreach (var other in Fishes)
        {
            var offset = (position - other.Transform.Position) with { Z = 0 };
            force += offset.Normalized() * (spacingForce * MathF.Max(1 - offset.LengthSquared() / sqrSpacing, 0));
        }
        return force;
    }

    IEnumerator<Wait> Patrol()
    {
        int index = 0;
        int step = 1;
        while (true)
        {
            if (index == 0) step = 1;
            else if (index == wayPoints.Length - 1) step = -1;
            var start = wayPoints[index];
            var end = wayPoints[index + step];
            float duration = start.DistanceTo(end) / patrolSpeed;
            yield return Over(duration, progress => swimTarget = Vector3.Lerp(start.Position, end.Position, progress));
            index += step;
        }
    }
}
