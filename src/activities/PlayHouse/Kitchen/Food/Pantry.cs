namespace Mobbi.PlayHouse;

/// <summary>The foods of the kitchen, as templates that its activities copy.</summary>
sealed class Pantry(KitchenController room)
{
    /// <summary>The longest side of any food, in units of toys: large enough for a finger.</summary>
    const float Size = 1.25f;

    static readonly Spray flakes = new("Frost", static system =>
    {
        system.Model = Bits.Sparkle;
        system.StartColours = [Tint.White, new Colour(0xCFEEFF)];
        system.Rate = 0;
        system.Speed = 0;
        system.Gravity = .4f;
        system.Lifetime = 2;
        system.Size = (.14f, .4f);
        system.Spin = (-45, 45);
        system.SizeOverLife = KeyCurve.Straight((0, 0), (.15f, 1), (.6f, 1), (1, 0));
    });

    public FoodItem[] Cold() =>
    [
        Food(bites => Toy.Apple(bites: bites), Palette.Poppy, Palette.Milk), Food(Toy.Carrot, Palette.Carrot, Palette.Honey),
        Food(Toy.Strawberry, Palette.Poppy, Palette.Blossom), Food(bites => Toy.Pear(bites: bites), Palette.Lime, Palette.Milk),
        Food(Toy.WatermelonSlice, Palette.Leaf, Palette.Poppy, fitsCupboard: false),
    ];

    public FoodItem[] Stored() => [Food(Toy.Banana, Palette.Honey, Palette.Milk), Food(Toy.Peach, Palette.Carrot, Palette.Honey)];

    public FoodItem[] Baked() =>
    [
        Food(Toy.Muffin, Palette.Cocoa, Palette.Straw), Food(Toy.Croissant, Palette.Carrot, Palette.Straw),
        Food(bites => Toy.Cupcake(bites: bites), Palette.Blossom, Palette.Straw),
    ];

    FoodItem Food(Func<int, Toy> withBites, Colour skin, Colour pulp, bool fitsCupboard = true)
    {
        var whole = withBites(0);
        var bounds = whole.Model![Level.Middle].Bounds;
        var extent = bounds.High - bounds.Low;
        float scale = Size / MathF.Max(extent.X, MathF.Max(extent.Y, extent.Z)), high = extent.Y * scale;

        var thing = room.Object.Scene.Add(whole.Name);
        thing.IsActive = false;
        thing.Transform.Sizing = Sizing.Toy;
        thing.Boxed(new(1.45f), new(0, high / 2, 0));
        var food = thing.With<FoodItem>();
        food.room = room;
        food.look = thing.Child("Look", -scale * bounds.Centre with { Y = -scale * bounds.Low.Y }, scale: scale).Showing(whole.Model, whole.Colour).Get<ModelRenderer>()!;
        food.bitten = [whole.Model, withBites(1).Model!, withBites(2).Model!];
        food.skinColor = skin;
        food.pulpColor = pulp;
        food.FitsCupboard = fitsCupboard;
        food.dragPlane = DragPlane.Through(new(0, 0, room.foodDraggingZPos));
        food.draggingRef = thing.Child("Middle", new(0, high / 2, 0)).Transform;
        food.holdInHandsRef = thing.Child("Grip", new(0, high * .4f, 0), new(0, 180, 0)).Transform;
        food.refCookInPotParent = thing.Child("Waterline", new(0, high * .26f, 0)).Transform;
        food.refSinkParent = thing.Child("Afloat", new(0, high * .25f, 0), new(0, 0, 12)).Transform;
        food.refCupboardParent = Foot(15);
        food.refOvenParent = Foot(0);
        food.refFridgeParent = Foot(-15);
        food.refTableParent = Foot(-10);
        food.steam = thing.AddSteam(new(0, high, 0), .32f);
        food.frost = thing.With<Frost>();
        food.frost.look = food.look;
        food.frost.flakes = flakes.Make(thing.Transform).Get<ParticleSystem>()!;
        return food;

        Transform Foot(float yaw) => thing.Child("Foot", default, new(0, yaw, 0)).Transform;
    }
}
