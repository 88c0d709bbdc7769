namespace Mobbi.Cars;

/// <summary>
/// Component for the snail, the flower and the mushroom that live in the dirt of a car. They jump off one by one as the dirt disappears.
/// </summary>
public sealed class HiddenAnimals : Component
{
    /// <summary>
    /// 3D models of the snail, the flower and the mushroom, in the order in which they jump off. "PositionAlongCar" is the relative
    /// position between the rear end (-1) and the front end (1).
    /// </summary>
    static IEnumerable<(Toy Toy, float PositionAlongCar, float Scale)> Models =>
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
        foreach (var model in Models)
        {
            var stowaway = body.Scene.Add(model.Toy, yaw: 70, scale: model.Scale, parent: body.Transform);
            foreach (var collider in stowaway.GetAll<Collider>()) collider.IsEnabled = false;
            component.stowaways.Add(stowaway.Transform);
        }
    });

    // The positions depend on the mesh of the body, which is not available yet while the scene is built.
    protected override void OnCreated()
    {
        var mesh = this.Require<ModelRenderer>().Model![DetailLevel.Middle];
        float halfLength = mesh.Vertices.Max(static vertex => vertex.Position.Z);
        foreach (var (stowaway, model) in stowaways.Zip(Models))
        {
            var roofPoint = new Vector2(.3f, model.PositionAlongCar * halfLength);
            stowaway.LocalPosition = new(roofPoint.X, MeshHeight.GetAt(mesh, roofPoint) - .08f, roofPoint.Y);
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
}
