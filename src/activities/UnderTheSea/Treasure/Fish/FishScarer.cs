namespace Mobbi.UnderTheSea;

/// <summary>Pushes nearby fish away. The closer the fish, the stronger the force.</summary>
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
            var offset = (fish.Transform.Position - Transform.Position) with { Z = 0 };
            float proximity = 1 - offset.LengthSquared() / (radius * radius);
            if (proximity > 0) fish.Rigidbody2D.AddForce(offset.Normalized() * (proximity * force));
        }
    }
}
