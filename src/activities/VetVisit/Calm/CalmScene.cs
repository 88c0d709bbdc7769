using Toybox.Toys.Sounds;

namespace Mobbi.AtTheVet;

/// <summary>
/// Quiet room sub-scene at the vet's: a lilac room in lamplight, where the player calms frightened pets. It has an examination table, a
/// cradle, a shower and a box of treats.
/// </summary>
sealed class CalmScene : SubScene
{
    /// <summary>Z coordinate of the back wall.</summary>
    public const float BackWallZ = 5;

    SceneController_CALM controller = null!;

    protected override SoundBook SoundBook => VetSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 6, -16.2f), new(0, 3.95f, 0));
        SetSoundscape(tune: null, ambience: "kennel");
        LightingZone.Lighting = LightingPresets.RoomByLamp;
        controller = AddController<SceneController_CALM>();
        controller.playsIfIdle = true;
        AddFurniture();
        new HeartBoard(this, controller).Build();
        AddProps();
        AddFigures();
    }

    void AddFurniture()
    {
        Add(new RoomBackdrop(Pattern.Boards(new(0xB89AD0)), Pattern.Dots(new(0xCBB6EA), new(0xD8C8F2)))
            { WallZ = BackWallZ, LowerPattern = Pattern.Plain(new(0xE8DCF8)), LowerHeight = 2.6f });
        Add(Toy.RoundRug(new(0xEBDDFB), new(0xD4BEF0), radius: 4.4f), new(0, -.04f, .4f));
        Add(CalmToys.Table).WithBoxCollider(new(4.4f, 1.9f, 2.8f), new(0, .95f, 0));
        Add(Toy.FloorLamp(Palette.Plum, Palette.Honey), new(-3.3f, 0, 4), scale: 1.25f).AddTapResponse(sound: "light_switch_on");
        Scatter(Toy.PottedPlant(), sound: "sfx_leaves_rustle", scale: 1.3f, (-10, 3.9f), (10, 3.9f));
        controller.tableAttachPoint = AddAttachPoint<AttachPoint>("Table attach point", new(0, CalmToys.TableHeight, 0), isSeat: false);
        controller.jumpOnSpot = AddMarker("Table jump-on point", new(-1.2f, 0, -2.4f));
        controller.jumpOffSpot = AddMarker("Table jump-off point", new(2.4f, 0, -2.2f));
        controller.entrySpot = AddMarker("Entry point", new(-10, 0, -2.4f), yaw: 90);
        controller.exitSpot = AddMarker("Exit point", new(10, 0, -2.2f));
    }

    void AddProps()
    {
        CalmingProps props = new(this);
        var bed = props.AddBed();
        controller.showerProp = props.AddShower();
        controller.props = [bed, controller.showerProp, props.AddTreats()];
    }

    void AddFigures()
    {
        var doctor = Add(Toy.Person(Characters.Vet), new(3.2f, 0, 2.1f), yaw: 200).AddFigure<TottleDoctor_CALM>();
        controller.doctor = doctor;
        doctor.waitingSpot = AddMarker("Vet waiting position", doctor.Transform.Position, yaw: 200);
        doctor.checkPetSpot = AddMarker("Vet examining position", new(2.5f, 0, 2.1f));
        controller.pets = [.. new FrightenedPets(this).Build()];
    }
}
