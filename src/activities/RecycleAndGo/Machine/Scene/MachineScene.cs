namespace Mobbi.RecycleAndGo;

/// <summary>Workshop sub-scene, with a recycling machine that makes gifts from bricks.</summary>
sealed class MachineScene : RecyclingSubScene
{
    /// <summary>Z coordinate of the figures, in units.</summary>
    public const float PeopleZ = -.7f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay.Mix(LightingPresets.RoomByLamp, .4f);
        LookFrom(new(0, 4.7f, -12.2f), new(0, 2.6f, 0));
        SetSoundscape("tincans_works", ambience: "workshop");
        var controller = AddController<MNSceneController>();
        controller.confettiController = AddConfettiCannons();
        AddWorkshop();
        var machine = new MachineSetup(this, controller).AddMachine();
        AddCanvas("Panel", new(1280, 720), distance: 10).AddButtons(controller, machine);
        new BrickSetup(this, controller).AddBricks();
        new MachineFigureSetup(this, controller).AddFigures();
        this.AddGifts(controller);
        controller.cameoTruck = AddTruck(controller, 4, Bins.Green, seconds: 30);
    }

    void AddWorkshop()
    {
        Add(new RoomBackdrop(Pattern.Slabs(new(0xE2BFA0)), Pattern.Bricks(new(0xE6A88F))) { WallZ = 14, HasSkirting = false });
        AddGear(-5.3f, 4.6f, size: 1.5f, Palette.Honey);
        AddGear(-4.1f, 5.5f, size: 1, Palette.Lagoon);
        AddGear(5.2f, 5.1f, size: 1.4f, Palette.Carrot);
        Add(Toy.Workbench(), new(-5.4f, 0, 5.6f), scale: 1.1f).AddTapResponse(sound: "wood_knock");
        Add(Toy.ToolBox(), new(5.9f, 0, 5.3f), FacingCamera, scale: 1.3f).AddTapResponse(sound: "metal_knock");

        void AddGear(float x, float y, float size, Colour colour) =>
            Add(Toy.Gear(colour), new(x, y, 6.85f), scale: size).AddTapResponse(sound: "metal_knock");
    }
}
