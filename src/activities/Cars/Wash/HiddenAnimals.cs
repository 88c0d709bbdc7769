namespace Mobbi.Cars;

/// <summary>
/// Component for the snail, the flower and the mushroom that live in the dirt of a car. They jump off one by one as the dirt disappears.
/// </summary>
public sealed class HiddenAnimals : Component
{
    /// <summary>
    /// Models of the snail, the flower and the mushroom, in the order in which they jump off. "PositionAlongCar" is the relative position
    /// between the rear end (-1) and the front end (1).
    /// </summary>
    static IEnumerable<(Toy Toy, float PositionAlongCar, float Size)> Models =>
    [
        (Toy.Animal("snail"), .88f, .6f),
        (Toy.Flower(Palette.Blossom), -.6f, 1),
        (Toy.Mushroom(), .58f, .6f),
    ];

    public CarWashCarTop top = null!;

    /// <summary>Snail, flower and mushroom that live in the car's dirt, in the order in which they jump off.</summary>
    readonly List<Transform> stowaways = [];

    /// <summary>Number of elements in <see cref="stowaways"/> that have jumped off the car.</summary>
    int departedCount;

    /// <summary>Adds a snail, a flower and a mushroom to the dirty body of a car, whose front must point along the z axis.</summary>
    internal static void AddTo(SceneObject body, CarWashCarTop top) => body.Add<HiddenAnimals>(component =>
    {
        component.top = top;
        foreach (var (toy, _, scale) in Models)
        {
            var stowaway = body.Scene.Add(toy, yaw: 70, scale: scale, parent: body.Transform);
            foreach (var collider in stowaway.GetAll<Collider>()) collider.IsEnabled = false;
            component.stowaways.Add(stowaway.Transform);
        }
    });

    // The positions depend on the mesh of the body, which is not available yet while the scene is built.
    protected override void OnCreated()
    {
        var mesh = this.Require<ModelRenderer>().Model![DetailLevel.Middle];
        float halfLength = mesh.Vertices.Max(static vertex => vertex.Position.Z);
        foreach (var (stowaway, (_, relativeZ, _)) in stowaways.Zip(Models))
        {
            var roofPoint = new Vector2(.3f, relativeZ * halfLength);
            stowaway.LocalPosition = new(roofPoint.X, GetHeightAt(mesh, roofPoint) - .08f, roofPoint.Y);
        }
    }

    protected override void OnUpdate()
    {
        if (departedCount == stowaways.Count) return;
        float nextDirtAmount = 1 - (departedCount + 1f) / (stowaways.Count + 1);
        if (top.DirtAmount >= nextDirtAmount) return;
        var stowaway = stowaways[departedCount];
        departedCount++;
        JumpOutOfCar(stowaway);
    }

    /// <summary>Makes a snail, flower or mushroom jump from the car to the floor, and shrink there.</summary>
    static void JumpOutOfCar(Transform stowaway)
    {
        Sound.Play("boing", stowaway);
        var landingPosition = stowaway.Position.Add(x: GameRandom.Range(-1.2f, 1.2f), z: -3) with { Y = 0 };
        stowaway.Parent = null;
        stowaway.JumpTo(landingPosition, height: 1.6f, seconds: .8f).WhenDone(() => ShrinkAndDestroy(stowaway));
    }

    static void ShrinkAndDestroy(Transform stowaway) =>
        stowaway.ScaleTo(0, seconds: .5f).After(.6f).WithEase(Ease.InBack).WhenDone(stowaway.Object.Destroy);

    /// <summary>Returns the height of the highest triangle of a mesh at a horizontal position, or 0 if there is no triangle.</summary>
    /// <param name="point">X and z coordinates of the position.</param>
    static float GetHeightAt(Mesh mesh, Vector2 point)
    {
        float maxHeight = 0;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            var a = GetVertex(i);
            var b = GetVertex(i + 1);
            var c = GetVertex(i + 2);
            // Compute the barycentric coordinates of the point, which is the origin here.
            float area = Cross(a, b, c);
            float weightA = Cross(default, b, c) / area;
            float weightB = Cross(a, default, c) / area;
            float weightC = 1 - weightA - weightB;
            bool isInside = weightA >= 0 && weightB >= 0 && weightC >= 0;
            if (isInside) maxHeight = MathF.Max(maxHeight, weightA * a.Y + weightB * b.Y + weightC * c.Y);
        }
        return maxHeight;

        Vector3 GetVertex(int index) => mesh.Vertices[mesh.Indices[index]].Position - new Vector3(point.X, 0, point.Y);

        // Returns twice the signed area of a triangle, seen from above.
        static float Cross(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Z - a.Z) - (c.X - a.X) * (b.Z - a.Z);
    }
}
