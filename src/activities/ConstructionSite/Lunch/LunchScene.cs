namespace Mobbi.ConstructionSite;

/// <summary>Sub-scene of the lunch break under a scaffold, with a snack stall, a cable drum as a table, and a portable toilet.</summary>
sealed class LunchScene : ConstructionSubScene
{
    // Height and depth of the scaffold's planks, on which objects stand, in units.
    const float PlankTop = 3.49f;
    const float PlankZ = 3.9f;

    static readonly Colour mint = new(0xA4E0C8);
    static readonly Colour cream = new(0xF6E8C8);

    protected override void Build()
    {
        SetSoundsAndCamera("ambience_rooftop", camera: new(0, 4.9f, -10.6f), pivot: new(0, 1.65f, 1));
        LightingZone.Lighting = LightingPresets.RoomByDay with
        {
            SunLight = new(1.05f, .9f, .66f), SideLight = new(.6f, .57f, .54f), Vignette = .25f,
        };
        AddCorner();
        AddWalkArea(new(-12, -3), new(13, 2.5f));

        var lunch = AddController<TimeForBreakActivityController>();
        lunch.foodStall = this.AddSnackStall(new(1.6f, 0, 1.5f));
        lunch.table = this.AddLunchTable(new(-1.35f, 0, -.6f));
        lunch.toilet = this.AddToilet(new(-4.3f, 0, 2.3f));
        lunch.workersPrefabs = [.. SiteModels.Crew.Select(AddWorker)];
    }

    void AddCorner()
    {
        Add(new RoomBackdrop(Pattern.Slabs(cream), Pattern.Bricks(mint, mint.Mix(Palette.Milk, .5f))) { WallZ = 10, HasSkirting = false });
        Add("Scaffolding").AddPart("Poles", ScaffoldModels.Scaffolding, new(-.3f, 0, 3.7f));
        Add("Planks overhead").AddPart("Planks", ScaffoldModels.OverheadPlanks, new(0, 6.4f, 0));
        Add(Toy.Animal("cat"), new(-3.2f, PlankTop, PlankZ), yaw: 150).AddTapResponse(sound: "cat_meow");
        Add(Toy.PaintPot(Palette.Lagoon), new(-2.2f, PlankTop, PlankZ), scale: 1.2f).AddTapResponse(sound: "bucket");
        Add(Toy.Bunting(width: 9, Palette.Poppy, Palette.Milk, Palette.Honey, Palette.Milk), new(-3.4f, 3.3f, 3.5f))
            .AddTapResponse(sound: "cloth_movement", movement: "Shake");
        Add(Toy.PottedPlant(Palette.Carrot), new(4.3f, PlankTop, PlankZ)).AddTapResponse(sound: "leaves_rustle");
        Add(Toy.Wheelbarrow(Palette.Lagoon, Palette.Honey), new(-2, 0, 3.1f), yaw: 250).AddTapResponse(sound: "wheelbarrow");
        Add(Toy.TrafficCone(Palette.Carrot), new(-6.3f, 0, 3)).AddTapResponse(sound: "cone");
    }

    SceneObject AddWorker(Appearance appearance)
    {
        var worker = AddRoundPerson<WorkerAtLunch>(appearance, default, yaw: 270);
        worker.Transform.LocalScale = new(1.2f);
        worker.zPos = -2.1f;
        worker.walkMaxSpeed = 1.6f;
        worker.autoTurnToCamera = false;
        worker.ItemHoldParent = worker.Object.Require(HoldSockets.BothHands).Transform;
        worker.Add<Walker>().Radius = .34f;
        worker.Add<PhysicsBody>().IsDynamic = false;
        worker.eatingParticles = worker.Object.AddCrumbs();
        worker.eatingParticles.poolSize = 6;
        return MakeTemplate(worker.Object);
    }
}
