namespace Mobbi.UnderTheSea;

/// <summary>Pushes fish away, the nearer the harder.</summary>
public sealed class FishScarer : SceneSingleton<FishScarer>
{
    public float force = 1;
    public float radius = 5;

    readonly HashSet<UnderwaterFish> fishes = [];

    public void RegisterFish(UnderwaterFish fish) => fishes.Add(fish);

    public void UnregisterFish(UnderwaterFish fish) => fishes.Remove(fish);

    protected override void OnPhysicsStep()
    {
        foreach (var fish in fishes)
        {
            var away = (fish.Transform.Position - Transform.Position) with { Z = 0 };
            float nearness = 1 - away.LengthSquared() / (radius * radius);
            if (nearness > 0) fish.Rigidbody2D.AddForce(away.Normalized() * (nearness * force));
        }
    }
}
