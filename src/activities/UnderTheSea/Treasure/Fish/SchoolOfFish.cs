namespace Mobbi.UnderTheSea;

/// <summary>Keeps fish together, but not too close, around a point that patrols to and fro.</summary>
public sealed class SchoolOfFish : Component
{
    public List<UnderwaterFish> Fishes = [];
    public float sqrSpacing = 1;
    public float spacingForce = 1;
    public float elasticity = 1;
    public float patrolSpeed = 1;
    public float waterLevel;

    /// <summary>Without it they only keep to their own middle.</summary>
    public bool hasHomePos = true;

    /// <summary>At least two.</summary>
    public Transform[] wayPoints = [];

    Vector3 swimTarget;

    public void Add(UnderwaterFish fish)
    {
        Fishes.Add(fish);
        fish.Transform.Parent = null;
    }

    public void DestroyFish()
    {
        foreach (var fish in Fishes) fish.OrNull()?.Object.Destroy();
        Fishes.Clear();
    }

    protected override void OnStarted()
    {
        foreach (var (fish, colour) in Fishes.Zip(RandomExtension.GetRandomNumbers(Fishes.Count, SeaCreatures.FishColours.Length, false)))
        {
            fish.Transform.Position += new Vector3(Chance.InCircle() * .1f, 0);
            fish.Rigidbody2D.IsDynamic = true;
            fish.noteIndex = colour;
            SeaCreatures.SetColour(fish.animator.Require<RiggedModelRenderer>(), SeaCreatures.FishColours[colour]);
        }
        Run(Patrol());
    }

    protected override void OnPhysicsStep()
    {
        var home = hasHomePos ? swimTarget : default;
        for (int i = 0; i < Fishes.Count && !hasHomePos; i++) home += Fishes[i].Transform.Position / Fishes.Count;
        foreach (var fish in Fishes)
        {
            var position = fish.Transform.Position;
            var force = elasticity * (home - position) with { Z = 0 };
            foreach (var other in Fishes)
            {
                var away = (position - other.Transform.Position) with { Z = 0 };
                force += away.Normalized() * (spacingForce * MathF.Max(1 - away.LengthSquared() / sqrSpacing, 0));
            }
            if (position.Y >= waterLevel) fish.Rigidbody2D.Velocity = default;
            fish.Rigidbody2D.AddForce(position.Y >= waterLevel ? new(0, -10, 0) : force);
        }
    }

    IEnumerator<Wait> Patrol()
    {
        for (int i = 0, step = 1; ; i += step)
        {
            step = i == 0 ? 1 : i == wayPoints.Length - 1 ? -1 : step;
            float duration = wayPoints[i].DistanceTo(wayPoints[i + step]) / patrolSpeed;
            yield return Over(duration,
                progress => swimTarget = Vector3.Lerp(wayPoints[i].Position, wayPoints[i + step].Position, progress));
        }
    }
}
