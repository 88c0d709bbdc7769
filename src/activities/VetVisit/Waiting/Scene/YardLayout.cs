namespace Mobbi.AtTheVet;

/// <summary>Positions of the large objects in the vet's yard.</summary>
static class YardLayout
{
    /// <summary>Z coordinate of the clear aisle at the front of the yard, where figures can pass.</summary>
    public const float AisleZ = -1.5f;

    public static readonly Vector3 TowerPosition = new(-7.3f, 0, 6.4f);
    public static readonly Vector3 DogPosition = new(.4f, 0, 3.5f);
    public static readonly Vector3 PracticePosition = new(8.7f, 0, 7);
    public static readonly Vector3 TreePosition = new(-4.45f, 0, 5.6f);
}
