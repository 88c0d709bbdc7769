namespace Mobbi.RecycleAndGo;

/// <summary>Builds the stack of bricks that a worker brings into the workshop, and a dispenser for spare bricks.</summary>
sealed class BrickSetup(SubScene scene, MNSceneController controller)
{
    /// <summary>Z coordinate of the loose bricks, in units.</summary>
    const float BrickZ = -1.9f;

    public void AddBricks()
    {
        controller.stackPrefab = AddStackPrefab();
        controller.stackRespawnPoint = scene.AddMarker("Brick spawn point", new(-8, 0, MachineScene.PeopleZ));
        controller.dropStackPoint = scene.AddMarker("Brick drop point", new(-3.4f, 0, MachineScene.PeopleZ));
        controller.blueStackPosition = scene.AddMarker("Blue bricks", new(-4.85f, 0, BrickZ), yaw: 0);
        controller.greenStackPosition = scene.AddMarker("Green bricks", new(-4, 0, BrickZ), yaw: 0);
        controller.yellowStackPosition = scene.AddMarker("Yellow bricks", new(-3.15f, 0, BrickZ), yaw: 0);
        AddDispenser(new(4.9f, 0, .6f));
    }

    MNBrickStack AddStackPrefab()
    {
        var stackObject = SubScene.MakeTemplate(scene.AddToyRoot("Stack"));
        var stack = stackObject.Add<MNBrickStack>(static stack =>
        {
            stack.holdPosition = HoldPosition.BothHands;
            stack.returnToOrigin = false;
        });
        (stack.blueBricksStack, stack.blueBricks) = AddPile(-1, Bins.Blue, MNSceneController.SlotType.Blue);
        (stack.greenBricksStack, stack.greenBricks) = AddPile(0, Bins.Green, MNSceneController.SlotType.Green);
        (stack.yellowBricksStack, stack.yellowBricks) = AddPile(1, Bins.Yellow, MNSceneController.SlotType.Yellow);
        return stack;

        (Transform Pile, List<MNBrick> Bricks) AddPile(int side, Colour colour, MNSceneController.SlotType type)
        {
            const int BricksPerPile = 3;
            var pile = scene.AddToyRoot("Pile", parent: stackObject.Transform);
            pile.Transform.Sizing = Sizing.Toy;
            pile.Transform.LocalPosition = new(side * (Brick.Width + .08f), 0, 0);
            var layers = Enumerable.Range(0, BricksPerPile);
            return (pile.Transform, [.. layers.Select(layer => AddBrick(pile, layer * Brick.Height, colour, type))]);
        }
    }

    void AddDispenser(Vector3 position)
    {
        var stand = scene.AddToyRoot("Stand", position);
        stand.AddRenderer(Brick.Stand);
        stand.AddChild("New brick", new(0, 1.6f, 0)).Add<MNBrickDispenser>(dispenser =>
            dispenser.brick = AddBrick(SubScene.MakeTemplate(scene.AddToyRoot("Spare")), 0, Bins.Green, MNSceneController.SlotType.Green));
    }

    MNBrick AddBrick(SceneObject parent, float y, Colour colour, MNSceneController.SlotType type)
    {
        var sceneObject = scene.AddToyRoot($"{type} brick", parent: parent.Transform);
        sceneObject.Transform.LocalPosition = new(0, y, 0);
        sceneObject.Transform.Sizing = Sizing.Toy;
        var renderer = sceneObject.AddPart("Look", Brick.Model).Require<ModelRenderer>();
        renderer.Colour = colour;
        sceneObject.WithBoxCollider(new(Brick.Width, Brick.Height, Brick.Depth), new(0, Brick.Height / 2, 0));
        sceneObject.Add<PhysicsBody>(static body =>
        {
            body.IsDynamic = false;
            body.FrozenAxes = Axes.OutOfPlane | Axes.RotateZ;
        });
        return sceneObject.Add<MNBrick>(brick =>
        {
            brick.type = type;
            brick.visibilityRenderer = renderer;
            brick.holdPosition = HoldPosition.BothHands;
            brick.returnToOrigin = false;
            brick.draggingPlane = new(0, 0, BrickZ);
            brick.groundLevel = .02f;
            brick.abductionLines = scene.AddBurst(Brick.Suction, default, sceneObject.Transform, seconds: 1);
        });
    }
}
