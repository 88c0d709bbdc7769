namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods that add cupboards, and the prefabs of the food and toys inside.</summary>
static class FoodSetup
{
    // Width or height of each item, whichever is larger. All items are equally large, so that small children can touch them easily.
    const float ItemSize = 1.45f;

    // Z coordinate at which items are dragged. They fall to the ground in front of the characters, and not inside or on top of them.
    const float DragZ = WorldTripCharacters.FrontZ - 1;

    public static WW_FoodBox AddFoodBox(this WW_Location location, Colour colour, params List<WW_Item> contents)
    {
        var root = location.AddScenery(WorldTripModels.FoodBox, new(4.4f, 0, .2f));
        var door = root.AddChild("Door", new(1.2f, .68f, -1)).AddRenderer(WorldTripModels.FoodBoxDoor);
        door.Colour = colour;
        root.Require<ModelRenderer>().Colour = colour;
        door.Object.AddTouchArea(new(2.4f, 2.6f, .2f), new(-1.2f, .7f, 0));
        var box = root.Add<WW_FoodBox>();
        box.contents = contents;
        box.lidTransform = door.Transform;
        box.itemRef = root.AddChild("Shelf", new(0, .7f, -.1f)).Transform;
        box.aSource = root.Add<SoundSource>();
        box.openClip = Sound.GetClip("door_open");
        box.closeClip = Sound.GetClip("door_close");
        root.AddTapHandler(box.DoorTapped);
        return box;
    }

    public static WW_Item AddFood(this Scene scene, Toy toy, Colour skin, int servings = 1)
    {
        var food = scene.AddItem(toy);
        food.isEdible = true;
        food.requiresHands = false;
        food.Servings = servings;
        food.skinColor = skin;
        food.pulpColor = skin.Mix(Palette.Milk, .5f);
        return food;
    }

    /// <summary>Adds the prefab of an item that can be thrown, and held by characters with hands.</summary>
    /// <param name="isRound">Whether the item bounces and rolls, like a ball.</param>
    public static WW_Item AddItem(this Scene scene, Toy toy, bool isRound = false)
    {
        var root = scene.Add(toy.Name);
        root.IsActive = false;
        root.Transform.Sizing = Sizing.Toy;
        AddModel(root, toy);
        AddCollider(root, isRound);
        var item = root.Add<WW_Item>();
        item.requiresHands = true;
        item.MakeThrowable(grip: new(0, .4f, -.3f), DragZ);
        item.Rigidbody.FrozenAxes = isRound ? Axes.OutOfPlane : Axes.MoveZ | Axes.Rotate;
        return item;
    }

    static void AddModel(SceneObject item, Toy toy)
    {
        var bounds = toy.Model![DetailLevel.Far].Bounds;
        float width = MathF.Max(bounds.Max.X - bounds.Min.X, bounds.Max.Y);
        item.AddChild("Look", scale: ItemSize / width).AddRenderer(toy.Model).Colour = toy.Colour;
    }

    // Adds a round, slippery collider, so that the item does not come to rest on top of another one.
    static void AddCollider(SceneObject item, bool isBouncy)
    {
        var collider = item.Add<SphereCollider>(static ball => ball.Radius = ItemSize / 2);
        collider.Centre = new(0, ItemSize / 2, 0);
        collider.Bounciness = isBouncy ? .7f : .2f;
        collider.Friction = 0;
    }
}
