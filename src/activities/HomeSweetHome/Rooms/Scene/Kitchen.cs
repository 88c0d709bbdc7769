namespace Mobbi.HomeSweetHome;

/// <summary>Builds the kitchen on the ground floor of the tall house, where the father cooks.</summary>
sealed class Kitchen(SubScene scene, Storey storey)
{
    static readonly Colour yellow = new(0xFFE08C);

    public void Build()
    {
        var room = storey.AddRoom("Kitchen", Toy.Person(Family.Dad), RoomsToys.CreateStorey(yellow));
        scene.AddWallAndFloor(
            Pattern.Gingham(yellow, yellow.Mix(Palette.Milk, .45f)),
            Pattern.Tiles(Palette.Milk.Mix(yellow, .3f)),
            Pattern.Checks(new(0xF2C879), new(0xFFF0CF)),
            new WallWindow(.6f, Width: 3.6f, Height: 3.4f, SillHeight: 4.4f) { Panes = (1, 1), Curtains = Palette.Poppy });
        AddFurniture();
        var mixer = AddMixer();
        var dad = storey.AddResident<RoomTottle>(room, Family.Dad, 2, yaw: 200);
        mixer.dad = dad;
        room.baseProps.Add(mixer);
        room.mainProp = mixer;
        AddPizza(room, dad);
    }

    void AddFurniture()
    {
        scene.Add(Toy.Cooker(Palette.Milk), new(-3.3f, 0, 1.45f), scale: 1.15f)
            .AddTappableEffect<TappableEffect>(SFX.hh_drawer_vegetable, new(0, 2, -.6f), ParticleEffect.Smoke);
        scene.Add(Toy.Fridge(Palette.Lagoon), new(3.4f, 0, 1.5f), scale: 1.1f)
            .AddTappableEffect<TappableEffect>(SFX.hh_vegetables_particles, new(0, 2.6f, -1.1f), BurstEffects.Vegetables);
        scene.Add(Toy.KitchenCupboard(Palette.Poppy), new(-1.6f, 0, 1.5f))
            .AddTappableEffect<TappableEffect>(SFX.hh_vegetables_particles, new(0, 1.6f, -1.1f), BurstEffects.Vegetables);
        scene.Add(Toy.Table(Palette.Milk, Palette.Carrot), new(-.2f, 0, .45f), scale: 1.1f).MakeCollidersTriggers();
    }

    FoodMixer AddMixer()
    {
        var toy = scene.Add(Toy.Mixer(Palette.Lagoon, Palette.Milk), new(-.75f, .77f, .35f), yaw: -62, scale: 1.45f);
        var mixer = toy.AddMixer<FoodMixer>();
        Storey.AddTapInput(mixer.Object);
        mixer.mixingSound = SFX.hh_cake_mixer_loop;
        mixer.sloppySound = SFX.hh_cake_mixer_sloppy;
        mixer.promptSound = SFX.default_prompt_01;
        mixer.splatEffect.splatSound = SFX.hh_screensplash;
        mixer.splatEffect.transitionData = scene.ViewSettings;
        return mixer;
    }

    void AddPizza(CameraIntrestPoint_ROOM kitchen, RoomTottle cook)
    {
        Vector3 position = new(.75f, .78f, .3f);
        var template = storey.CreateProp<Pizza_ROOM>(Toy.Pizza(), position, scale: .8f, configure: pizza =>
        {
            // The pizza is dragged in front of the figures, so that it does not clip through their faces.
            pizza.draggingPlane = new(0, 0, Storey.DragZ - .9f);
            pizza.dad = cook;
            pizza.kitchen = kitchen;
            pizza.template = pizza;
            pizza.appearParticles = scene.AddBurst(ParticleEffect.Stars, position, kitchen.Transform, seconds: .5f);
            pizza.Add<Food>(static food =>
            {
                food.numBitesRequiredToConsume = 3;
                food.color1 = Palette.Honey;
                food.color2 = Palette.Poppy;
            });
        });
        var firstPizza = template.Object.Copy(isActive: true).Require<Pizza_ROOM>();
        // Copying has redirected this reference to the copy itself.
        firstPizza.template = template;
        SubScene.MakeTemplate(template.Object);
        kitchen.baseProps.Add(firstPizza);
    }
}
