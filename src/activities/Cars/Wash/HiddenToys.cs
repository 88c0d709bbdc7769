namespace Mobbi.Cars;

/// <summary>Snail, flower and mushroom that live in the dirt of a car. They jump off one by one as the dirt disappears.</summary>
public sealed class HiddenToys : Component
{
    /// <summary>Snail, flower or mushroom that lives in the dirt of a car.</summary>
    /// <param name="PositionAlongCar">Position along the car, from -1 (rear end) to 1 (front end).</param>
    readonly record struct HiddenToy(Transform Transform, float PositionAlongCar);

    public CarWashCarTop top = null!;

    /// <summary>Snail, flower and mushroom that live in the car's dirt, in the order in which they jump off.</summary>
    readonly List<HiddenToy> hiddenToys = [];

    /// <summary>Number of <see cref="hiddenToys"/> that have jumped off the car.</summary>
    int departedCount;

    /// <summary>Adds a snail, a flower and a mushroom to a dirty car body. The front of the body must point along the z axis.</summary>
    internal static void AddTo(SceneObject body, CarWashCarTop top) => body.Add<HiddenToys>(component =>
    {
        component.top = top;
        component.AddHiddenToy(Toy.Animal("snail"), positionAlongCar: .88f, scale: .6f);
        component.AddHiddenToy(Toy.Flower(Palette.Blossom), positionAlongCar: -.6f);
        component.AddHiddenToy(Toy.Mushroom(), positionAlongCar: .58f, scale: .6f);
    });

    void AddHiddenToy(Toy toy, float positionAlongCar, float scale = 1)
    {
        var hiddenToy = Object.Scene.Add(toy, yaw: 70, scale: scale, parent: Transform);
        foreach (var collider in hiddenToy.GetAll<Collider>()) collider.IsEnabled = false;
        hiddenToys.Add(new(hiddenToy.Transform, positionAlongCar));
    }

    // The positions depend on the mesh of the body, which is not available yet while the scene is built.
    protected override void OnCreated()
    {
        var mesh = this.Require<ModelRenderer>().Model![DetailLevel.Middle];
        float halfLength = mesh.Vertices.Max(static vertex => vertex.Position.Z);
        foreach (var (hiddenToy, positionAlongCar) in hiddenToys)
        {
            var roofPoint = new Vector2(.3f, positionAlongCar * halfLength);
            hiddenToy.LocalPosition = new(roofPoint.X, MeshHeight.GetAt(mesh, roofPoint) - .08f, roofPoint.Y);
        }
    }

    protected override void OnUpdate()
    {
        if (departedCount == hiddenToys.Count) return;
        float nextDirtAmount = 1 - (departedCount + 1f) / (hiddenToys.Count + 1);
        if (top.DirtAmount >= nextDirtAmount) return;
        var hiddenToy = hiddenToys[departedCount].Transform;
        departedCount++;
        JumpOutOfCar(hiddenToy);
    }

    /// <summary>Makes a snail, flower or mushroom jump off the car onto the floor, and shrink there.</summary>
    static void JumpOutOfCar(Transform hiddenToy)
    {
        Sound.Play("boing", hiddenToy);
        var landingPosition = hiddenToy.Position.Add(x: GameRandom.Range(-1.2f, 1.2f), z: -3) with { Y = 0 };
        hiddenToy.Parent = null;
        hiddenToy.JumpTo(landingPosition, height: 1.6f, seconds: .8f).WhenDone(() => ShrinkAndDestroy(hiddenToy));
    }

    static void ShrinkAndDestroy(Transform hiddenToy) =>
        hiddenToy.ScaleTo(0, seconds: .5f).After(.6f).WithEase(Ease.InBack).WhenDone(hiddenToy.Object.Destroy);
}
