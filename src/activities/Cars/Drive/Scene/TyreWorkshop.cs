namespace Mobbi.Cars;

/// <summary>Extension method that adds the roadside workshop, where a mechanic repairs flat tyres.</summary>
static class TyreWorkshop
{
    public static DB_Station AddTyreWorkshop(this Scene scene)
    {
        var picture = new Portrait(TyreWorkshopModels.FlatTyre) { Yaw = 0, Pitch = 0 }.CreateTexture();
        var station = scene.AddStation<DB_StationMechanic>(Characters.Mechanic, new(.9f, 0, 1.9f), picture);
        station.fixMark = station.AddMark("Wheel repair position", new(PlayerCar.FrontEndX + .3f, 0, -1.35f));
        station.turnMark = station.AddMark("Front wheel", new(PlayerCar.FrontEndX - .75f, 0, -2.7f));
        scene.Add(Toy.Spanner(), new(0, -.5f, 0), scale: .8f, parent: station.GetRightHand());
        station.AddProp(TyreWorkshopModels.ToolWall, new(2.5f, 0, 3), sound: "knock", scale: 1.15f);
        var largeSpanner = station.AddProp(Toy.Spanner(Palette.Poppy), new(2.9f, 2.36f, 2.85f), sound: "spanner", scale: 1.3f);
        largeSpanner.Transform.LocalEulerAngles = new(0, 0, 90);
        station.AddProp(Toy.Hammer(), new(2, .9f, 2.85f), sound: "hammer");
        station.AddProp(Toy.Spanner(Palette.Honey), new(2.55f, .85f, 2.85f), sound: "spanner");
        station.AddProp(Toy.Saw(), new(3.1f, .95f, 2.85f), sound: "saw");
        station.AddProp(TyreWorkshopModels.Tyres, new(3.75f, 0, 2.1f), sound: "bounce", scale: 1.1f);
        station.AddProp(Toy.ToolBox(Palette.Poppy), new(2.1f, 0, 2.1f), sound: "toolbox", yaw: 12);
        return station;
    }
}
