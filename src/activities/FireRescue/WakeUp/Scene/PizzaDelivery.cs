using static Mobbi.FireRescue.StationModels;

namespace Mobbi.FireRescue;

/// <summary>Builds the pizza baker with his stack of pizzas, and the phone that the player uses to call him.</summary>
sealed class PizzaDelivery(SubScene scene, WakeUpSceneController firehouse)
{
    /// <summary>Appearance of the pizza baker, in light clothes that stand out against the fire truck.</summary>
    static readonly Appearance bakerAppearance = Characters.PizzaBaker with
    {
        SkinColour = Skin.Peach,
        HairColour = HairColour.Ginger,
        TrimColour = Palette.Leaf,
        NeckwearColour = Palette.Poppy,
        TrouserColour = Palette.Milk,
    };

    public void Build()
    {
        firehouse.pizzaDudeEntryPoint = scene.AddMarker("Pizza delivery position", new(-3.2f, 0, .2f));
        firehouse.pizzaDudeExitPoint = scene.AddMarker("Pizza exit", new(14, 0, .2f));
        var pizzaTemplate = AddPizzaTemplate();
        AddPizzaBaker(pizzaTemplate);
        AddPhone();
    }

    FR_Pizza AddPizzaTemplate()
    {
        var template = scene.Add(Toy.Pizza(), name: "Pizza");
        template.IsActive = false;
        var pizza = template.Add<FR_Pizza>(static pizza =>
        {
            pizza.holdPosition = HoldPosition.BothHands;
            pizza.draggingPlane = new(0, 0, 0);
            pizza.dragRotation = new(-FR_Pizza.TiltDegrees, 0, 0);
        });
        template.Add<Food>(static food =>
        {
            food.color1 = Palette.Honey;
            food.color2 = Palette.Poppy;
            food.numBitesRequiredToConsume = 3;
        });
        return pizza;
    }

    void AddPizzaBaker(FR_Pizza pizzaTemplate)
    {
        var person = scene.Add(Toy.Person(bakerAppearance), firehouse.pizzaDudeExitPoint.Position, yaw: 180, name: "Pizza baker");
        var stack = AddPizzaStack(person.Require(HoldSockets.RightHand));
        var baker = person.AddFigure<FR_CameoPizzaDude>(figure => figure.pizzaStack = stack);
        baker.pizzaPoints = [.. firehouse.sceneTottles.Select(static figure => figure.pizzaHoldPoint)];
        baker.EntrancePoint = firehouse.pizzaDudeEntryPoint;
        baker.ExitPoint = firehouse.pizzaDudeExitPoint;
        firehouse.pizzaDude = baker;
        stack.pizzaPrefab = pizzaTemplate;
        stack.pizzaDude = baker;
    }

    FR_PizzaStack AddPizzaStack(SceneObject hand)
    {
        var stackObject = hand.AddChild("Stack");
        stackObject.Add<StaysUpright>();
        stackObject.WithBoxCollider(new(2.6f, 1.4f, 2.2f), new(-.2f, .6f, 0));
        var stack = stackObject.Add<FR_PizzaStack>();
        for (int i = 0; i < 3; i++) stack.pizzas.Add(scene.Add(Toy.Pizza(), new(0, .1f + .3f * i, 0), parent: stackObject.Transform));
        return stack;
    }

    void AddPhone()
    {
        var table = scene.Add(Toy.BedsideTable(Palette.Sky), new(4.5f, UpperFloorY, 6.6f));
        table.AddTapResponse(sound: "sfx_wood_knock");
        var phone = scene.Add(Toy.Telephone(), new(4.5f, table.Require<Renderer>().Bounds.Max.Y, 6.5f), scale: 1.15f);
        phone.Add<WakeUpPizzaPhone>();
    }
}
