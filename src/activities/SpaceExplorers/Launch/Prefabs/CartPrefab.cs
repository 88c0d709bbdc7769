namespace Mobbi.SpaceExplorers;

/// <summary>Cart that brings cargo to the shuttle, with a driver, a flag and three cargo slots.</summary>
sealed class CartPrefab(SubScene scene, BO_SceneController game)
{
    static readonly AnimatorState driverWaving =
        AnimatorState.While("isWaving", Clip.Loop("Waving from a seat", seconds: .8f, WaveFromSeat));

    static readonly AnimatorController driverController = AnimalControllers.Person
        .With(new AnimatorLayer("Near arm", driverWaving with { BlendSeconds = .2f }) { Joints = [.. ArmClips.Left, Joint.Head] });

    /// <summary>Poses the driver, who sits side-on, to wave with the arm nearest the camera and turn the head towards the player.</summary>
    static void WaveFromSeat(Pose pose, float t)
    {
        float wave = Curves.SineWave(t, 2.5f);
        pose.Rotate(Joint.Head, y: -48, z: 4 * wave);
        pose.Rotate(Joint.ArmLeft, x: -6 + 26 * wave, z: -104);
        pose.Rotate(Joint.ElbowLeft, x: 24 * wave, z: -12);
    }

    /// <summary>Adds the cargo cart to the launch pad.</summary>
    public void Build()
    {
        var cart = scene.Add<BO_Cart>(new(-.7f, 0, -2.3f), name: "Cart");
        game.cart = cart;
        cart.Transform.Sizing = Sizing.Toy;
        cart.Object.AddRenderer(CartModels.Cart);
        // The cab and the bed have touch areas of their own, because a common one would cover the cargo.
        cart.Object.AddTouchArea(new(2.5f, 2, 2.4f), new(-2.55f, 1, 0));
        cart.Object.AddTouchArea(new(5.5f, CartModels.BedHeight, 2.4f), new(1.45f, CartModels.BedHeight / 2, 0));
        cart.game = game;
        cart.draggable = cart.Add<DraggableItem>();
        cart.draggable.draggingPlane = cart.Transform.LocalPosition;
        AddFlag(cart);
        AddDriver(cart);
        cart.cargoItems = [.. Enumerable.Range(0, CartModels.SlotCount).Select(AddCargoSlot)];
    }

    void AddFlag(BO_Cart cart)
    {
        var flag = cart.Object.AddChild("Flag", new(4.3f, CartModels.BedHeight, .3f)).WithModel(CartModels.Flag);
        cart.flag = flag.Add<BO_CartFlag>();
        flag.AddTouchArea(new(2, 2.6f, .6f), new(.5f, 1.3f, 0));
        cart.flag.game = game;
    }

    void AddDriver(BO_Cart cart)
    {
        using var _ = scene.WithParent(cart.Transform);
        var driver = scene.AddRoundPerson<BO_CartDriver>(Crew.Driver, new(-2.35f, 1.2f, 0), yaw: 235, animatorController: driverController);
        cart.cartDriver = driver;
        driver.game = game;
        driver.lookForwardSpot = cart.Object.AddChild("Road ahead", new(-12, 3, -2)).Transform;
    }

    /// <summary>
    /// Adds a third of all cargo types to a slot on the cart, and returns the items. Only one of them is visible at a time.
    /// </summary>
    /// <param name="slot">Zero-based index of the slot.</param>
    BO_Cargo[] AddCargoSlot(int slot)
    {
        var types = Enum.GetValues<CargoType>().Where(type => (int)type % CartModels.SlotCount == slot);
        return [.. types.Select(type => AddCargo(type, slot))];
    }

    BO_Cargo AddCargo(CargoType type, int slot)
    {
        Vector3 position = new(CartModels.GetSlotX(slot), CartModels.SlotHeight + CargoToys.GetHeight(type) / 2, -.2f);
        var sceneObject = CargoToys.AddCargo(scene, type, position, game.cart.Transform);
        var cargo = sceneObject.Add<BO_Cargo>();
        cargo.game = game;
        cargo.cargoType = type;
        cargo.SnapHole = sceneObject.AddChild("Hole").Add<BaseSnapHole>();
        cargo.draggable = sceneObject.Add<DraggableItem>();
        cargo.draggable.snappableItem = cargo;
        cargo.draggable.snapHole = cargo.SnapHole;
        return cargo;
    }
}
