namespace Mobbi.SchoolDays;

/// <summary>Creates the objects that the player counts in the counting game.</summary>
static class CountingProps
{
    /// <summary>Creates the prefabs of all counting game objects.</summary>
    public static List<BaseProp> CreateAll(SubScene scene)
    {
        Toy[] toys =
        [
            Toy.Apple(), Toy.RubberDuck(), Toy.TeddyBear(), Toy.Cupcake(), Toy.BeachBall(), Toy.SpinningTop(), Toy.Robot(),
            Toy.Strawberry(), Toy.AlarmClock(), Toy.SoftRabbit(), Toy.StackingRings(),
        ];
        return [.. toys.Select(toy => CreatePrefab(scene, toy))];
    }

    static BaseProp CreatePrefab(SubScene scene, Toy toy)
    {
        const float DraggingZ = -1.65f;
        var sceneObject = scene.Add(toy, name: toy.Name);
        FitIntoCupboard(sceneObject);
        return SubScene.MakeTemplate(sceneObject).Add<BaseProp>(static prop => prop.draggingPlane = new(0, 0, DraggingZ));
    }

    /// <summary>Scales a counting game object to a common size that fits behind the closed cupboard door.</summary>
    static void FitIntoCupboard(SceneObject sceneObject)
    {
        const float MaxFrontSize = .92f;
        const float MaxDepth = 1.2f;
        var bounds = sceneObject.RequireInChildren<Renderer>().Bounds;
        var size = bounds.Max - bounds.Min;
        float frontSize = MathF.Max(size.Y, size.X);
        sceneObject.Transform.LocalScale = new(MathF.Min(MaxFrontSize / frontSize, MaxDepth / size.Z));
    }
}
