using Toybox.Toys.Effects;
using Toybox.Toys.Sounds;

namespace Mobbi.AtTheVet;

/// <summary>
/// Sub-scene of the quiet room at the vet's: a lilac room in lamplight, in which the player calms a frightened pet. The pet sits on a
/// table, and there is a cradle, a shower and a box of treats.
/// </summary>
sealed class CalmScene : SubScene
{
    const float BackWallZ = 5;

    /// <summary>Maximum height of a pet in the quiet room, including its ears, in units.</summary>
    const float MaxPetHeight = 3.7f;

    const float MaxPetScale = 2.4f;

    /// <summary>Width of the hearts on the heart board, in units.</summary>
    const float HeartSize = 1.35f;

    /// <summary>Species of the pets, in the order in which they visit the quiet room.</summary>
    static readonly string[] speciesInOrder =
        ["black cat", "duck", "pug", "rabbit", "sloth", "kitten", "toucan", "panda", "white pug", "budgie", "llama"];

    /// <summary>Particle effect of drops of sweat above a frightened pet's head.</summary>
    static readonly ParticleEffect worry = new("Worry", static drops =>
    {
        ParticleEffect.Splash.Configure(drops);
        drops.Bursts.Clear();
        drops.PlaysOnStart = false;
        drops.Loops = true;
        drops.Rate = 3;
        drops.Shape = EmissionShape.Cone(angle: 60, radius: .5f);
        drops.Speed = (1.2f, 2.2f);
        drops.Size = (.16f, .28f);
        drops.StartColourChoices = [new Colour(0x9CD4FF)];
    });

    static readonly ParticleEffect warmWater = new("Warm water", static water =>
    {
        ParticleEffect.Fountain.Configure(water);
        water.Prewarms = false;
        water.PlaysOnStart = false;
        water.Rate = 110;
        water.Shape = EmissionShape.Cone(angle: 12, radius: .75f);
        water.Speed = (.2f, .6f);
        water.Lifetime = .75f;
        water.Gravity = 18;
        water.Size = (.1f, .17f);
    });

    SceneController_CALM controller = null!;

    protected override SoundBook Book => VetSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 6, -16.2f), new(0, 3.95f, 0));
        SetSoundscape(tune: null, ambience: "kennel");
        LightingZone.Lighting = LightingPresets.RoomByLamp;
        controller = AddController<SceneController_CALM>();
        controller.playsIfIdle = true;
        AddFurniture();
        AddHearts();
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
        controller.tableAttachPoint = AddSeat<AttachPoint>("On the table", new(0, CalmToys.TableHeight, 0), triggersSit: false);
        controller.jumpOnSpot = AddMarker("Where pets jump up", new(-1.2f, 0, -2.4f));
        controller.jumpOffSpot = AddMarker("Before the table", new(2.4f, 0, -2.2f));
        controller.entrySpot = AddMarker("Way in", new(-10, 0, -2.4f), yaw: 90);
        controller.exitSpot = AddMarker("Way out", new(10, 0, -2.2f));
    }

    void AddHearts()
    {
        Vector3 boardPosition = new(0, 7.75f, BackWallZ - .3f);
        Add(CalmToys.HeartBoard, boardPosition);
        controller.heartbeatBrick = AddHeartBrick(boardPosition + new Vector3(-2.6f, -.05f, -.5f));
        controller.heartsUI = AddHeartsToEarn(boardPosition);
        controller.heartPrefab = MakeTemplate("Flying heart");
        controller.heartPrefab.Add<SpriteRenderer>(static heart =>
        {
            heart.Texture = CalmToys.HeartFull;
            heart.Size = new(1.3f);
            heart.SortingOrder = 20;
        });
    }

    HeartbeatBrick_CALM AddHeartBrick(Vector3 position)
    {
        var brick = Add(CalmToys.HeartBrick, position, name: "Heart brick");
        return brick.Add<HeartbeatBrick_CALM>(heart =>
        {
            heart.heartContainer = brick.Transform;
            heart.scaleMultiplier = .35f;
            heart.decalRenderer = AddSprite("Heart", CalmToys.HeartInactive, new(0, 0, -.4f), HeartSize, brick.Transform);
            heart.inactiveHeart = CalmToys.HeartInactive;
            heart.goodHeart = CalmToys.HeartFull;
        });
    }

    HeartsUI_CALM AddHeartsToEarn(Vector3 boardPosition)
    {
        var row = Add<HeartsUI_CALM>(boardPosition);
        row.heartEmpty = CalmToys.HeartEmpty;
        row.heartFull = CalmToys.HeartFull;
        row.hearts = [.. Enumerable.Range(0, controller.maxHearts).Select(AddHeartToEarn)];
        return row;

        SpriteRenderer AddHeartToEarn(int i) =>
            AddSprite("Heart to earn", CalmToys.HeartEmpty, new(-.3f + 1.65f * i, 0, -.35f), HeartSize, row.Transform);
    }

    SpriteRenderer AddSprite(string name, Texture texture, Vector3 position, float size, Transform parent) =>
        Add(name, position, parent: parent).Add<SpriteRenderer>(sprite =>
        {
            sprite.Texture = texture;
            sprite.Size = new(size);
        });

    void AddProps()
    {
        var bed = AddBed();
        controller.showerProp = AddShower();
        controller.props = [bed, controller.showerProp, AddTreats()];
    }

    BedProp_CALM AddBed()
    {
        Vector3 position = new(-6, 0, 1.7f);
        var cradle = Add("Cradle", position);
        var model = Add(Toy.Cradle(new(0xFFB4D0), new(0xE9C9A0)), yaw: 90, scale: 1.25f, parent: cradle.Transform);
        // The toy's own animation is not needed, because the prop rocks the cradle.
        model.Get<Animator>()?.Remove();
        var bed = cradle.WithBoxCollider(new(4.2f, 2.4f, 2.6f), new(0, 1.2f, 0)).Add<BedProp_CALM>();
        bed.cradleTransform = cradle.Transform;
        bed.bedAttachPoint = AddSeat<AttachPoint>("In the cradle", position + new Vector3(0, 1.1f, 0), yaw: 160, triggersSit: false);
        bed.bedAttachPoint.Transform.Parent = cradle.Transform;
        return bed;
    }

    ShowerProp_CALM AddShower()
    {
        Vector3 position = new(6.2f, 0, 1.1f);
        var tub = Add(CalmToys.Shower, position, name: "Shower").WithBoxCollider(new(4, 6.2f, 3), new(0, 3.1f, 0));
        var brush = Add(Toy.PetBrush(Palette.Lagoon), position + new Vector3(-1.9f, .95f, -1), yaw: 160, scale: 1.4f, name: "Brush");
        return tub.Add<ShowerProp_CALM>(shower =>
        {
            shower.showerAttachPoint =
                AddSeat<AttachPoint>("Under the shower", position + new Vector3(-.1f, .3f, -.1f), triggersSit: false);
            shower.water = Add(warmWater, position + new Vector3(0, 5.5f, 0)).Require<ParticleSystem>();
            shower.water.PlaysOnStart = false;
            shower.brush = brush.Transform;
            shower.brushRestingPoint = AddMarker("Hook of the brush", brush.Transform.Position);
            shower.brushBubbles = Suds.BrushFoam.Instantiate(brush.Transform).Require<ParticleSystem>();
            shower.brushBubbles.PlaysOnStart = false;
        });
    }

    TreatsProp_CALM AddTreats()
    {
        var box = Add(TreatsBox.Toy, new(-3.35f, 0, -.1f), yaw: 8, scale: .85f, name: "Treats")
            .WithBoxCollider(new(2.4f, 2.2f, 1.8f), new(0, 1, 0));
        return box.Add<TreatsProp_CALM>(treats => treats.decalPrefab = MakeTemplate(Add(Toy.Bone(), scale: .9f)));
    }

    void AddFigures()
    {
        var doctor = Add(Toy.Person(Characters.Vet), new(3.2f, 0, 2.1f), yaw: 200).AddFigure<TottleDoctor_CALM>();
        controller.doctor = doctor;
        doctor.waitingSpot = AddMarker("Where the vet waits", doctor.Transform.Position, yaw: 200);
        doctor.checkPetSpot = AddMarker("Beside the table", new(2.5f, 0, 2.1f));
        controller.pets = [.. speciesInOrder.Select(AddPetTemplate)];
    }

    CALM_Tottle AddPetTemplate(string species)
    {
        float scale = MathF.Min(MaxPetScale, MaxPetHeight / AnimalCatalogue.GetModel(species).RestBounds.Max.Y);
        var toy = Add(Toy.AnimalFigure(species), scale: scale);
        toy.SetSad(species);
        var pet = toy.AddFigure<CALM_Tottle>();
        pet.species = species;
        pet.snackPoint = toy.Require("Mouth").Transform;
        var head = toy.Require<RiggedModelRenderer>()[Joint.Head];
        pet.distressParticles = worry.Instantiate(head, new(0, .8f, 0)).Require<ParticleSystem>();
        MakeTemplate(toy);
        return pet;
    }
}
