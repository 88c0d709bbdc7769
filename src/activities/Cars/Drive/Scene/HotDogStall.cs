namespace Mobbi.Cars;

/// <summary>Extension method that adds the roadside hot-dog stall.</summary>
static class HotDogStall
{
    public static DB_Station AddHotDogStall(this Scene scene)
    {
        var picture = new Portrait(Toy.HotDog()) { Yaw = 20 }.CreateTexture();
        var station = scene.AddStation<DB_StationFood>(Characters.Cook, new(1.9f, .3f, 2.6f), picture);
        station.stepsToComplete = 1;
        var cart = scene.Add(HotDogCart.Cart, new(1.9f, 0, 1.85f), scale: 1.1f, parent: station.Transform);
        cart.AddTapResponse(sound: "knock");
        Vector3 hotDogPosition = new(-.5f, HotDogCart.CounterHeight + .12f, -.35f);
        station.hotdog = scene.Add(Toy.HotDog(), hotDogPosition, scale: 1.5f, parent: cart.Transform).Add<C_Food>();
        station.hotdog.skinColor = Palette.Straw;
        station.hotdog.pulpColor = Palette.Poppy;
        station.attendant.floorLevel = .3f;
        var parasol = scene.Add(HotDogCart.Parasol, new(2.5f, 2, 2.9f), scale: 1.1f, parent: station.Transform);
        parasol.Add<SpinningParasol>().spinClips = "ParasolSpin";
        scene.Add(Toy.HotDog(), new(0, 1.15f, 0), scale: 4, parent: parasol.Transform);
        return station;
    }
}
