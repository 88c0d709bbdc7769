namespace Mobbi.SchoolDays;

/// <summary>Builds the counting game: the cupboard with its objects, the number block and the plinth.</summary>
static class CountingCorner
{
    const float CupboardScale = 1.18f;

    /// <summary>Adds the counting game and its furniture to the classroom.</summary>
    public static void AddCountingGame(this SubScene scene, SceneController_CLAS controller)
    {
        Vector3 cupboardPosition = new(-4.1f, 0, 2.7f);
        var cupboard = scene.AddCupboard(controller, cupboardPosition);
        scene.AddDrawer(controller, cupboard);

        var game = scene.Add<CountingGame>(name: "Counting game");
        controller.counting = game;
        game.door = controller.door;
        game.jumpDuration = 1.2f;
        game.jumpMultiplier = 1.4f;
        game.templateOriginalPoint = scene.AddAttachPoint<AttachPoint>("Cupboard attach point", new(0, 1.4f, -.07f), yaw: 0, isSeat: false,
            parent: cupboard.Transform);
        game.sparkles = [scene.AddBurst(BurstEffects.Glitter, new(0, 2.2f, -1.4f), cupboard.Transform)];
        float cupboardTop = CupboardScale * CupboardModels.Height / 2;
        game.numberCallingBlock = scene.AddNumberBlock(cupboardPosition + new Vector3(.02f, cupboardTop + .01f, 0));
        scene.AddPlinth(game, new(0, 0, -2.65f));
        scene.AddSpotMarker(game);
        game.countingObjects = CountingProps.CreateAll(scene);
    }

    static SceneObject AddCupboard(this SubScene scene, SceneController_CLAS controller, Vector3 position)
    {
        var cupboard = scene.Add("Cupboard", position, new(0, -8, 0));
        cupboard.Transform.Sizing = Sizing.Toy;
        cupboard.Transform.LocalScale = new(CupboardScale);
        cupboard.AddPart("Frame", CupboardModels.Frame);
        var doorPanel = cupboard.AddPart("Leaf", CupboardModels.Door, new(-CupboardModels.DoorWidth / 2, 2.75f, -1));
        doorPanel.WithBoxCollider(new(CupboardModels.DoorWidth, CupboardModels.DoorHeight, .3f),
            new(CupboardModels.DoorWidth / 2, 0, 0));
        controller.door = doorPanel.Add<PassageDoor>(door =>
        {
            door.swingingTransform = doorPanel.Transform;
            door.openRotation = new(0, 112, 0);
        });
        return cupboard;
    }

    static void AddDrawer(this SubScene scene, SceneController_CLAS controller, SceneObject cupboard)
    {
        const float PivotZ = .261f;
        var slide = cupboard.AddChild("Drawer", new(0, .2f, PivotZ));
        var box = slide.AddPart("Box", CupboardModels.Drawer, new(0, 0, -PivotZ)).WithBoxCollider(new(3, .9f, .4f), new(0, .45f, .75f));
        box.Transform.LocalEulerAngles = new(0, SubScene.FacingCamera, 0);
        controller.drawer = box.Add<Drawer_CLAS>(drawer => drawer.drawer = box.Transform);
        controller.drawer.drawerConfetti = scene.AddBurst(ParticleEffect.Confetti, new(0, .6f, .2f), box.Transform, seconds: .5f);
    }

    static NumberCaller_CLAS AddNumberBlock(this SubScene scene, Vector3 position)
    {
        var block = scene.Add("Number block", position, new(0, 6, 0));
        block.Transform.Sizing = Sizing.Toy;
        block.Transform.LocalScale = new(CupboardScale);
        block.AddPart("Block", CountingModels.NumberBlock);
        block.WithBoxCollider(new(1.9f, 1.9f, 1.9f), new(0, .95f, 0));
        return block.Add<NumberCaller_CLAS>(numberCaller =>
        {
            numberCaller.numbers = CountingModels.Numbers;
            numberCaller.face = block.AddChild("Number").AddRenderer(CountingModels.Numbers[0]);
        });
    }
}
