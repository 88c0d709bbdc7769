namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods that add the luggage train: a truck with four carts.</summary>
static class LuggageTrain
{
    const int CartCount = 4;

    public static void AddTrain(this Scene scene, LoadsOfLuggageController game)
    {
        var truck = scene.AddVehicle<LuggageTruck>(game, "Truck", LuggageTrainModels.Truck, height: 2);
        game.luggageTruck = truck;
        truck.centerPoints = [-1.2f, -2.2f, -3.1f, -4];
        game.luggageCarts = [truck, .. Enumerable.Range(1, CartCount).Select(number => scene.AddCart(game, number))];
        for (int i = 1; i < game.luggageCarts.Length; i++)
        {
            game.luggageCarts[i].previousCart = game.luggageCarts[i - 1].Transform;
            game.luggageCarts[i - 1].nextCart = game.luggageCarts[i].Transform;
        }
    }

    static LuggageCart AddCart(this Scene scene, LoadsOfLuggageController game, int number)
    {
        var cart = scene.AddVehicle<LuggageCart>(game, $"Cart {number}", LuggageTrainModels.Cart, height: 2.2f);
        cart.brickMeshRenderer = cart.childCart.Get<ModelRenderer>();
        cart.crateMeshRenderer = cart.childCart.AddChild("Crate", new(0, 1, 0)).AddRenderer(LuggageTrainModels.Crate);
        cart.brickTextures = LuggageColours.Choices;
        cart.crateTextures = LuggageColours.Choices;
        cart.cartSnapPeg = cart.childCart.AddPeg("Cart peg", new(0, 1.5f, 0), yaw: 90);
        return cart;
    }

    static T AddVehicle<T>(this Scene scene, LoadsOfLuggageController game, string name, Model model, float height)
        where T : LuggageCart, new()
    {
        var vehicle = scene.Add<T>(new(20, LuggageCart.floorLevel, 0), name);
        vehicle.Transform.Sizing = Sizing.Toy;
        vehicle.game = game;
        vehicle.childCart = vehicle.Object.AddChild("Body").WithModel(model);
        vehicle.childCart.AddTouchArea(new(3.7f, height, 2.2f), new(0, height / 2, 0));
        return vehicle;
    }
}
