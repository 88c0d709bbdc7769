using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>Extension method that adds the roadside charging station.</summary>
static class ChargingStation
{
    public static DB_Station AddChargingStation(this Scene scene)
    {
        var picture = new Portrait(Toy.Battery()) { Yaw = 0 }.CreateTexture();
        var station = scene.AddStation<DB_StationFuel>(Characters.RecyclingWorker, new(.95f, 0, 1.9f), picture);
        station.stepsToComplete = 1;
        station.turnMark = station.AddMark("Turning point", new(PlayerCar.FrontEndX - .9f, 0, -.7f));
        var post = scene.Add(ChargingModels.Post, new(2.5f, 0, 2.4f), yaw: 8, scale: 1.15f, station.Transform);
        post.AddTapResponse(sound: "electric");
        var hoseEnd = scene.Add(ChargingModels.Plug, parent: station.attendant.holdProp).AddChild("Hose end", new(0, -.1f, -.3f));
        var socket = post.AddChild("Socket", new(-.8f, 1.5f, 0), new(0, -90, 0)).Transform;
        station.hose = hoseEnd.AddHose<BezierHose>(socket, new(0x3A4166), static cable => cable.bend = .3f);
        return station;
    }
}
