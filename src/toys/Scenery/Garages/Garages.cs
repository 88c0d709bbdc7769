namespace Toybox.Toys.Scenery;

/// <summary>3D models of buildings for vehicles: a fire station, a police station and a car repair shop.</summary>
static class Garages
{
    const float SignRadius = .62f;

    public static GarageBuilding FireStation { get; } =
        new("Fire station", Palette.Poppy, DoorColour: Palette.Milk.Mix(Palette.Sky, .3f), GateHeight: 5.4f)
        {
            DrawExtras = static mesh => mesh.DrawAt(new(4.1f, 0, .6f), HoseTower.Draw),
            DrawSign = static mesh => mesh.AddSymbolPlate(SignRadius, Palette.Honey, Palette.Poppy,
                static (mesh, radius) => Symbols.CreateDrop(mesh, radius * .8f)),
        };

    public static GarageBuilding PoliceStation { get; } = new("Police station", Palette.Sky, DoorColour: Palette.Ocean, GateHeight: 4.6f)
    {
        DrawExtras = static mesh => mesh.DrawAt(new(-4.6f, 0, .3f), DrawPoliceOffice),
        DrawSign = static mesh => mesh.AddSymbolPlate(SignRadius, Palette.Ocean, Palette.Honey,
            static (mesh, radius) => Symbols.CreateStar(mesh, radius * 1.15f)),
    };

    public static GarageBuilding CreateRepairShop(Colour walls, Colour door) =>
        new("Garage", walls, door, GateHeight: 4.5f)
        {
            DrawExtras = RepairShopParts.DrawTyreStacks,
            DrawSign = RepairShopParts.DrawSpanner,
        };

    /// <summary>Draws the office part of a police station, with a flashing light on its roof.</summary>
    static void DrawPoliceOffice(MeshBuilder mesh)
    {
        const float Height = 5, Depth = 4.2f;
        mesh.Paint = Palette.Milk.Mix(Palette.Sky, .3f).WithGloss(.45f);
        mesh.AddStandingBox(new(3.4f, Height, Depth), edgeRadius: .14f);
        mesh.Paint = Palette.Ocean;
        mesh.AddStandingBox(0, Height - .1f, 0, size: new(3.8f, .34f, Depth + .4f), edgeRadius: .14f);
        mesh.DrawAt(new(0, 0, -Depth / 2), static mesh => mesh.AddFrontDoor(Palette.Ocean));
        mesh.DrawAt(new(0, 3.1f, -Depth / 2), static mesh => mesh.AddHouseWindow(width: 1.8f, height: 1.2f));
        mesh.AddBeacon(0, Height + .22f, -1.1f, Palette.Ocean, size: .45f);
    }
}
