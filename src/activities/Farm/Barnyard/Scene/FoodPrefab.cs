namespace Mobbi.Farm;

/// <summary>Builds the prefabs for the food that the tractor delivers. Food shrinks with each bite, and falls when dropped.</summary>
static class FoodPrefab
{
    /// <summary>Creates a food prefab for the barnyard animals.</summary>
    /// <param name="getToyAfterBites">Returns the 3D model after a number of bites.</param>
    /// <param name="skin">Colour of the crumbs from the skin.</param>
    /// <param name="pulp">Colour of the crumbs from the flesh.</param>
    public static InteractiveToy Create(Func<int, Toy> getToyAfterBites, Colour skin, Colour pulp) =>
        new(getToyAfterBites(0).Name, sceneObject => BuildFood(sceneObject, getToyAfterBites, skin, pulp));

    static void BuildFood(SceneObject sceneObject, Func<int, Toy> getToyAfterBites, Colour skin, Colour pulp)
    {
        const int InitialServings = 3;
        const float FoodSize = 2.4f;
        getToyAfterBites(0).Build(sceneObject);
        var renderer = sceneObject.Require<ModelRenderer>();
        var bounds = renderer.Model![DetailLevel.Far].Bounds;
        sceneObject.Transform.LocalScale = new(FoodSize / Vector3.Distance(bounds.Min, bounds.Max));
        DeepenCollider(sceneObject);
        AddFoodBody(sceneObject);

        var food = sceneObject.Add<Item>();
        food.isEdible = true;
        food.Servings = InitialServings;
        food.skinColor = skin;
        food.pulpColor = pulp;
        food.holdInHandsRef = sceneObject.AddChild("Grip", bounds.Centre).Transform;
        food.SnapHole = sceneObject.AddChild("Hole", angles: new(0, 90, 0)).Add<BaseSnapHole>();
        food.OnBiteEvent += _ =>
        {
            int bites = Math.Min(InitialServings - food.Servings, InitialServings - 1);
            renderer.Model = getToyAfterBites(bites).Model;
        };
        MakeDraggable(food);
    }

    /// <summary>Makes the collider of a thin food deeper, so that the food lands on the hay bale instead of falling behind it.</summary>
    static void DeepenCollider(SceneObject food)
    {
        // In toy units.
        const float MinDepth = 1.8f;
        var box = food.Require<BoxCollider>();
        box.Size = box.Size with { Z = MathF.Max(box.Size.Z, MinDepth / food.Transform.LocalScale.Z) };
    }

    static void AddFoodBody(SceneObject food)
    {
        var body = food.Add<PhysicsBody>();
        body.IsDynamic = false;
        body.FrozenAxes = Axes.OutOfPlane;
        body.AngularDrag = 3;
    }

    static void MakeDraggable(Item food)
    {
        var draggable = food.Object.Add<DraggableItem>();
        draggable.draggingPlane = new(0, 0, BarnyardScene.DragPlaneZ);
        draggable.snappableItem = food;
        draggable.snapHole = food.SnapHole;
        draggable.OnTap += food.HandleTap;
        draggable.OnDragBegin += food.HandleDragBegin;
        draggable.OnDragUpdate += food.HandleDragUpdate;
        draggable.OnDragEnd += food.HandleDragEnd;
    }
}
